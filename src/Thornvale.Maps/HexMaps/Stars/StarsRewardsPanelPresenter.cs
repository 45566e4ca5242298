using System.Globalization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Maps.HexMaps.Stars;

public sealed class StarsRewardsPanelPresenter : PanelBase<StarsRewardsPanel>
{
    [SceneField] Text _counter = null!;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    /// <summary>On the bar, where their stars are reached.</summary>
    [SceneField] TierRewardPresenter[] _chests = null!;

    protected override void BindModel()
    {
        Model.Changed += Refresh;
        foreach (var (place, chest) in _chests.Index())
            DisposeOnUnbind(chest.Subscribe(() => Model.RewardClickedAction(Model.Chests[place].Stars)));
        Refresh();
    }

    protected override void UnbindModel() => Model.Changed -= Refresh;

    void Refresh()
    {
        Object.SetActive(Model.Visible);
        if (!Model.Visible) return;
        _counter.Value = string.Create(CultureInfo.InvariantCulture, $"{Model.CurrentStars}/{Model.MaxStars}");
        _bar.Value = (float)Model.CurrentStars / Model.MaxStars;
        foreach (var (place, view) in _chests.Index())
        {
            view.Object.SetActive(place < Model.Chests.Count);
            if (place >= Model.Chests.Count) continue;
            view.Rect.AnchorMin = view.Rect.AnchorMax = new((float)Model.Chests[place].Stars / Model.MaxStars, .5f);
            view.Refresh(Model.Chests[place]);
        }
    }
}
