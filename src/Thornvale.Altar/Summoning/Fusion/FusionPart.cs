namespace Thornvale.Altar.Summoning.Fusion;

public sealed class FusionPart : AltarPart
{
    [SceneField] RecipesListTabPresenter _recipes = null!;
    [SceneField] FusionPanelPresenter _panel = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) => [scene.Tabs.Register<RecipesListTab>(_recipes), scene.Panels.Register<FusionPanel>(_panel)];
}
