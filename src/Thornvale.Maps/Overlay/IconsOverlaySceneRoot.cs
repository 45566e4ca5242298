namespace Thornvale.Maps.Overlay;

/// <summary>Hands the icons to the screens that show them.</summary>
public sealed class IconsOverlaySceneRoot : RootElementBase
{
    [SceneField] IconsOverlayPresenter _iconsOverlayPresenter = null!;
    [Inject] IconsOverlay _overlay = null!;
    [Inject] LogicRegistry _logicRegistry = null!;
    [Inject("DefaultOverlay")] ConditionalPanelManager _defaultOverlay = null!;

    public override Task Load()
    {
        DisposeOnUnload(_logicRegistry.Register("IconsOverlay", _overlay));
        DisposeOnUnload(_defaultOverlay.PresenterMap.Register<IconsOverlay>(_iconsOverlayPresenter));
        return Task.CompletedTask;
    }
}
