using LoadingScreenConfig = Thornvale.Client.Ui.Panels.LoadingScreenConfig;

namespace Thornvale.DevTools;

public sealed class LoadingScreensDebugFeatureEntry() : FeatureEntryBase(ApplicationFeatures.LOADING_SCREENS_DEBUG, "LoadingScreensDebug");

public sealed class LoadingScreensDebugScene(RootSceneHelper rootSceneHelper, LoadingScreensDebugPanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters) => rootSceneHelper.SetupFullScreen(panel);
}

/// <summary>Shows all pictures of the curtains, one after the other.</summary>
public sealed class LoadingScreensDebugPanel(MainLoader mainLoader)
{
    int _counter = -1;

    public event Action? OnChange;
    public LoadingScreenConfig? Config { get; private set; }

    public void GetPreviousScreen() => Step(-1);
    public void GetNextScreen() => Step(1);

    void Step(int by)
    {
        _counter = Math.Clamp(_counter + by, 0, mainLoader.Configs.Count - 1);
        Config = mainLoader.Configs[_counter];
        OnChange?.Invoke();
    }
}

public sealed class LoadingScreensDebugPanelPresenter : PanelBase<LoadingScreensDebugPanel>
{
    [SceneField] ImageFromBundle2 _screen = null!;
    [SceneField] ActionButton _previousScreenButton = null!, _nextScreenButton = null!, _back = null!;
    [Inject] ApplicationNavigation _applicationNavigation = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_previousScreenButton.Subscribe(Model.GetPreviousScreen));
        DisposeOnUnbind(_nextScreenButton.Subscribe(Model.GetNextScreen));
        DisposeOnUnbind(_back.Subscribe(() => _applicationNavigation.GoBack()));
        Model.OnChange += Refresh;
    }

    protected override void UnbindModel() => Model.OnChange -= Refresh;

    void Refresh() => _screen.Setup(Model.Config?.Id);
}

public sealed class LoadingScreensDebugRoot : RootElementBase
{
    [SceneField] LoadingScreensDebugPanelPresenter _presenter = null!;
    [Inject] ExclusivePanelManager _fullScreenPanels = null!;
    [Inject] NavigationManager _navigationManager = null!;
    [Inject] LoadingScreensDebugScene _scene = null!;

    public override Task Load()
    {
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<LoadingScreensDebugPanel>(_presenter));
        DisposeOnUnload(_navigationManager.Register(ApplicationFeatures.LOADING_SCREENS_DEBUG, _scene));
        return Task.CompletedTask;
    }
}
