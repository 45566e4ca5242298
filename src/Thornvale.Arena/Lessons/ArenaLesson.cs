using System.Globalization;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Arena.Lessons;

/// <summary>A part of the arena explains itself on the first visit. Whoever leaves before the end hears the rest the next time. One speaks at a time.</summary>
public sealed class ArenaLesson(OnboardingService onboarding, Gamestate gamestate, LessonRunner runner, AnalyticsManager analytics)
{
    bool _speaks;

    /// <param name="content">Under which the server remembers the last step that was shown.</param>
    /// <param name="steps">By their numbers, the last of which is <see cref="OnBoardProgress.COMPLETE"/> and has no step.</param>
    /// <returns>Ends a lesson that runs, and does nothing to others.</returns>
    public IDisposable Begin<TState>(ContentType content, IEnumerable<(TState State, LessonStep Step)> steps) where TState : struct, Enum =>
        _speaks || gamestate.OnBoardProgress.IsCompleted(content) ? new GenericDisposable(null) : runner.Begin(new Subject(content), Go(content, steps));

    IEnumerable<LessonStep> Go<TState>(ContentType content, IEnumerable<(TState State, LessonStep Step)> steps) where TState : struct, Enum
    {
        var shown = gamestate.OnBoardProgress.GetProgress(content);
        _speaks = true;
        try
        {
            foreach (var (state, step) in steps)
            {
                var number = Convert.ToInt32(state, CultureInfo.InvariantCulture);
                if (number <= shown) continue;
                GoOn(number);
                yield return step;
            }
            GoOn(OnBoardProgress.COMPLETE);
        }
        finally { _speaks = false; }

        void GoOn(int next)
        {
            if (shown > 0) analytics.Send(analytics.PvpEvents.TutorialClick(State(shown)));
            analytics.Send(analytics.PvpEvents.TutorialView(State(next)));
            onboarding.ContentTutorialShown(content, next).Forget();
            shown = next;
        }

        static TState State(int number) => (TState)Enum.ToObject(typeof(TState), number);
    }

    sealed record Subject(ContentType Content) : IOnboarding
    {
        public string Name => Content.ToString();
        public DefaultAction DefaultAction => DefaultAction.GO_BACK;
        public void Finish() { }
    }
}
