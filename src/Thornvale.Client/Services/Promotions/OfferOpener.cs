using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions;

/// <summary>Lets offers pop up.</summary>
public sealed class OfferOpener<T>(ShopWindowHelper offers, NavigationManager navigation) : IPromotionOpener where T : CrmContent
{
    public Type Content => typeof(T);
    public bool CanOpen(CrmPromotion promotion) => offers.CanShow(promotion);
    public Task Open(CrmPromotion promotion) => offers.Show(promotion, ShopBuySource.Lobby, navigation.CurrentElementName);
}
