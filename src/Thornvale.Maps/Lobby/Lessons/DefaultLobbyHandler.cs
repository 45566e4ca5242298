using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>A lesson that only passes by is sent on.</summary>
public sealed class DefaultLobbyHandler(OnboardingHelper onboardingHelper, LobbyLocks locks) : IOnboardingHandler<LobbyScene>
{
    public void Begin(IOnboarding onboarding, LobbyScene screen)
    {
        onboardingHelper.HandleUnknownOnboarding(onboarding);
        locks.LockOverlay(true);
    }

    public void End()
    {
        onboardingHelper.CleanUpUnknownOnboarding();
        locks.LockOverlay(false);
    }
}
