namespace Thornvale.Client.Contracts.Onboarding;

/// <summary>The lessons that lead a new player through the game.</summary>
public interface ITutorialManager : IOnboardingState
{
    /// <summary>Where the running lesson begins, or goes on after a break.</summary>
    (string Feature, object? Parameters) StartingFeature { get; }

    /// <summary>A lesson may wait for the player to come here.</summary>
    void TriggerFeatureChange(string? feature, object? parameters);
}
