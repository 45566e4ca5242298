using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Maps.Overlay;
using Thornvale.Maps.Regions;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>
/// Ends the first lessons: everything in the lobby opens before the player's eyes. If the calendar has a present, he is sent there; otherwise he is told what is
/// still to come.
/// </summary>
public sealed class FeaturesLobbyHandler(LobbyHexMap lobbyHexMap, IconsOverlay overlay, LobbyLocks locks, OnboardingService onboardingService, MainLoop loop,
    LessonRunner runner, CalendarsService calendarsService, ClaimRewardHelper rewards) : LessonHandler<LobbyScene>(runner)
{
    const float IconsFirst = 1.2f;

    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, LobbyScene screen)
    {
        var hasPresent = calendarsService.HasPrizeToClaim();
        var gifts = onboardingService.FinishScheduled(lesson);
        using (locks.Lock())
        {
            yield return new("UnlockFeaturesMessage") { Words = new DialogPanel { Message = "tutorial.dialogues.tutorial_end", Offset = LobbyLocks.DialogOffset } };
            yield return new("UnlockFeaturesAnimation") { Dark = 0, Do = UnlockButtons };
            if (hasPresent)
                yield return new("GoToCalendar")
                {
                    Light = on => overlay.SetHighlightButton(on ? Button.CALENDAR : Button.NONE), Until = LessonStep.PlayerLeaves,
                };
        }
        foreach (var step in TellOfOthers()) yield return step;
        yield return new() { Dark = null, Do = async () => rewards.ShowClaimRewards(await gifts, lesson.Name) };
    }

    async Task UnlockButtons()
    {
        overlay.UnlockButtons().Forget();
        await loop.Delay(IconsFirst);
        lobbyHexMap.LockAuxButtons = false;
        await lobbyHexMap.UnlockTutorialButtons();
    }

    IEnumerable<LessonStep> TellOfOthers()
    {
        try
        {
            yield return new("OtherFeaturesMessage")
            {
                Dark = null,
                Do = () => lobbyHexMap.StartFeaturesTutorial(clickable: false, highlight: true, [Destinations.Market, Destinations.Pvp, RegionMapModule.Dungeons]),
            };
            yield return new()
            {
                Words = new() { Message = "tutorial.dialogues.lobby_info_2", Offset = LobbyLocks.DialogOffset, ContinueButtonLabel = "tutorial.button.lobby_info" },
            };
            lobbyHexMap.DisableFeaturesTutorial();
        }
        finally { lobbyHexMap.DisableTutorial(); }
    }
}
