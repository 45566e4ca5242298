using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Social.Calendars.Lessons;

/// <summary>All lessons that lead here do so for the same reason.</summary>
public sealed class CalendarsHandlers(CalendarsHandler gifts, ITutorialManager tutorialManager)
    : OnboardingHandlers<CalendarsPanel, CalendarsHandler>(tutorialManager)
{
    protected override CalendarsHandler Choose(IOnboarding onboarding) => gifts;
}
