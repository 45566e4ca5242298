using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Shows how far the vale reaches.</summary>
public sealed class WideLobbyHandler(LobbyHexMap lobbyHexMap, LobbyLocks locks, OnboardingService onboardingService, LessonRunner runner)
    : LessonHandler<LobbyScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, LobbyScene screen)
    {
        onboardingService.FinishScheduled(lesson).Forget();
        if (lobbyHexMap.IsWhollyInSight) yield break;
        using var quiet = locks.Lock(closeTiles: false); // they have just opened
        yield return new("LobbyWide")
        {
            Words = new DialogPanel
            {
                Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.swipable_lobby",
                Offset = LobbyLocks.DialogOffset, BackgroundDim = 0,
            },
        };
        yield return new() { Dark = 0, Do = lobbyHexMap.StartWideLobbyTutorialAnimation };
    }
}
