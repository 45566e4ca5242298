namespace Thornvale.Client.Contracts.Onboarding;

/// <summary>The lessons that lead a new player through the game.</summary>
public interface ITutorialManager : IOnboardingState
{
    /// <summary>The lesson that runs.</summary>
    IOnboarding? ActiveOnboarding { get; }

    /// <summary>A scheduled lesson has begun or ended. One that the player himself has triggered begins quietly.</summary>
    event Action? ActiveOnboardingChanged;

    /// <summary>Where the running lesson begins, or goes on after a break.</summary>
    (string Feature, object? Parameters) StartingFeature { get; }

    /// <summary>Goes on to the next lesson if the running one is over.</summary>
    void UpdateActiveOnboarding();

    /// <summary>A lesson may wait for the player to come here.</summary>
    void TriggerFeatureChange(string? feature, object? parameters);

    /// <summary>Or to click this place on a map.</summary>
    void TriggerHexClick(string mapId, string hexName);
}
