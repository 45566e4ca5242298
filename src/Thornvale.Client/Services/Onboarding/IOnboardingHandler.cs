using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>Leads lessons on one screen: it speaks, points at things, and hears what the player does.</summary>
public interface IOnboardingHandler<in TScreen>
{
    void Begin(IOnboarding onboarding, TScreen screen);
    void End();
}

/// <summary>Keeps the handler of a screen in step with the lesson that runs. The old one always ends before the next begins.</summary>
public abstract class OnboardingHandlers<TScreen, THandler>(ITutorialManager tutorialManager)
    where TScreen : class where THandler : class, IOnboardingHandler<TScreen>
{
    TScreen? _screen;

    /// <summary>Another handler leads now, or none.</summary>
    public event Action? Changed;

    protected ITutorialManager TutorialManager => tutorialManager;
    public THandler? Current { get; private set; }

    /// <returns>Nothing if the screen leaves the lesson alone.</returns>
    protected abstract THandler? Choose(IOnboarding onboarding);

    /// <summary>The screen is there, perhaps not for the first time.</summary>
    public void Begin(TScreen screen)
    {
        if (_screen == null) tutorialManager.ActiveOnboardingChanged += Update;
        _screen = screen;
        Update();
    }

    /// <summary>Another lesson may have begun. The same handler isn't begun again.</summary>
    public void Update()
    {
        var onboarding = tutorialManager.ActiveOnboarding;
        var next = onboarding == null ? null : Choose(onboarding);
        if (next == Current || _screen == null) return;
        Current?.End();
        Current = next;
        next?.Begin(onboarding!, _screen);
        Changed?.Invoke();
    }

    /// <summary>The player leaves the screen.</summary>
    public void End()
    {
        tutorialManager.ActiveOnboardingChanged -= Update;
        _screen = null;
        Current?.End();
        Current = null;
        tutorialManager.UpdateActiveOnboarding(); // it may have ended the lesson
    }
}
