using System.Numerics;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Shop.Offers.Sets;

namespace Thornvale.Shop.Offers;

/// <summary>A toy in its box: the hero in the middle, gear and portraits at both sides, all else below. Without a hero there is a gear set, or everything has more room.</summary>
public sealed class OfferBox : OfferArt
{
    const int PlacesAtASide = 3;
    const float Hop = 120, HopTime = .4f;

    [SceneField] OfferFrame _frame = null!;
    [SceneField] PrefabFromBundle _figure = null!;
    [SceneField] SceneObject _wires = null!, _left = null!, _right = null!, _set = null!;
    [SceneField] ColoredIcon _setIcon = null!;
    [SceneField] LocalizableText _setTitle = null!;
    [SceneField] ActionButton _changeSet = null!;
    [SceneField] OfferItems _items = null!;
    [SceneField] Template _gear = null!;
    /// <summary>The name of its picture.</summary>
    [SceneField] string _box = "toybox_red";
    [Inject] OfferFigures _figures = null!;
    [Inject] GameConfig _config = null!;
    readonly List<OfferItem> _pieces = [];
    OfferWindow? _offer;

    protected override void Awake() => _changeSet.Subscribe(() => ((ChooseSetWindow)_offer!).ChangeSet());

    public override void Show(OfferWindow offer)
    {
        _offer = offer;
        var (content, items) = (offer.Content, offer.Items);
        _frame.Show(content, _box);
        var gear = items.Where(item => _config.GameItemsConfig.GetCategory(item.Name) is GameItemCategory.GEAR or GameItemCategory.AVATAR).ToList();
        ShowGear(gear, content);
        var figure = offer is ChooseSetWindow ? null : _figures.Of(content, items).FirstOrDefault();
        _wires.SetActive(figure != null);
        if (figure != null) _figure.Show(figure);
        var set = figure != null || gear.Count == 0 ? null : offer is ChooseSetWindow choice ? choice.SetId : _config.GearConfig.GetGearSetModification(gear[0].Name)?.Set;
        ShowSet(set);

        RewardItem[] others = [.. items.Where(item => !gear.Contains(item) && !(figure != null && _figures.IsHero(item)))];
        string[] featured = [.. offer.FeaturedItems.Where(content.Assets.ContainsKey)]; // they also need a picture of their own
        _items.Show(others, content, figure == null && set == null && featured.Length == 0 ? [.. others.Select(item => item.Name)] : featured, offer.ShowDetails);
    }

    void ShowGear(List<RewardItem> gear, CrmWindowContent content)
    {
        foreach (var piece in _pieces) piece.Object.Destroy();
        _pieces.Clear();
        foreach (var (index, piece) in gear.Index())
        {
            var view = _gear.Instantiate<OfferItem>(index < PlacesAtASide ? _left : _right);
            view.Setup(piece, content.Assets.GetValueOrDefault(piece.Name, ""), () => _offer!.ShowDetails(piece));
            _pieces.Add(view);
        }
    }

    void ShowSet(string? set)
    {
        _set.SetActive(set != null);
        if (set == null) return;
        _setIcon.Setup(set);
        _setTitle.IDS = set == OfferProgress.NoSet ? "offers.no_set" : LocalizationHelper.GearSetFullName(set);
        _changeSet.Object.SetActive(_offer is ChooseSetWindow);
    }

    public override void Enter() => _items.PopIn(_frame.Enter());

    /// <summary>The wires spring off, and he hops out.</summary>
    public override async Task Celebrate()
    {
        if (!_wires.ActiveSelf) return;
        _wires.SetActive(false);
        var place = _figure.Rect.AnchoredPosition;
        await new Sequence().Append(_figure.Rect.MoveTo(place + new Vector2(0, Hop), HopTime / 2).Ease(Eases.OutQuad)).Append(_figure.Rect.MoveTo(place, HopTime / 2).Ease(Eases.InQuad)).Wait(Lifetime);
    }
}
