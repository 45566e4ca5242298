namespace Thornvale.Altar.Summoning.Choice;

public sealed class ChoicePart : AltarPart
{
    [SceneField] HeroSummonSelectionPanelPresenter _choice = null!;

    public override IEnumerable<IDisposable> Register(ScrollsAltarScene scene) => [scene.FullScreen.Register<HeroSummonSelectionPanel>(_choice)];
}
