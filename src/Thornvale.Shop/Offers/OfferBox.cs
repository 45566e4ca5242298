using System.Numerics;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Ui.Components;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop.Offers;

/// <summary>The box in which an offer hangs on its hook: the hero in the middle, his gear at both sides, all else below.</summary>
public sealed class OfferBox : Component
{
    const float DropTime = .4f, Height = 1500;
    const int PlacesAtASide = 3;

    [SceneField] Text _hotLabel = null!, _title = null!, _description = null!;
    [SceneField] ImageFromBundle2 _back = null!, _front = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] SceneObject _wires = null!, _left = null!, _right = null!;
    [SceneField] OfferItems _items = null!;
    [SceneField] Template _gear = null!;
    /// <summary>The name of its picture.</summary>
    [SceneField] string _box = "toybox_red";
    [Inject] OfferFigures _figures = null!;
    [Inject] GameConfig _config = null!;

    public void Show(OfferWindow offer)
    {
        var (content, items) = (offer.Offer.Content, offer.Items);
        _back.Setup("toybox_back");
        _front.Setup(_box);
        _hotLabel.Value = content.Texts.GetValueOrDefault("shop_offer_hot_label", "");
        _title.Value = content.Texts.GetValueOrDefault("shop_offer_title", "");
        _description.Value = content.Texts.GetValueOrDefault("shop_offer_description", "");

        var gear = items.Where(item => _config.GameItemsConfig.GetCategory(item.Name) == GameItemCategory.GEAR).ToList();
        foreach (var (index, piece) in gear.Index())
            _gear.Instantiate<OfferItem>(index < PlacesAtASide ? _left : _right).Setup(piece, content.Assets.GetValueOrDefault(piece.Name, ""), () => offer.ShowDetails(piece));
        var figure = _figures.Of(content, items).FirstOrDefault();
        _wires.SetActive(figure != null);
        if (figure != null) _figure.Show(figure);
        RewardItem[] others = [.. items.Where(item => !gear.Contains(item) && !(figure != null && _figures.IsHero(item)))];
        string[] featured = [.. offer.FeaturedItems.Where(content.Assets.ContainsKey)]; // they also need a picture of their own
        _items.Show(others, content, figure == null && featured.Length == 0 ? [.. others.Select(item => item.Name)] : featured, offer.ShowDetails);
    }

    /// <summary>Drops onto its hook.</summary>
    public void Enter()
    {
        Rect.MoveTo(Rect.AnchoredPosition, DropTime).From(Rect.AnchoredPosition + new Vector2(0, Height)).Ease(Eases.OutBack);
        _items.PopIn(DropTime);
    }
}
