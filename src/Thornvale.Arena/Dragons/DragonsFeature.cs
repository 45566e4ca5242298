using Thornvale.Arena.Dragons.Lessons;
using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Resources;

namespace Thornvale.Arena.Dragons;

/// <summary>The way to the dragons, and to the tavern that feeds them.</summary>
public sealed class DragonsFeature(DragonsMainPanel mainPanel, Func<int, DragonDetailsPanel> detailsPanels,
    Func<InactiveTavernMissionData, TavernSelectTeamPanel> teamPanels, DragonsService dragons, RootSceneHelper rootSceneHelper, BackButtonManager back,
    ConditionalPanelManager overlays, DragonResourcesTopBar resources, AssetBundleManager bundles, DragonsHandlers lessons, ITutorialManager tutorials)
    : NavigationElementBase
{
    const string Art = "local_dragons";

    /// <summary>A lesson waits for the player to look at one of his dragons.</summary>
    public Action<DragonDetailsPanel>? DragonDetailsOpened { get; set; }
    /// <summary>Or to choose who goes on a mission.</summary>
    public Action<TavernSelectTeamPanel>? SelectTeamPanelOpened { get; set; }

    public DragonsMainPanel MainPanel => mainPanel;

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        mainPanel.TavernTab.MissionsList.OnMissionToStartSelected += ChooseTeam;
        await Restart(StartOfLesson ?? parameters);
        lessons.Begin(this);
        back.ActiveFeatureChanged += CheckLessons;
    }

    /// <summary>Whatever the player came for, a lesson has its own tab.</summary>
    DragonsFeatureParameters? StartOfLesson =>
        tutorials is { IsActive: true, StartingFeature: (ApplicationFeatures.DRAGONS, DragonsFeatureParameters start) } ? start : null;

    /// <summary>One may wait on the tab that the player has opened.</summary>
    void CheckLessons(string? feature, object? parameters) => lessons.Update();

    public override Task Restart(object? parameters)
    {
        if (parameters is TavernSelectTeamPanel choice) return ChooseTeam(choice);
        var wanted = parameters as DragonsFeatureParameters ?? new();
        return wanted.OpenDragonDetailsWithId > 0 ? OpenDragonDetails(wanted.OpenDragonDetailsWithId) : OpenTab(wanted.OpenTab);
    }

    public override Task TearDown()
    {
        back.ActiveFeatureChanged -= CheckLessons;
        lessons.End();
        mainPanel.TavernTab.MissionsList.OnMissionToStartSelected -= ChooseTeam;
        bundles.ReleaseBundle(Art, this);
        return overlays.HideOverlay(resources);
    }

    public Task OpenTab(DragonsFeatureParameters.Tab tab)
    {
        mainPanel.SelectTab(tab);
        return Task.WhenAll(overlays.ShowOverlay(resources),
            rootSceneHelper.SetupDefault(mainPanel, showBack: true, BottomBar.Button.DRAGONS_TAVERN, showTopBar: false, isPlusVisible: true));
    }

    /// <summary>Of a dragon that the player does not have there is nothing to see. His page counts what he eats, and not all food together.</summary>
    public Task OpenDragonDetails(int dragonId)
    {
        if (dragons.GetOwnedDragon(dragonId).Invalid) return OpenTab(DragonsFeatureParameters.Tab.DRAGONS);
        var panel = detailsPanels(dragonId);
        DragonDetailsOpened?.Invoke(panel);
        return Task.WhenAll(overlays.HideOverlay(resources),
            rootSceneHelper.SetupDefault(panel, panel.ActionBottomBar, showTopBar: false, isPlusVisible: true, CurrencyType.COIN, CurrencyType.GOLD));
    }

    void ChooseTeam(InactiveTavernMissionData mission) => GoOn(new() { OpenTab = DragonsFeatureParameters.Tab.TAVERN }, teamPanels(mission));

    Task ChooseTeam(TavernSelectTeamPanel choice)
    {
        SelectTeamPanelOpened?.Invoke(choice);
        return Task.WhenAll(overlays.ShowOverlay(resources),
            rootSceneHelper.SetupDefault(choice, choice.BottomBar, showTopBar: false, isPlusVisible: true));
    }

    /// <summary>The player goes on inside. From elsewhere he comes back there, and finds a choice as he has left it.</summary>
    /// <param name="here">Where going back leads, whatever he came for: a lesson may have led him there.</param>
    public void GoOn(DragonsFeatureParameters here, object there)
    {
        back.SetActiveFeature(ApplicationFeatures.DRAGONS, here);
        back.GoOn(there, Restart).Forget();
    }
}
