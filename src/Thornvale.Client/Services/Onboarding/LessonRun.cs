using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>A lesson on its way over one screen. It ends when its steps are over, when nobody could go on, or when the player leaves.</summary>
public sealed class LessonRun(
    IOnboarding lesson,
    IEnumerable<LessonStep> steps,
    DialogPanelHelper dialogs,
    ObjectHighlighter2 highlighter,
    NavigationManager navigation,
    OnboardingService onboardingService,
    OnboardingAnalyticsHelper analytics,
    MainLoop loop,
    ILog log,
    ITutorialManager? tutorialManager = null) : IDisposable
{
    /// <summary>So many seconds something may take to appear that the player is to use.</summary>
    const int Patience = 5;

    readonly IEnumerator<LessonStep> _steps = steps.GetEnumerator();
    LessonStep? _step;
    bool _ended;

    public void GoOn()
    {
        try
        {
            Leave();
            if (_steps.MoveNext()) Enter(_steps.Current);
            else
            {
                analytics.SendEnd();
                Finish();
            }
        }
        catch (Exception e)
        {
            log.Error($"The lesson {lesson.Name} failed", e);
            GiveUp("failed");
        }
    }

    void Enter(LessonStep step)
    {
        _step = step;
        if (step.Name.Length > 0) analytics.Send(step.Name);
        if (step.Words is { } words)
        {
            words.DefaultCloseAction = step.Until == null && step.Do == null ? Next : null;
            dialogs.BeginDialog(words).Forget();
        }
        else if (step.Dark is { } dark) dialogs.BeginDimmedBlocker(step.CanGoBack, dark).Forget();
        else dialogs.EndDialog().Forget();
        step.Light?.Invoke(true);
        if (step.Do != null) Do(step.Do, Next).Forget();
        else if (step.Until != null)
        {
            step.Until(Next);
            Watch(step).Forget();
        }

        void Next()
        {
            if (_step == step) GoOn();
        }
    }

    void Leave()
    {
        var step = _step;
        _step = null;
        step?.Until?.Invoke(null);
        step?.Light?.Invoke(false);
    }

    static async Task Do(Func<Task> work, Action next)
    {
        try { await work(); }
        finally { next(); }
    }

    /// <summary>Who can click nothing could never go on, not even after the next start.</summary>
    async Task Watch(LessonStep step)
    {
        for (var dark = 0; dark < Patience; dark++)
        {
            await loop.Delay(1, unscaled: true);
            if (_step != step) return;
            if (highlighter.OffersInput || navigation.InTransition) dark = -1;
        }
        GiveUp($"nothing to click in {step.Name}");
    }

    void GiveUp(string reason)
    {
        if (_ended) return;
        log.Warn($"The lesson {lesson.Name} ends early: {reason}");
        onboardingService.SkipScheduled(lesson.Name, reason).Forget();
        Finish();
    }

    void Finish()
    {
        Dispose();
        lesson.Finish();
        tutorialManager?.UpdateActiveOnboarding();
    }

    public void Dispose()
    {
        if (_ended) return;
        _ended = true;
        Leave();
        _steps.Dispose();
        dialogs.EndDialog().Forget();
    }
}
