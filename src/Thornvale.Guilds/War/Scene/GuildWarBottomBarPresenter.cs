namespace Thornvale.Guilds.War;

public sealed class GuildWarBottomBarPresenter : PanelBase<GuildWarBottomBar>
{
    [SceneField] BarButton _back = null!, _lobby = null!, _castle = null!, _war = null!, _members = null!, _shop = null!, _rewards = null!;
    Dictionary<GuildWarsFeaturePanel, BarButton> _panels = [];

    public override void Initialize() => _panels = new()
    {
        [GuildWarsFeaturePanel.CASTLE] = _castle,
        [GuildWarsFeaturePanel.WAR] = _war,
        [GuildWarsFeaturePanel.MEMBERS] = _members,
        [GuildWarsFeaturePanel.SHOP] = _shop,
        [GuildWarsFeaturePanel.REWARDS] = _rewards,
    };

    protected override void BindModel()
    {
        DisposeOnUnbind(_back.Subscribe(Model.GoBack));
        DisposeOnUnbind(_lobby.Subscribe(Model.GoHome));
        foreach (var (panel, button) in _panels) DisposeOnUnbind(button.Subscribe(() => Model.Open(panel)));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _back.Object.SetActive(!Model.IsOnMap);
        _lobby.Object.SetActive(Model.IsOnMap);
        foreach (var (panel, button) in _panels)
        {
            button.Object.SetActive(Model.IsVisible(panel));
            button.Selected = Model.IsHighlighted(panel);
            button.Notification = Model.IsCalling(panel);
        }
    }
}
