using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>Leads the player through lessons, one at a time. Whatever happens, he is never left in the dark: a lesson that can't go on ends.</summary>
public sealed class LessonRunner(Func<IOnboarding, IEnumerable<LessonStep>, LessonRun> create) : IDisposable
{
    LessonRun? _run;

    public bool IsLeading => _run is { Ended: false };

    /// <returns>Ends it early, as when the player leaves the screen.</returns>
    public IDisposable Begin(IOnboarding lesson, IEnumerable<LessonStep> steps)
    {
        _run?.Dispose();
        var run = _run = create(lesson, steps);
        run.Begin().Forget();
        return run;
    }

    /// <summary>The program ends.</summary>
    public void Dispose() => _run?.Dispose();
}
