using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>Leads lessons on one screen: it speaks, points at things, and hears what the player does.</summary>
public interface IOnboardingHandler<in TScreen>
{
    void Begin(IOnboarding onboarding, TScreen screen);
    void End();
}

/// <summary>Keeps the handler of a screen in step with the lesson that runs. The old one always ends before the next begins.</summary>
/// <param name="choose">The handler for a lesson; none if the screen leaves it alone.</param>
public sealed class OnboardingHandlers<TScreen, THandler>(ITutorialManager? tutorialManager, TScreen screen, Func<IOnboarding, THandler?> choose)
    where THandler : class, IOnboardingHandler<TScreen>
{
    public THandler? Current { get; private set; }

    /// <summary>The same handler isn't begun again.</summary>
    public void Update()
    {
        var onboarding = tutorialManager?.ActiveOnboarding;
        var next = onboarding == null ? null : choose(onboarding);
        if (next == Current) return;
        End();
        Current = next;
        next?.Begin(onboarding!, screen);
    }

    /// <summary>A lesson is over, and the next one may begin here.</summary>
    public void Continue()
    {
        tutorialManager?.UpdateActiveOnboarding();
        Update();
    }

    public void End()
    {
        Current?.End();
        Current = null;
    }
}
