using Thornvale.Client.Services.Heroes;

namespace Thornvale.Heroes.Relics;

/// <summary>Raises a relic level by level.</summary>
public sealed class RelicUpgradeWindow(RelicData relic, RelicsService relics, Gamestate gamestate, GameConfig config, WindowStack windowStack,
    ToastManager2 toastManager, CurrencyPanel2 currencyPanel, AnalyticsManager analytics) : SelectableModelBase, IQuestion<bool>
{
    public event Action? OnUpgraded;

    public RelicData Relic { get; private set; } = relic;
    public RelicData? NextLevel => Relic.Level < Relic.MaxLevel ? config.GetRelicData(Relic.Config.RelicId, Relic.Level + 1) : null;
    /// <summary>Nothing at the highest level.</summary>
    public Price? Price => relics.GetUpgradePrice(Relic);
    public bool CanPay => Price is { } price && gamestate.GameItems.CanPay(price);

    public override void Selected() => DisposeOnDeselect(currencyPanel.Light(CurrencyType.RELIC_UPGRADE_MATERIAL));

    public async Task<Result> UpgradeAction()
    {
        var result = await relics.UpgradeRelic(Relic.CollectionId);
        if (!result.Success || relics.GetRelic(Relic.CollectionId) is not { } upgraded) return result;
        Relic = upgraded;
        analytics.Send(analytics.GamePreparationEvents.UpgradeRelic(Relic.Name, Relic.Level, $"{Relic.Rarity}", $"{Relic.Role}",
            gamestate.HeroCollection.GetItem(Relic.UsedBy)?.CreatureConfigId ?? "", success: true, loopUpgrade: false));
        OnUpgraded?.Invoke();
        return result;
    }

    public void UpgradeDisabledAction() => toastManager.Show(new Toast { Description = "hero.relic.upgrade_relic_window.not_enough_funds.toast" });

    public void Close() => windowStack.Answer(this, true).Forget();
}
