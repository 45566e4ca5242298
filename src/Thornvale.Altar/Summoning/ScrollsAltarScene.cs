using Thornvale.Altar.Summoning.Main;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Altar.Summoning;

/// <summary>The scene of the altar. Each <see cref="AltarPart"/> tells it who draws what.</summary>
public sealed class ScrollsAltarScene : RootElementBase
{
    [SceneField] AltarMainPanelPresenter _mainPanel = null!;
    /// <summary>Inactive, so that windows awake when they are first opened.</summary>
    [SceneField] SceneObject _shelf = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject("BottomBar")] ExclusivePanelManager _bottomBars = null!;
    [Inject] ExclusivePanelManager _fullScreen = null!;
    [Inject] WindowStack _windows = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] Templates _templates = null!;
    [Inject] AltarFeature _feature = null!;

    /// <summary>Screens between the bars, the bars below them, screens without bars, and the tabs of the list.</summary>
    public PresenterMap Panels => _panels.PresenterMap;
    public PresenterMap BottomBars => _bottomBars.PresenterMap;
    public PresenterMap FullScreen => _fullScreen.PresenterMap;
    public PresenterMap Tabs => _mainPanel.Tabs;

    public override Task Load()
    {
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.SCROLLS_ALTAR, _feature));
        DisposeOnUnload(Panels.Register<AltarMainPanel>(_mainPanel));
        foreach (var type in typeof(ScrollsAltarScene).Assembly.GetTypes().Where(type => !type.IsAbstract))
        {
            if (type.IsSubclassOf(typeof(AltarPart)))
                foreach (var registration in _templates.Get(type.Name).Instantiate<AltarPart>(Object).Register(this)) DisposeOnUnload(registration);
            else if (type.IsAssignableTo(typeof(ISharedWindow)))
                DisposeOnUnload(_templates.Get(type.Name).Instantiate<ISharedWindow>(_shelf).Register(_windows.PresenterMap));
        }
        return Task.CompletedTask;
    }
}
