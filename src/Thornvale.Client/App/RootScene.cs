using Autofac;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>The one permanent scene: the layers on which all others show their panels, windows, toasts and tooltips.</summary>
public sealed class RootScene : Component, ISceneInstaller
{
    [SceneField] RootGameObjectRegistry _rootGameObjectRegistry = null!;
    /// <summary>Whole screens, one at a time.</summary>
    [SceneField] ExclusivePanelManager _defaultPanel = null!;
    /// <summary>What lies over a screen and comes and goes by itself.</summary>
    [SceneField] ConditionalPanelManager _defaultOverlay = null!;
    [SceneField] WindowStack _windowStack = null!;
    [SceneField] ToastManager2 _toastManager = null!;
    [SceneField] ToolTipManager2 _toolTipManager = null!;
    [SceneField] ObjectHighlighter2 _objectHighlighter = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_rootGameObjectRegistry);
        services.Instance(_defaultPanel, "DefaultPanel");
        services.Instance(_defaultOverlay, "DefaultOverlay");
        services.Instance(_windowStack);
        services.Instance(_toastManager);
        services.Instance(_toolTipManager);
        services.Instance(_objectHighlighter);
    }

    protected override void Awake()
    {
        _defaultPanel.Bind();
        _defaultPanel.Activate();
        _defaultOverlay.Bind();
        _defaultOverlay.Activate();
    }
}
