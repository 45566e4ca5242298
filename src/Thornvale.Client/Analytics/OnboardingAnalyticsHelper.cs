using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Client.Analytics;

/// <summary>Reports each step of the lesson that runs.</summary>
public sealed class OnboardingAnalyticsHelper(Gamestate gamestate, AnalyticsManager analyticsManager, ITutorialManager tutorialManager)
{
    const string Undefined = "undefined";

    public void SendEnd() => Send("End");

    public void Send(string step)
    {
        var hero = gamestate.GameProperties.SelectedFirstHero;
        analyticsManager.Send(analyticsManager.GamePreparationEvents.OnboardingEvent(
            tutorialManager.ActiveOnboarding?.AnalyticName ?? Undefined, step, string.IsNullOrEmpty(hero) ? Undefined : hero));
    }
}
