using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Heroes.Lessons;

/// <summary>A word about what the next star takes.</summary>
public sealed class AscensionHandler(LessonRunner runner) : LessonHandler<HeroesScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, HeroesScene scene) =>
        [new("Begin") { Words = new DialogPanel { Position = SimpleDialogPanel.PositionType.MIDDLE, Message = "tutorial.dialogues.first_ascension" } }];
}
