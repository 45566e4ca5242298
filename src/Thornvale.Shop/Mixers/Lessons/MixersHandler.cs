using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Shop.Lessons;

/// <summary>What dust becomes in the kettle.</summary>
public sealed class MixersHandler(LessonRunner runner) : LessonHandler<MixersFeature>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, MixersFeature screen) => ((AwakeResourcesLesson)lesson).RainbowMixer
        ? Say("Converter", "tutorial.dialogues.awakening_converter")
        : Say("Mixer", "tutorial.dialogues.awakening_mixer");

    static LessonStep[] Say(string name, string words) =>
    [
        new($"Begin{name}") { Words = new DialogPanel { Message = words, Offset = 200 } },
        new($"End{name}") { Dark = null, Do = () => Task.CompletedTask },
    ];
}
