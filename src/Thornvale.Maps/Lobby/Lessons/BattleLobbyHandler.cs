using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Maps.Regions;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Leads into the campaign, where the first battles are.</summary>
public sealed class BattleLobbyHandler(LobbyHexMap lobbyHexMap, LobbyLocks locks, LessonRunner runner) : LessonHandler<LobbyScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, LobbyScene screen)
    {
        using var quiet = locks.Lock();
        yield return new("LobbyMessage")
        {
            Words = lesson.Name == "battle_4" ? null : new DialogPanel // by then the player knows the way
            {
                Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.lobby_to_region_2", Offset = LobbyLocks.DialogOffset,
            },
            Light = on => lobbyHexMap.SetTutorialButtons(clickable: on, highlight: on, [RegionMapModule.Campaign]),
            Until = LessonStep.PlayerLeaves,
        };
    }
}
