using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers.Presents;

/// <summary>A present with all that is in it, and a box to tick for who prefers to stay unknown.</summary>
public sealed class OfferPresent : OfferArt
{
    [SceneField] OfferFrame _frame = null!;
    [SceneField] ImageFromUrl _picture = null!;
    [SceneField] OfferItems _items = null!, _itemsForOthers = null!;
    [SceneField] SceneObject _forOthers = null!;
    [SceneField] Toggle _anonymous = null!;
    PresentWindow? _present;

    protected override void Awake() => _anonymous.Changed += on => _present?.IsAnonymousBuy = on;

    public override void Show(OfferWindow offer)
    {
        var present = _present = (PresentWindow)offer;
        var content = offer.Content;
        _frame.Show(offer, "toybox_purple");
        _picture.Show(content is SendGiftOfferContent gift ? content.Assets.GetValueOrDefault("send_gift_window_background", gift.BannerUrl)
            : content.Assets.GetValueOrDefault("shop_offer_banner_background", ""));
        _items.Show(offer.Items, content, offer.ShowDetails);
        _forOthers.SetActive(present.ItemsForOthers.Count > 0);
        _itemsForOthers.Show(present.ItemsForOthers, (content as CrmContentGuildOfferMessage)?.ForOthers ?? content, offer.ShowDetails);
        _anonymous.SetSilently(present.IsAnonymousBuy);
    }

    public override void Enter() => _items.PopIn(_frame.Enter());
}
