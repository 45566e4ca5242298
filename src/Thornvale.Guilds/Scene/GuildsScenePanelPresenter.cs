namespace Thornvale.Guilds;

public sealed class GuildsScenePanelPresenter : PanelBase<GuildsScenePanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] ChatMiniBarPresenter _chatBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ExclusivePanelManager _content = null!;
    [SceneField] SceneObject _loading = null!, _chat = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.ChatBar, _chatBar);
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.WebContent, _help);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        _content.InitializeWith(Model.Content);
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _loading.SetActive(!Model.GuildSynchronized);
        _chat.SetActive(Model.HasChat);
        if (IsActive && _content.TargetPanel != Model.Content) _content.SwitchTo(Model.Content).Forget();
    }

    /// <summary>The page may have changed while the screen was on its way.</summary>
    public override void Activate()
    {
        base.Activate();
        Refresh();
    }
}
