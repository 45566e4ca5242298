using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>For lessons that only pass by: a screen that doesn't know one sends the player on.</summary>
public sealed class PassingLessonHandler<TScreen>(OnboardingHelper onboardingHelper, LessonRunner runner) : LessonHandler<TScreen>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, TScreen screen) => onboardingHelper.SendOn(lesson);
}
