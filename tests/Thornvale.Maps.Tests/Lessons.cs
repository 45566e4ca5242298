using Autofac;
using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Maps.Tests;

/// <summary>Runs the lessons that a test wants.</summary>
sealed class Lessons : ITutorialManager, IFeatureModule
{
    /// <summary>Begins as soon as the player comes to this feature or clicks this place on a map.</summary>
    public (string Place, Lesson Lesson)? Waiting { get; set; }

    public IOnboarding? ActiveOnboarding { get; private set; }
    public event Action? ActiveOnboardingChanged;
    public bool IsActive => ActiveOnboarding != null;
    public (string Feature, object? Parameters) StartingFeature => ("Lobby", null);

    public void Install(ContainerBuilder services) => services.RegisterInstance(this).AsSelf().AsImplementedInterfaces();

    public Lesson Begin(Lesson lesson)
    {
        ActiveOnboarding = lesson;
        ActiveOnboardingChanged?.Invoke();
        return lesson;
    }

    public void UpdateActiveOnboarding()
    {
        if (ActiveOnboarding is Lesson { Finished: true }) ActiveOnboarding = null;
        ActiveOnboardingChanged?.Invoke();
    }

    public void TriggerFeatureChange(string? feature, object? parameters) => Trigger(feature);
    public void TriggerHexClick(string mapId, string hexName) => Trigger(hexName);

    void Trigger(string? place)
    {
        if (Waiting is not var (where, lesson) || where != place) return;
        (ActiveOnboarding, Waiting) = (lesson, null);
    }
}

class Lesson(string name) : IOnboarding
{
    public string Name => name;
    public DefaultAction DefaultAction { get; init; } = DefaultAction.LOBBY;
    public bool Finished { get; private set; }
    public void Finish() => Finished = true;
}

sealed class DifficultyLesson : Lesson, IDifficultyOnboarding
{
    public DifficultyLesson() : base("difficulty") { }
    public Difficulty Difficulty { get; init; }
}

sealed class SpeakingLesson(string name, string message) : Lesson(name), IOnboarding
{
    public DialogPanel HexMapMessage => new() { Message = message };
}
