using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes.Relics;

/// <summary>What players do with a relic, with the questions before it.</summary>
public sealed class RelicActions(RelicsService relics, Gamestate gamestate, GameConfig config, WindowStack windowStack, DetailCards cards,
    ToastMessageCreator toasts, LocalizationManager texts, AnalyticsManager analytics, Func<RelicData, RelicUpgradeWindow> upgradeWindows)
{
    GamePreparationEvents Events => analytics.GamePreparationEvents;

    /// <summary>Asks before another hero has to give it away.</summary>
    public async Task<Result> Equip(RelicData relic, Creature hero)
    {
        if (gamestate.HeroCollection.GetItem(relic.UsedBy) is { } owner)
        {
            var question = Ask("hero.relics.equipped_warning", relic,
                ButtonConfigHelper.Ok("heroes.advanced.gear.equip"), texts.GetText(LocalizationHelper.CreatureName(owner.CreatureConfigId)));
            if (await question != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        }
        var result = await relics.EquipRelic(hero.Id, relic.CollectionId);
        if (result.Success) analytics.Send(Events.EquipRelic(relic.Name, relic.Level, $"{relic.Rarity}", $"{relic.Role}", hero.CreatureConfigId));
        return result;
    }

    public async Task<Result> TakeOff(RelicData relic, Creature hero)
    {
        var result = await relics.TakeOffRelic(hero.Id);
        if (result.Success) analytics.Send(Events.TakeOffRelic(relic.Name, relic.Level, $"{relic.Rarity}", $"{relic.Role}", hero.CreatureConfigId));
        return result;
    }

    public async Task<Result> Sell(RelicData relic, Creature hero)
    {
        if (relics.GetSellReward(relic) is not { } reward) return new("No reward config found", texts.GetText("hero.relics.nobody_buys"), -2);
        if (await Ask("hero.relics.sell", relic,
            ButtonConfigHelper.Buy(new(reward.Amount, reward.Name), "heroes.advanced.gear.sell")) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var result = await relics.SellRelics(relic.CollectionId);
        if (!result.Success) return result;
        analytics.Send(Events.SellRelic(relic.Name, relic.Level, $"{relic.Rarity}", $"{relic.Role}", hero.CreatureConfigId));
        toasts.CreateRewardAddToast(result.Data!);
        return result;
    }

    public async Task Upgrade(int relicId)
    {
        if (relics.GetRelic(relicId) is { } relic) await windowStack.Ask(upgradeWindows(relic));
    }

    /// <summary>All that it does at each level.</summary>
    public async Task ShowDetails(int relicId)
    {
        while (relics.GetRelic(relicId) is { } relic)
        {
            var window = new GenericContentWindow(windowStack)
            {
                Title = "hero.relics.details.title", Content = cards.Of(relic),
                Option1 = ButtonConfigHelper.EmptyCancel("global.buttons.close"),
                Option2 = relic.Level < relic.MaxLevel ? ButtonConfigHelper.Default("relic.upgrade_button") : null,
            };
            if (await windowStack.Ask(window) != ConfirmWindow2.ActionType.OPTION_2) return;
            await Upgrade(relicId);
        }
    }

    /// <summary>Names only what keeps this hero from wearing it.</summary>
    public Task ShowMismatch(RelicData relic, Creature hero)
    {
        if (config.CreaturesConfig.GetCreatureConfig(hero.CreatureConfigId) is not { } kind) return Task.CompletedTask;
        IEnumerable<string> unmet =
        [
            .. Unmet(relic.Config.ClassRestrictions, kind.Class, LocalizationHelper.CreatureClass),
            .. Unmet(relic.Config.ColorRestrictions, kind.Color, color => $"color.{color}".ToLowerInvariant()),
            .. Unmet(relic.Config.FactionRestrictions, kind.Faction, LocalizationHelper.CreatureFactionName),
        ];
        return Ask("hero.relics.mismatch", relic, ButtonConfigHelper.Ok("window.button.ok"), string.Join(", ", unmet));
    }

    IEnumerable<string> Unmet<T>(IReadOnlyCollection<T> restrictions, T value, Func<T, string> name) =>
        RelicRules.Allows(restrictions, value) ? [] : restrictions.Select(restriction => texts.GetText(name(restriction)));

    /// <param name="key">Of the question's texts.</param>
    Task<ConfirmWindow2.ActionType> Ask(string key, RelicData relic, ButtonConfig yes, params List<string> parameters) =>
        windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = $"{key}.title", Message = $"{key}.description", MessageParameters = parameters, Content = cards.Of(relic) with { Levels = [] },
            Option1 = yes.Label == "window.button.ok" ? null : ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = yes,
        });
}
