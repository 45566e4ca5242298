using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Lets any screen sell a package, and keeps the player's hands off until that has ended.</summary>
public sealed class BuyPackageManager([Inject("ProcessingLayer")] ExclusivePanelManager processingLayer, IBuyPackageService? buyPackageService = null)
{
    /// <returns>Whether the player has bought it. Without a shop nothing is sold.</returns>
    public async Task<Result<bool>> BuyPackage(string packageName, string source, string promotionId = "", string promotionSeriesId = "")
    {
        if (buyPackageService == null) return new(false);
        LockInput().Forget();
        try { return await buyPackageService.ExternalBuyAction(packageName, source, promotionId, promotionSeriesId); }
        finally { UnlockInput().Forget(); }
    }

    public Task LockInput() => ProcessingPanelHelper.StartPayment(processingLayer);
    public Task UnlockInput() => ProcessingPanelHelper.Stop(processingLayer);
}
