using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Lets the player sell pieces of a hero whom he needs no more. It stays open until there are none left.</summary>
public sealed class SellShardsWindow(WindowStack windowStack, ShardService shardService, ToastMessageCreator toasts, CurrencyPanel2 currencyPanel,
    AnalyticsManager analytics, CreatureConfig hero) : SelectableModelBase, IQuestion<bool>
{
    public string HeroId => hero.CreatureConfigId;
    public int AvailableAmount => shardService.GetCurrentAmount(HeroId);
    public ValueSelector SelectedAmount { get; } = new(1, shardService.GetCurrentAmount(hero.CreatureConfigId));
    public string Currency => Price?.Currency ?? "";
    public int Profit => (Price?.Factor ?? 0) * SelectedAmount.CurrentValue;

    ShardConversionFactorConfig? Price => shardService.GetConversionForRarity(hero.Rarity);

    /// <returns>Whether the player has sold all pieces.</returns>
    public Task<bool> Ask()
    {
        Report(PortalEvents.SellShardsWindow.VIEW, 0, 0, AvailableAmount);
        return windowStack.Ask(this);
    }

    /// <summary>What the player earns is shown above the curtain.</summary>
    public override void Selected() => currencyPanel.Highlighted = true;

    public override void Deselected()
    {
        currencyPanel.Highlighted = false;
        base.Deselected();
    }

    public async Task<Result> ConfirmAction()
    {
        var (amount, before) = (SelectedAmount.CurrentValue, AvailableAmount);
        var answer = await shardService.SellShards(HeroId, amount, hero.Rarity);
        if (answer is { Success: true, Response: { } sold })
        {
            toasts.CreatePrizeAddedToast(new RewardItem { Name = sold.Currency, Amount = sold.Profit });
            Report(PortalEvents.SellShardsWindow.SELL, amount, sold.Profit, before);
        }
        if (AvailableAmount < 1) await windowStack.Answer(this, true);
        else SelectedAmount.SetNewMaxValue(AvailableAmount, amount);
        return answer;
    }

    public void Close() => windowStack.Answer(this, false).Forget();

    void Report(string action, int amount, int profit, int available) =>
        analytics.Send(analytics.PortalEvents.SellShardsWindowEvent(action, hero.AppearanceId, amount, profit, $"{amount}_{available}", hero.Rarity));
}
