using System.Numerics;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Ui.Components;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>The box in which an offer hangs on its hook, with its words.</summary>
public sealed class OfferFrame : Component
{
    const float DropTime = .4f, Height = 1500;

    [SceneField] Text _hotLabel = null!, _contentLabel = null!, _title = null!, _description = null!;
    /// <summary>Offers may bring a picture of their own.</summary>
    [SceneField] ImageFromUrl _background = null!;
    [SceneField] ImageFromBundle2 _back = null!, _front = null!;

    /// <param name="picture">The name of its front.</param>
    public void Show(OfferWindow offer, string picture)
    {
        var (content, state) = (offer.Content, offer.State);
        _back.Setup("toybox_back");
        _front.Setup(picture);
        _background.Show(content.Assets.GetValueOrDefault("shop_offer_window_background" + state, ""));
        _hotLabel.Value = content.Texts.GetValueOrDefault("shop_offer_hot_label", "");
        _contentLabel.Value = content.Texts.GetValueOrDefault("shop_offer_content_label", content.Texts.GetValueOrDefault("header", ""));
        _title.Value = content.Texts.GetValueOrDefault("shop_offer_title" + state, "");
        _description.Value = content.Texts.GetValueOrDefault("shop_offer_description" + state, "");
    }

    /// <summary>Drops onto the hook.</summary>
    /// <returns>How long that takes.</returns>
    public float Enter()
    {
        Rect.MoveTo(Rect.AnchoredPosition, DropTime).From(Rect.AnchoredPosition + new Vector2(0, Height)).Ease(Eases.OutBack);
        return DropTime;
    }
}
