using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using HighlightType = Thornvale.Maps.Regions.RegionMapTopBar.HighlightType;

namespace Thornvale.Maps.Regions.Lessons;

/// <summary>Shows where the player chooses a difficulty that has just opened, and the world in it.</summary>
public sealed class DifficultyRegionMapHandler(RegionMapPanel mapPanel, RegionMapTopBar topBar, NewDifficulties newDifficulties, LessonRunner runner)
    : LessonHandler<RegionMap>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, RegionMap screen)
    {
        var difficulty = ((IDifficultyOnboarding)lesson).Difficulty;
        if (difficulty == Difficulty.HARD) // later the player knows the way
        {
            yield return new("DifficultyMessage")
            {
                Words = new DialogPanel { Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.difficulty_hard", Offset = 200 },
            };
        }
        yield return new("DropDownOpen") { Light = PointAt(HighlightType.DIFFICULTY_DROPDOWN), Until = next => topBar.OnDropDownOpened = next };
        yield return new("DropDownSelect")
        {
            Light = PointAt(difficulty switch
            {
                Difficulty.HARD => HighlightType.DIFFICULTY_HARD,
                Difficulty.BRUTAL => HighlightType.DIFFICULTY_BRUTAL,
                Difficulty.INFERNO => HighlightType.DIFFICULTY_INFERNO,
                _ => HighlightType.NONE,
            }),
            Until = next => topBar.OnDropDownSelect = next,
        };
        yield return new("NewDifficultyWindow") { Dark = null, Do = () => newDifficulties.Describe(difficulty) };
        yield return new("UnlockAnimation")
        {
            Dark = null, Do = () =>
            {
                mapPanel.ExplicitUnlock();
                return Task.CompletedTask;
            },
        };
    }

    Action<bool> PointAt(HighlightType highlight) => on => topBar.SetHighlightMode(on ? highlight : HighlightType.NONE);
}
