using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>A lesson that only passes by is sent on.</summary>
public sealed class DefaultLobbyHandler(OnboardingHelper onboardingHelper, LobbyLocks locks, LessonRunner runner) : LessonHandler<LobbyScene>(runner)
{
    protected override IEnumerable<LessonStep> Steps(IOnboarding lesson, LobbyScene screen)
    {
        using var quiet = locks.LockOverlay();
        foreach (var step in onboardingHelper.SendOn(lesson)) yield return step;
    }
}
