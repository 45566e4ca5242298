namespace Thornvale.Client.Contracts.Onboarding;

public interface IOnboardingState
{
    /// <summary>A tutorial runs.</summary>
    bool IsActive { get; }
}
