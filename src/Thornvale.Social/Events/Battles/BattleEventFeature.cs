using Thornvale.Client.Contracts.Events;

namespace Thornvale.Social.Events;

/// <summary>The way to the battles of an event. One that is over leads back.</summary>
public sealed class BattleEventFeature(BattleEventPanel panel, Gamestate gamestate, RootSceneHelper rootSceneHelper, ApplicationNavigation navigation,
    BackButtonManager back, ToastManager2 toasts, IServerClock clock) : NavigationElementBase
{
    public override Task StartUp(object? parameters)
    {
        if (parameters is not BattleEventParameters { EventId: var id, TabId: var tab } ||
            gamestate.EventsCollection.FindRunning(id, clock.CurrentServerTime) is not { } found)
        {
            LeadBack().Forget();
            return Task.CompletedTask;
        }
        panel.Setup(found, tab);
        return rootSceneHelper.SetupDefault(panel, showBack: true, BottomBar.Button.NONE, showTopBar: false, isPlusVisible: true, panel.Currencies);
    }

    public override Task Restart(object? parameters) => StartUp(parameters);

    /// <summary>The player reads why where he arrives: what is said before goes with the old screen.</summary>
    async Task LeadBack()
    {
        await navigation.MoveTo(ApplicationFeatures.EVENTS);
        back.ResetCurrentFeature(); // the page of this one is gone, too
        toasts.Show(new Toast { Description = "battle_events.over.toast" });
    }
}
