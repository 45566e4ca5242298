using Autofac;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The overlay for widgets that point at things, with the pointers of lessons on it.</summary>
public sealed class TutorialPointers : Component, ISceneInstaller
{
    [SceneField] WidgetLayer _widgetOverlay = null!;
    [SceneField] TutorialArrow _arrow = null!;
    [SceneField] TutorialHandPointer _pointer = null!;
    [SceneField] TutorialHandDragger _dragger = null!;

    public WidgetLayer WidgetOverlay => _widgetOverlay;

    public void Install(ContainerBuilder services) => services.Instance(_widgetOverlay, "WidgetOverlay");

    protected override void Awake()
    {
        _widgetOverlay.Register(TutorialArrowHelper.ARROW, _arrow.Object);
        _widgetOverlay.Register(TutorialHandPointerHelper.POINTER, _pointer.Object);
        _widgetOverlay.Register(TutorialHandPointerHelper.DRAGGER, _dragger.Object);
    }
}
