using System.Diagnostics;
using Autofac;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

/// <summary>The one permanent scene: the layers on which all others show their panels, windows, toasts and tooltips.</summary>
public sealed class RootScene : Component, ISceneInstaller
{
    /// <summary>Whole screens, one at a time; the usual one consists of the layers of <see cref="RootPanel"/>.</summary>
    [SceneField] ExclusivePanelManager _fullScreenPanels = null!;
    [SceneField] RootPanelPresenter _rootPanelPresenter = null!;
    /// <summary>What stays while screens change: the top bar, the player's money.</summary>
    [SceneField] ConditionalPanelManager _fullScreenOverlays = null!;
    [SceneField] ExclusivePanelManager _notificationLayer = null!;
    [SceneField] WindowStack _windowStack = null!;
    [SceneField] ExclusivePanelManager _auxCanvas = null!, _tutorialLayer = null!;
    [SceneField] ObjectHighlighter2 _objectHighlighter = null!;
    [SceneField] ToastManager2 _toastManager = null!;
    [SceneField] ToolTipManager2 _toolTipManager = null!;
    /// <summary>Keeps the player's hands off while a request runs.</summary>
    [SceneField] ExclusivePanelManager _processingLayer = null!;
    /// <summary>Stops everything: the connection is lost.</summary>
    [SceneField] ExclusivePanelManager _blockingLayer = null!;
    [SceneField] MainLoaderPresenter _crossFader = null!, _defaultLoader = null!, _explicitLoader = null!;
    /// <summary>Down from the first frame until there is something to see.</summary>
    [SceneField] MainLoaderPresenter _preloader = null!;
    [Inject] LogicRegistry _logicRegistry = null!;
    [Inject] SceneLoader _sceneLoader = null!;
    [Inject] ILog _log = null!;
    [Inject] BackButtonManager _backButtonManager = null!;
    [Inject] ApplicationNavigation _applicationNavigation = null!;
    readonly Dictionary<string, Task> _loading = [];

    public void Install(ContainerBuilder services)
    {
        services.Instance(_fullScreenPanels);
        services.Instance(_fullScreenOverlays);
        services.Instance(_notificationLayer, "NotificationLayer");
        services.Instance(_windowStack);
        services.Instance(_auxCanvas, "AuxCanvas");
        services.Instance(_tutorialLayer, "TutorialLayer");
        services.Instance(_objectHighlighter);
        services.Instance(_toastManager);
        services.Instance(_toolTipManager);
        services.Instance(_processingLayer, "ProcessingLayer");
        services.Instance(_blockingLayer, "BlockingLayer");
        services.Instance(_crossFader, "CrossFader");
        services.Instance<NavigationManager.ILoader>(_defaultLoader, "DefaultLoader");
        services.Instance<NavigationManager.ILoader>(_explicitLoader, "ExplicitLoader");
    }

    protected override void Awake()
    {
        _fullScreenPanels.PresenterMap.Register<RootPanel>(_rootPanelPresenter);
        _logicRegistry.Register("RootScene", this);
        _backButtonManager.RegisterHandler(GoBack, BackButtonPriority.SYSTEM_BACK);
        _backButtonManager.RegisterHandler(() => _processingLayer.TargetPanel != null, BackButtonPriority.PROCESSING);
        foreach (var layer in new[] { _fullScreenPanels, _auxCanvas, _tutorialLayer, _blockingLayer, _notificationLayer, _processingLayer })
        {
            layer.Bind();
            layer.Activate();
        }
        _fullScreenOverlays.Bind();
        _fullScreenOverlays.Activate();
    }

    bool GoBack()
    {
        _applicationNavigation.GoBack();
        return true;
    }

    public void HidePreloader() => _preloader.Hide().Forget();

    public bool AreLoaded(IReadOnlyList<string> scenes) => scenes.All(_sceneLoader.IsLoaded);

    /// <summary>Adds the scenes that are not there yet, one after the other.</summary>
    /// <param name="progress">Hears of the share that is done, from 0 to 1.</param>
    public async Task LoadScenes(IReadOnlyList<string> scenes, IProgress<float>? progress = null)
    {
        var began = Stopwatch.GetTimestamp();
        for (var i = 0; i < scenes.Count; i++)
        {
            progress?.Report((float)i / scenes.Count);
            await LoadOnce(scenes[i]);
            if (Stopwatch.GetElapsedTime(began).TotalMilliseconds < 30) continue;
            await Game.Loop.NextFrame(); // what moves goes on moving
            began = Stopwatch.GetTimestamp();
        }
        progress?.Report(1);
    }

    /// <summary>Whoever else asks for a scene that is on its way waits for the same one.</summary>
    async Task LoadOnce(string name)
    {
        if (!_loading.TryGetValue(name, out var loading))
        {
            if (_sceneLoader.IsLoaded(name)) return;
            loading = _loading[name] = AddScene(name);
        }
        try { await loading; }
        finally { _loading.Remove(name); }
    }

    async Task AddScene(string name)
    {
        try
        {
            foreach (var root in _sceneLoader.Load(name).Root.GetAllInChildren<ISceneRootElement>(includeInactive: true)) await root.Load();
            _log.Debug($"Scene {name} is there");
        }
        catch
        {
            _sceneLoader.Unload(name); // so that it can be tried again
            throw;
        }
    }
}
