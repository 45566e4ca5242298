using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Services.Shop;

public sealed class ShopStateIndicator(PurchaseService store, ActiveFeaturesService switches, ToastManager2 toasts) : IShopStateIndicator
{
    /// <summary>The shop can also stay open without the store; then it sells nothing for money.</summary>
    public bool IsShopReady => store.State == StoreState.READY || switches.IsFeatureActive(Features.SHOP_FORCE_AVAILABLE);

    public void ShowNonReadyState()
    {
        if (store.State != StoreState.READY)
            toasts.Show(new Toast { Description = store.State == StoreState.CONNECTING ? "shop.connecting.toast" : "shop.locked.toast" });
    }
}
