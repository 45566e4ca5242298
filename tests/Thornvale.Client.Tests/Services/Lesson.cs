using Thornvale.Client.Contracts.Onboarding;

namespace Thornvale.Client.Tests.Services;

/// <summary>Runs when a test wants it.</summary>
sealed class Lesson : IOnboardingState
{
    public bool IsActive { get; set; }
}
