using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Shows how far the vale reaches.</summary>
public sealed class WideLobbyHandler(LobbyHexMap lobbyHexMap, LobbyLocks locks, OnboardingService onboardingService, DialogPanelHelper dialogs,
    OnboardingAnalyticsHelper analytics) : IOnboardingHandler<LobbyScene>
{
    LobbyScene? _screen;

    public void Begin(IOnboarding onboarding, LobbyScene screen)
    {
        _screen = screen;
        analytics.Send("LobbyWide");
        onboardingService.FinishScheduled(onboarding);
        locks.Lock();
        dialogs.BeginDialog(new DialogPanel
        {
            Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.swipable_lobby", Offset = LobbyLocks.DialogOffset,
            DefaultCloseAction = () => StartWideLobbyAnimation(onboarding).Forget(),
        }).Forget();
    }

    async Task StartWideLobbyAnimation(IOnboarding onboarding)
    {
        onboarding.Finish();
        dialogs.BeginDimmedBlocker().Forget();
        await lobbyHexMap.StartWideLobbyTutorialAnimation();
        _screen?.RefreshOnboarding();
    }

    public void End()
    {
        _screen = null;
        dialogs.EndDialog().Forget();
        locks.Unlock();
    }
}
