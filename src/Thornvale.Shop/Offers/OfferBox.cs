using System.Numerics;
using Thornvale.Client.Services.Promotions;
using Thornvale.Shop.Offers.Sets;

namespace Thornvale.Shop.Offers;

/// <summary>
/// A toy in its box: the hero in the middle, gear and portraits at both sides, all else below. Without a hero there is a gear set, or everything
/// has more room.
/// </summary>
public sealed class OfferBox : OfferArt
{
    const float Hop = 120, HopTime = .4f;

    [SceneField] OfferFrame _frame = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    /// <summary>Places behind him, for offers with more figures.</summary>
    [SceneField(Optional = true)] PrefabFromBundle[] _friends = [];
    [SceneField] SceneObject _wires = null!, _set = null!;
    /// <summary>Who he is.</summary>
    [SceneField] Button _about = null!;
    [SceneField] OfferPieces _pieces = null!;
    [SceneField] GearStand _setStand = null!;
    [SceneField] LocalizableText _setTitle = null!;
    /// <summary>Of pieces that nobody sees before he has them.</summary>
    [SceneField] Text _setAmount = null!;
    [SceneField] RarityStrip _setRarities = null!;
    [SceneField] ActionButton _changeSet = null!;
    /// <summary>On the edge of the box, when a hero wears a set.</summary>
    [SceneField] SceneObject _worn = null!;
    [SceneField] ColoredIcon _wornIcon = null!;
    [SceneField] OfferPicture _wornPicture = null!;
    [SceneField] LocalizableText _wornTitle = null!;
    [SceneField] OfferItems _items = null!;
    /// <summary>The name of its picture.</summary>
    [SceneField] string _box = "toybox_red";
    [Inject] OfferFigures _figures = null!;
    OfferWindow? _offer;

    protected override void Awake()
    {
        _changeSet.Subscribe(() => ((ChooseSetWindow)_offer!).ChangeSet());
        _about.Subscribe(() => _offer!.ShowDetails(_offer.Items.First(_figures.IsHero)));
    }

    public override void Show(OfferWindow offer)
    {
        _offer = offer;
        var (content, items, choice) = (offer.Content, offer.Items, offer as ChooseSetWindow);
        _frame.Show(offer, _box);
        var others = _pieces.Show(items, content, offer.ShowDetails);
        string[] cast = choice != null ? [] : [.. _figures.Of(content, items)];
        foreach (var (figure, name) in _friends.Prepend(_figure).Zip(cast)) figure.Show(name);
        _wires.SetActive(cast.Length > 0);
        _about.Object.SetActive(items.Any(_figures.IsHero));
        var set = cast.Length > 0 ? null : choice?.SetId ?? _pieces.Set;
        ShowSet(set);
        ShowWorn(cast.Length > 0 ? _pieces.Set : null);
        _items.Show(others.Where(item => cast.Length == 0 || !_figures.IsHero(item)), content, offer.ShowDetails,
            apart: cast.Length == 0 && set == null && !others.Any(content.IsFeatured));
    }

    void ShowSet(string? set)
    {
        _set.SetActive(set != null);
        if (set == null) return;
        _setStand.Show(set, _offer!.Content);
        _setTitle.IDS = _offer.Content.Texts.GetValueOrDefault("shop_offer_set_content_label", _offer.Content.NameOfSet(set));
        _setAmount.SetText(_offer.Content.Texts.GetValueOrDefault("artifacts_amount", ""));
        _setRarities.Show(_offer.Content.GetHiddenRarities());
        _changeSet.Object.SetActive(_offer is ChooseSetWindow);
    }

    void ShowWorn(string? set)
    {
        _worn.SetActive(set != null);
        if (set == null) return;
        _wornIcon.Setup(set);
        _wornPicture.Show(_offer!.Content);
        _wornTitle.IDS = _offer.Content.NameOfSet(set);
    }

    public override void Enter() => _items.PopIn(_frame.Enter());

    /// <summary>The wires spring off, and he hops out.</summary>
    public override async Task Celebrate()
    {
        if (!_wires.ActiveSelf) return;
        _wires.SetActive(false);
        var place = _figure.Rect.AnchoredPosition;
        await new Sequence().Append(_figure.Rect.MoveTo(place + new Vector2(0, Hop), HopTime / 2).Ease(Eases.OutQuad))
            .Append(_figure.Rect.MoveTo(place, HopTime / 2).Ease(Eases.InQuad)).Wait(Lifetime);
    }
}
