using System.Globalization;
using Thornvale.Client.Contracts.Maps;

namespace Thornvale.Maps.HexMaps.Stars;

/// <summary>The bar over the map. Folded, it tells the number of stars, and whether a chest waits.</summary>
public sealed class StarsRewardsPanelPresenter : PanelBase<StarsRewardsPanel>
{
    const float FoldTime = .5f, CountTime = 1;

    [SceneField] RectTransform _content = null!, _arrow = null!;
    [SceneField] Button _header = null!;
    [SceneField] SignButton _info = null!;
    [SceneField] Text _counter = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] SceneObject _dot = null!;
    /// <summary>On the bar, where their stars are reached.</summary>
    [SceneField] TierRewardPresenter[] _chests = null!;
    [SceneField] TutorialHandPointer _hand = null!;
    [SceneField] float _collapsedWidth = 0;
    HexMapKey? _shown;
    int _stars;
    Tween? _counting;

    protected override void BindModel()
    {
        Model.Changed += Refresh;
        DisposeOnUnbind(_header.Subscribe(Model.CollapseAction));
        DisposeOnUnbind(_info.Subscribe(Model.ShowInfoAction));
        foreach (var (place, chest) in _chests.Index())
            DisposeOnUnbind(chest.Subscribe(() => Model.RewardClickedAction(Model.Chests[place].Stars)));
        _hand.Setup(() => default, TutorialHandPointerHelper.TOP_TO_DOWN);
        Refresh();
    }

    protected override void UnbindModel()
    {
        Model.Changed -= Refresh;
        _counting?.Kill();
        _shown = null;
    }

    void Refresh()
    {
        Object.SetActive(Model.Visible);
        if (!Model.Visible) return;
        var isNew = _shown != Model.Key;
        _shown = Model.Key;
        Fold(isNew ? 0 : FoldTime);
        Count(isNew ? 0 : CountTime);
        _dot.SetActive(Model is { Collapsed: true, CanOpenChest: true });
        foreach (var (place, view) in _chests.Index())
        {
            view.Object.SetActive(place < Model.Chests.Count);
            if (place >= Model.Chests.Count) continue;
            view.Rect.AnchorMin = view.Rect.AnchorMax = new((float)Model.Chests[place].Stars / Model.MaxStars, .5f);
            view.Refresh(Model.Chests[place]);
        }
        _hand.SetVisible(Model.PointsAtChest);
        if (Model.PointsAtChest) _hand.Rect.AnchorMin = _hand.Rect.AnchorMax = _chests[Model.Chests.TakeWhile(chest => chest.Claimed).Count()].Rect.AnchorMin;
    }

    void Fold(float seconds)
    {
        _content.SizeTo(new(Model.Collapsed ? _collapsedWidth - Rect.Size.X : 0, 0), seconds).Ease(Eases.OutCubic);
        _arrow.RotateTo(Model.Collapsed ? 180 : 0, seconds);
    }

    /// <summary>What was won since counts up before the player's eyes.</summary>
    void Count(float seconds)
    {
        var value = (float)Model.CurrentStars / Model.MaxStars;
        if (seconds == 0) _bar.Reset(value);
        else _bar.Value = value;
        if (seconds > 0 && _stars == Model.CurrentStars) return;
        _counting?.Kill();
        _counting = Tween.Value(_stars, _stars = Model.CurrentStars, seconds, ShowCount).For(this);
    }

    void ShowCount(float stars) => _counter.Value = string.Create(CultureInfo.InvariantCulture, $"{(int)stars}/{Model.MaxStars}");
}
