using Thornvale.Altar.Summoning.Boosts;

namespace Thornvale.Altar.Summoning.Main;

public sealed class AltarMainPanelPresenter : PanelBase<AltarMainPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] ExclusivePanelManager _content = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] BoostStripPresenter _boosts = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.Help, _help);
        RegisterPresenter(model => model.Boosts, _boosts);
        RegisterDataPresenter(_content);
    }

    protected override void BindModel()
    {
        _content.InitializeWith(Model.Tab);
        Model.TabChanged += ShowTab;
    }

    protected override void UnbindModel() => Model.TabChanged -= ShowTab;

    void ShowTab() => _content.SwitchTo(Model.Tab).Forget();
}
