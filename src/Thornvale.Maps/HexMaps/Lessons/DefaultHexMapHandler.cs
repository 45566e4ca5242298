using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.HexMaps.Lessons;

/// <summary>A lesson that only passes by: it may have a word to say, and sends the player on.</summary>
public sealed class DefaultHexMapHandler(OnboardingHelper onboardingHelper, LessonRunner runner) : HexMapHandler(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, HexScene screen)
    {
        screen.Map.HighlightNone(activeOnboarding: true);
        try
        {
            foreach (var step in onboardingHelper.SendOn(lesson, lesson.HexMapMessage)) yield return step;
        }
        finally { screen.Map.HighlightNone(activeOnboarding: false); }
    }
}
