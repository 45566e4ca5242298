using Thornvale.Arena.Pvp;
using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Crystalium;

/// <summary>What each crystal gives, and how it grows.</summary>
public sealed class PvpCrystaliumStatList(CrystaliumService crystalium, WindowStack windowStack, NotEnoughResources resources,
    ToastManager2 toasts, LocalizationManager texts, AnalyticsManager analytics, Lazy<PvpMainPanel> mainPanel)
{
    public CrystalLevel GetLevel(Statistics statistic, TileColor color) => GetLevel(statistic, color, crystalium.GetCurrentLevel(statistic, color));

    CrystalLevel GetLevel(Statistics statistic, TileColor color, int level) =>
        new(statistic, color, level, crystalium.GetMaxLevel(statistic), crystalium.GetModifierForLevel(statistic, level));

    /// <summary>Shows what all levels give and cost, and lets the player buy the next ones.</summary>
    public Task ShowDetails(Statistics statistic, TileColor color)
    {
        if (!GetLevel(statistic, color).IsHighest) return windowStack.Push(new PvpCrystaliumLevelUpInfoWindow(this, windowStack, statistic, color));
        toasts.Show(new Toast { Description = "crystalium.toast.maxed_level" });
        return Task.CompletedTask;
    }

    /// <summary>All levels of a crystal, each with the price that leads to it.</summary>
    public IReadOnlyList<(CrystalLevel Level, Price Cost)> GetLevels(Statistics statistic, TileColor color) =>
        [.. Enumerable.Range(1, crystalium.GetMaxLevel(statistic))
            .Select(level => (GetLevel(statistic, color, level), crystalium.GetLevelUpCostForLevel(level - 1)))];

    public async Task<Result> LevelUpStat(Statistics statistic, TileColor color)
    {
        var (cost, before) = (crystalium.GetLevelUpCost(statistic, color), GetLevel(statistic, color));
        if (!resources.CanPay(cost))
        {
            await OfferBattles();
            return Result.Ok;
        }
        var after = GetLevel(statistic, color, before.Level + 1);
        if (await windowStack.Ask(new PvpCrystaliumLevelUpConfirmWindow(windowStack, before, after, cost)) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var bought = await crystalium.LevelUpStat(statistic, color);
        if (!bought.Success) return bought;
        toasts.Show(new Toast
        {
            Type = ToastType.GLOW, Description = $"crystalium.toast.levelup_{statistic.ToString().ToLowerInvariant()}",
            DescriptionParameters = [after.GetBonus(texts, withSign: true)],
        });
        analytics.Send(analytics.PvpEvents.Crystalium(color, statistic, before.Level, cost.Cost));
        return bought;
    }

    /// <summary>Crystals are won in fights.</summary>
    async Task OfferBattles()
    {
        var question = ConfirmWindow2.Create(windowStack, "crystalium.no_crystals.title", "crystalium.no_crystals.message",
            ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), ButtonConfigHelper.Ok("crystalium.button.arena"));
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return;
        await windowStack.Clear();
        mainPanel.Value.RequestTab(PvpTab.BATTLE);
    }
}
