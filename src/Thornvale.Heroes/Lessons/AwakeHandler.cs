using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Heroes.Growth.Awakening;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;
using static Thornvale.Heroes.Details.HeroesDetailsPanel;
using static Thornvale.Heroes.Growth.Awakening.HeroesAwakeningPanel;

namespace Thornvale.Heroes.Lessons;

/// <summary>The first hero awakes.</summary>
public sealed class AwakeHandler(HeroSteps hero, HeroesAwakeningPanel awakening, MainLoop loop, LessonRunner runner) : LessonHandler<HeroesScene>(runner)
{
    const float Applause = 1.5f;

    protected override IEnumerable<LessonStep> Steps(IOnboarding onboarding, HeroesScene scene)
    {
        foreach (var step in hero.Find(scene, ((HeroAwakeLesson)onboarding).HeroId, "tutorial.dialogues.awakening_heroes_list")) yield return step;
        yield return hero.GoOn(scene, DetailTabHighlight.BUTTON_AWAKE, Mode.AWAKENING);
        awakening.BlockInformationWindows = true;
        try
        {
            yield return Explain("AwakeDetails", "tutorial.dialogues.awakening_dust_details", HighlightType.DUST);
            yield return Explain("AwakeStats", "tutorial.dialogues.awakening_stats_increase", HighlightType.STATS);
            bool awake = false;
            while (!awake)
            {
                yield return new("AwakePerform") { Light = awakening.PointAtAwake, Until = next => awakening.OnAwakeStarted = next };
                yield return new("AwakeConfirmed")
                {
                    Dark = null,
                    Until = next =>
                    {
                        awakening.OnAwakeRefused = next;
                        awakening.OnAwakeSummary = next == null ? null : () =>
                        {
                            awake = true;
                            next();
                        };
                    },
                };
            }
            yield return new("AwakeSummaryWindow") { Dark = 0, Do = () => loop.Delay(Applause) };
            yield return Explain("", "tutorial.dialogues.awakening_done", HighlightType.NONE);
        }
        finally { awakening.BlockInformationWindows = false; }
    }

    LessonStep Explain(string name, string words, HighlightType what) => new(name)
    {
        Words = new DialogPanel { Message = words, Offset = 50 }, Light = on => awakening.SetHighlightMode(on ? what : HighlightType.NONE),
    };
}
