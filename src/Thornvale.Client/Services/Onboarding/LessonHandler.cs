using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>Leads lessons over one screen by a table of steps.</summary>
public abstract class LessonHandler<TScreen>(LessonRunner runner) : IOnboardingHandler<TScreen>
{
    IDisposable? _run;

    /// <summary>
    /// Each step is asked for when the one before is over, so that it can look at what is there then. What a <c>using</c> or <c>finally</c> puts back is put back
    /// however the lesson ends.
    /// </summary>
    protected abstract IEnumerable<LessonStep> Steps(IOnboarding lesson, TScreen screen);

    public void Begin(IOnboarding onboarding, TScreen screen) => _run = runner.Begin(onboarding, Steps(onboarding, screen));

    public void End()
    {
        _run?.Dispose();
        _run = null;
    }
}
