using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Configuration;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>
/// Knows which lesson runs: the first one of those that the server has scheduled, and after them one that the player himself has come upon. A lesson that can't be
/// given or led is passed over, for while one runs the player can do nothing else.
/// </summary>
public sealed class TutorialManager2(LessonTable lessons, OnboardingService onboardingService, Gamestate gamestate, GlobalConfigService configuration,
    ApplicationFeaturesMap features, SignalBus signals, AnalyticsManager analytics, ILog log) : ITutorialManager, IInitialize, IDisposable
{
    readonly List<IDisposable> _subscriptions = [];
    Lesson? _running;
    /// <summary>The server has had lessons for this player.</summary>
    bool _isNew;
    /// <summary>Nobody hears the same twice on one visit.</summary>
    (string? Feature, Lesson? Lesson) _heard;

    public IOnboarding? ActiveOnboarding => _running;
    public bool IsActive => _running != null;
    public (string Feature, object? Parameters) StartingFeature => _running!.Start;
    public event Action? ActiveOnboardingChanged;

    public void Initialize()
    {
        _subscriptions.Add(signals.Subscribe<OnGamestateChangedSignal>(UpdateActiveOnboarding));
        _subscriptions.Add(signals.Subscribe<OnAccountChangedSignal>(() =>
        {
            _isNew = false;
            Run(null);
        }));
    }

    public void Dispose()
    {
        foreach (var subscription in _subscriptions) subscription.Dispose();
    }

    public void UpdateActiveOnboarding()
    {
        if (!configuration.IsConfigReady) return;
        var next = gamestate.ScheduledOnboarding.FirstOrDefault();
        if (_isNew && next == null) analytics.Send(analytics.GamePreparationEvents.TutorialCompleted());
        _isNew = next != null;
        if (_running is { Finished: false } && (!_running.Yields || _running.Name == next)) return;
        if (_running != null && _running.Name == next) Skip(next, "The server still waits for it");
        Run(next == null || onboardingService.IsSkipped(next) ? null : Begin(next));
    }

    public void TriggerFeatureChange(string? feature, object? parameters)
    {
        if (feature != _heard.Feature)
        {
            var last = _heard.Feature;
            _heard = (feature, null);
            if (_running is { LastFeature: { } end } && end == last) _running.Finish();
            UpdateActiveOnboarding();
        }
        Trigger(lesson => lesson != _heard.Lesson && lesson.IsDue?.Invoke(feature, parameters) == true);
    }

    public void TriggerHexClick(string mapId, string hexName) => Trigger(lesson => lesson.IsDueAt(mapId, hexName));

    /// <summary>Begins quietly: the feature that opens finds it.</summary>
    void Trigger(Predicate<Lesson> isDue)
    {
        if (!configuration.IsConfigReady || _running != null || gamestate.ScheduledOnboarding.Length > 0) return;
        if (lessons.All.Find(isDue) is not { } lesson || lesson.Begin() != null) return;
        _running = _heard.Lesson = lesson;
    }

    Lesson? Begin(string name)
    {
        var lesson = lessons.All.Find(lesson => lesson.Name == name);
        if (lesson == null) log.Error($"Unknown onboarding: {name}");
        var hindrance = lesson == null ? "Unknown" : !features.FeaturesMap.ContainsKey(lesson.Start.Feature) ? "It takes place nowhere" : lesson.Begin();
        if (hindrance == null) return lesson;
        Skip(name, hindrance);
        return null;
    }

    void Skip(string name, string reason) => onboardingService.SkipScheduled(name, reason).Forget();

    void Run(Lesson? lesson)
    {
        if (_running == lesson) return;
        _running = lesson;
        ActiveOnboardingChanged?.Invoke();
    }
}
