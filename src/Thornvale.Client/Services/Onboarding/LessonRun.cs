using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Framework;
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
    WindowStack windows,
    OnboardingService onboardingService,
    OnboardingAnalyticsHelper analytics,
    MainLoop loop,
    ILog log,
    ITutorialManager tutorialManager) : IDisposable
{
    /// <summary>So many seconds something may take to appear that the player is to use.</summary>
    const float Patience = 5, Glance = .1f;

    readonly IEnumerator<LessonStep> _steps = steps.GetEnumerator();
    LessonStep? _step;

    public bool Ended { get; private set; }

    /// <summary>What lies in a window comes first: the lesson would cover it, or be led behind it.</summary>
    public async Task Begin()
    {
        await loop.Until(() => Ended || windows.TopModel == null);
        if (!Ended) GoOn();
    }

    void GoOn()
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
        if (step.Words != null) step.Words.DefaultCloseAction = step.Until == null && step.Do == null ? Next : null;
        Show(step);
        if (step.Do != null) Do(step.Do, Next).Forget();
        else
        {
            step.Until?.Invoke(Next);
            if (step.Words != null || step.Dark != null) Watch(step).Forget();
        }

        void Next()
        {
            if (_step == step) GoOn();
        }
    }

    void Show(LessonStep step)
    {
        if (step.Words != null) dialogs.BeginDialog(step.Words, goBackEnabled: step.CanGoBack).Forget();
        else if (step.Dark is { } dark) dialogs.BeginDimmedBlocker(step.CanGoBack, dark).Forget();
        else dialogs.EndDialog().Forget();
        step.Light?.Invoke(true);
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
        var window = windows.TopModel;
        for (var dark = 0f; dark < Patience; dark += Glance)
        {
            await loop.Delay(Glance, unscaled: true);
            if (_step != step) return;
            if (windows.TopModel is { } other && other != window)
            {
                await StepAside(step, window);
                if (_step != step) return;
            }
            if (highlighter.OffersInput || navigation.InTransition || step.Until == null) dark = 0;
        }
        GiveUp($"nothing to click in {step.Name}");
    }

    /// <summary>Something has gone wrong, or has to be asked: the window that says so must not lie in the dark.</summary>
    async Task StepAside(LessonStep step, object? window)
    {
        step.Light?.Invoke(false);
        dialogs.EndDialog().Forget();
        await loop.Until(() => _step != step || windows.TopModel == null || windows.TopModel == window);
        if (_step == step) Show(step);
    }

    void GiveUp(string reason)
    {
        if (Ended) return;
        log.Warn($"The lesson {lesson.Name} ends early: {reason}");
        onboardingService.SkipScheduled(lesson.Name, reason).Forget();
        Finish();
    }

    void Finish()
    {
        Dispose();
        lesson.Finish();
        tutorialManager.UpdateActiveOnboarding();
    }

    public void Dispose()
    {
        if (Ended) return;
        Ended = true;
        if (_step is { EndsLesson: true }) lesson.Finish();
        Leave();
        _steps.Dispose();
        dialogs.EndDialog().Forget();
    }
}
