using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Config;

namespace Thornvale.Battles.Choice.Lobby;

/// <summary>Until the vale can be walked, the lobby leads to the choice of battles.</summary>
public sealed class LobbyFeatureEntry() : FeatureEntryBase(ApplicationFeatures.LOBBY, "Lobby");

public sealed class LobbyFeature(RootSceneHelper rootSceneHelper, LobbyPanel panel) : NavigationElementBase
{
    public override Task StartUp(object? parameters) => rootSceneHelper.SetupDefault(panel, showBack: false, BottomBar.Button.LOBBY, showTopBar: true,
        isPlusVisible: true, CurrencyType.COIN, CurrencyType.GOLD, CurrencyType.DEFAULT_ENERGY);
}

public sealed class LobbyPanel(ApplicationNavigation navigation)
{
    public Task ChooseBattle() => navigation.GoToFeature(BattleChoice.FEATURE);
}

public sealed class LobbyPanelPresenter : PanelBase<LobbyPanel>
{
    [SceneField] ActionButton _battles = null!;

    protected override void BindModel() => DisposeOnUnbind(_battles.Subscribe(Model.ChooseBattle));
}

public sealed class LobbySceneRoot : RootElementBase
{
    [SceneField] LobbyPanelPresenter _panel = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] LobbyFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<LobbyPanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.LOBBY, _feature));
        return Task.CompletedTask;
    }
}
