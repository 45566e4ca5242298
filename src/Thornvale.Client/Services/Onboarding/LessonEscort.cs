using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>
/// Goes with the player wherever he is during a lesson. Features ask for lessons that wait there; and on a screen that knows nothing of the running one he is led on
/// to where it takes place. One that he has come upon by himself ends instead.
/// </summary>
public sealed class LessonEscort(ITutorialManager tutorialManager, LessonRunner runner, OnboardingHelper onboardingHelper, NavigationManager navigation,
    BackButtonManager backButtons, Gamestate gamestate, MainLoop loop) : IInitialize, IDisposable
{
    bool _ended;

    public void Initialize()
    {
        backButtons.ActiveFeatureChanged += (feature, parameters) =>
        {
            tutorialManager.TriggerFeatureChange(feature, parameters);
            Lead().Forget();
        };
        tutorialManager.ActiveOnboardingChanged += () => Lead().Forget();
    }

    /// <summary>The program ends.</summary>
    public void Dispose() => _ended = true;

    async Task Lead()
    {
        await loop.NextFrame(); // the screen itself comes first
        if (_ended || runner.IsLeading || navigation.InTransition) return;
        if (tutorialManager.ActiveOnboarding is not { } lesson || lesson.LastFeature == navigation.CurrentElementName) return;
        if (!FeatureRules.LeavesLessonsToOthers(navigation.CurrentElement, navigation.CurrentElementName)) return;
        if (gamestate.ScheduledOnboarding.Length > 0) runner.Begin(lesson, onboardingHelper.SendOn(lesson));
        else
        {
            lesson.Finish();
            tutorialManager.UpdateActiveOnboarding();
        }
    }
}
