using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Shows how far the vale reaches, and sends the player to the altar, where the rest of his team waits.</summary>
public sealed class WideLobbyHandler(LobbyHexMap lobbyHexMap, LobbyLocks locks, BottomBar bottomBar, OnboardingService onboardingService, LessonRunner runner)
    : LessonHandler<LobbyScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, LobbyScene screen)
    {
        onboardingService.FinishScheduled(lesson);
        using var quiet = locks.Lock(closeTiles: false); // they have just opened
        yield return new("LobbyWide")
        {
            Words = new DialogPanel { Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.swipable_lobby", Offset = LobbyLocks.DialogOffset, BackgroundDim = 0 },
        };
        yield return new() { Dark = 0, Do = lobbyHexMap.StartWideLobbyTutorialAnimation };
        yield return new("FillTeam")
        {
            Words = new DialogPanel { Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.fill_team", Offset = LobbyLocks.DialogOffset },
            Light = on => bottomBar.SetTutorialMode(on, on ? [BottomBar.Button.ALTAR, BottomBar.Button.ALTAR_BOOST] : []),
            EndsLesson = true,
            Until = LessonStep.PlayerLeaves,
        };
    }
}
