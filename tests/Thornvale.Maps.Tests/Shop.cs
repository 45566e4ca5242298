using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Promotions;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Shared;

namespace Thornvale.Maps.Tests;

/// <summary>A shop that opens when a test wants it, with one window.</summary>
sealed class Shop : IFeatureModule, IShopStateIndicator, IBuyPackageService, ISpecialOfferWindow, IMultiOfferWindow
{
    public bool IsShopReady { get; set; }
    public List<string> Sold { get; } = [];
    public string Tag => "starter_pack_promo_offer";

    public void Install(ContainerBuilder services) => services.RegisterInstance(this).AsSelf().AsImplementedInterfaces();
    public void ShowNonReadyState() { }
    public PackageBaseData? GetPackageInfo(string packageId) => new(packageId, "1 €", "1", "EUR", []);

    public Task<Result<bool>> ExternalBuyAction(string packageId, string source, string promotionId, string promotionSeriesId)
    {
        Sold.Add(packageId);
        return Task.FromResult(new Result<bool>(true));
    }

    public Task Show(PackageBaseData package, Func<Task<Result<bool>>> buy) => buy();

    /// <summary>Everybody takes the last one.</summary>
    public async Task<string> Show(CrmContentSpecialMultiOfferMessage offer, long endTimestamp, Func<string, Task<Result<bool>>> buy) =>
        (await buy(offer.Variants[^1].PackageId)).Data ? offer.Variants[^1].PackageId : "";
}
