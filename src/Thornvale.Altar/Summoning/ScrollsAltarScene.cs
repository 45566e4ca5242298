using Thornvale.Altar.Summoning.Main;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Altar.Summoning;

/// <summary>The scene of the altar. Each <see cref="AltarPart"/> tells it who draws what.</summary>
public sealed class ScrollsAltarScene : RootElementBase
{
    [SceneField] AltarMainPanelPresenter _mainPanel = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject("BottomBar")] ExclusivePanelManager _bottomBars = null!;
    [Inject] ExclusivePanelManager _fullScreen = null!;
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
        foreach (var part in typeof(ScrollsAltarScene).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(AltarPart))))
            foreach (var registration in _templates.Get(part.Name).Instantiate<AltarPart>(Object).Register(this)) DisposeOnUnload(registration);
        return Task.CompletedTask;
    }
}
