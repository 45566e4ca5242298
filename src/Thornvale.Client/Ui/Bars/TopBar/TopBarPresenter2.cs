/*
 * Draws the TopBar model and passes its clicks back to it. BindModel builds the boost icons once
 * and connects the clicks, the clock and the model's changes; Refresh then redraws everything,
 * while ShowBoosts redraws only the icons.
 */
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Bars;

public sealed class TopBarPresenter2 : PanelBase<TopBar>
{
    [SceneField] PlayerIconPresenter _player = null!;
    [SceneField] Text _nickname = null!;
    [SceneField] ChangePreviewBarPresenter _experience = null!;
    [SceneField] SceneObject _boosts = null!, _battlePassDot = null!;
    [SceneField] Button _rifts = null!;
    [SceneField] Template _boost = null!;
    [Inject] IInjector _injector = null!;
    [Inject] IServerClock _serverClock = null!;
    readonly List<AccountBoostIcon> _icons = [];

    protected override void BindModel()
    {
        // Icons survive unbinding, so a later bind finds the list filled and loops over nothing.
        // They keep the items they were set up with.
        foreach (var boost in _icons.Count == 0 ? Model.Boosts : [])
        {
            var icon = _boost.Instantiate<AccountBoostIcon>(_boosts, _injector);
            icon.Setup(boost);
            _icons.Add(icon);
        }
        _rifts.Object.ToFront(); // the last of the row
        DisposeOnUnbind(_rifts.Subscribe(Model.RiftsClicked));
        // Subscribed anew at each bind and dropped at unbind, so a reused icon does not report one
        // click twice.
        foreach (var icon in _icons) DisposeOnUnbind(icon.Subscribe(() => Model.BoostClicked(icon.Boost)));
        DisposeOnUnbind(_player.Subscribe(Model.AvatarButtonClicked));
        // Boosts run out by time alone, without a change in the model, so the clock has to drive
        // the icons too.
        DisposeOnUnbind(_serverClock.Subscribe(ShowBoosts));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        Object.SetActive(Model.IsVisible);
        _player.Setup(Model.Player);
        _nickname.Value = Text.Escape(Model.Player.Username);
        _experience.Value = Model.CurrentXpProgressPercent;
        _battlePassDot.SetActive(Model.BattlePassRewardNotification);
        _rifts.Object.SetActive(Model.HasAnyUnlockedRift);
        ShowBoosts(_serverClock.CurrentServerTime);
    }

    void ShowBoosts(long now)
    {
        foreach (var icon in _icons) icon.Refresh(now);
    }
}
