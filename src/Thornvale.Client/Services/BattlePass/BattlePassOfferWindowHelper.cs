using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.BattlePass;

/// <summary>Offers the premium side of a pass, wherever the player has asked for it: on its screen, in the shop, or as it popped up.</summary>
public sealed class BattlePassOfferWindowHelper(BattlePassService passes, BuyPackageService packages, WindowStack windows,
    ItemTooltipHelper details, AnalyticsManager analytics, ProcessingPanelHelper processing)
{
    /// <param name="source">The screen that asks, for the statistics.</param>
    /// <returns>Whether the player has bought it.</returns>
    public async Task<Result<bool>> Show(BattlePassType type, string source, string promotionId = BattlePassService.CurrentPackage,
        string promotionSeriesId = BattlePassService.CurrentPackage)
    {
        var levels = await processing.During(() => passes.GetLevelInfoAsync(type)); // or the offer would come over another screen
        if (levels.Length == 0) return new(nameof(BattlePassService), "BattlePass service prestige update failed.", -1);
        if (!passes.CanUnlockPremiumPass(type) || passes.GetPackageInfo(type) is not { } package) return new(false);
        var window = new BattlePassPurchaseWindow(type, package, levels, type == BattlePassType.PREVIOUS ? passes.SpecialOfferExpireTimestamp : 0,
            () => packages.ExternalBuyAction(package.PackageId, $"{ShopBuySource.BattlePass}", promotionId, promotionSeriesId), windows, details);
        Report(ShopInfoAction.View);
        var isBought = await windows.Ask(window);
        Report(ShopInfoAction.Close);
        return new(isBought);

        void Report(ShopInfoAction action) =>
            analytics.Send(analytics.ShopEvents.ShopInfo(action, "special", $"{package.Items.Count}", package.LocalizedPrice, ShopBuyCurrency.Real_money,
                package.CurrencyCode, source, [.. window.FeaturedRewards, .. window.HighlightedRewards], package.PackageId, promotionId,
                promotionSeriesId.Length > 0 ? promotionSeriesId : package.PackageId));
    }
}
