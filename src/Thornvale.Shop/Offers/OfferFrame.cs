using System.Numerics;
using Thornvale.Client.Services.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>The box in which an offer hangs on its hook, with its words.</summary>
public sealed class OfferFrame : Component
{
    const float DropTime = .4f, Height = 1500;

    [SceneField] Text _hotLabel = null!, _contentLabel = null!, _title = null!, _description = null!;
    /// <summary>Offers may bring a picture of their own.</summary>
    [SceneField] ImageFromUrl _background = null!;
    [SceneField] OfferPicture _banner = null!;
    [SceneField] ImageFromBundle2 _back = null!, _front = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <param name="picture">The name of its front.</param>
    public void Show(OfferWindow offer, string picture)
    {
        var content = offer.Content;
        _back.Setup("toybox_back");
        _front.Setup(picture);
        _background.Show(Now(content.Assets, "shop_offer_window_background"));
        _banner.Show(content);
        _hotLabel.Value = Say("shop_offer_hot_label");
        _contentLabel.Value = _texts.GetWords(content.Texts, "shop_offer_content_label", content.Texts.GetValueOrDefault("header", ""));
        _title.Value = Say("shop_offer_title");
        _description.Value = Say("shop_offer_description");

        string Say(string key) => _texts.GetTextOrWords(Now(content.Texts, key));
        string Now(Dictionary<string, string> all, string key) => all.GetValueOrDefault(key + offer.State, all.GetValueOrDefault(key, ""));
    }

    /// <summary>Drops onto the hook.</summary>
    /// <returns>How long that takes.</returns>
    public float Enter()
    {
        Rect.MoveTo(Rect.AnchoredPosition, DropTime).From(Rect.AnchoredPosition + new Vector2(0, Height)).Ease(Eases.OutBack);
        return DropTime;
    }
}
