using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Calendars;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;
using Thornvale.Maps.Overlay;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>
/// Ends the first lessons. If the calendar has a present, everything in the lobby opens before the player's eyes, and he is sent there; otherwise he is told
/// what is still to come.
/// </summary>
public sealed class FeaturesLobbyHandler(LobbyHexMap lobbyHexMap, IconsOverlay overlay, LobbyLocks locks, OnboardingService onboardingService,
    DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics, MainLoop loop, ICalendarsService? calendarsService = null) : IOnboardingHandler<LobbyScene>
{
    const float IconsFirst = 1.2f;

    LobbyScene? _screen;

    public void Begin(IOnboarding onboarding, LobbyScene screen)
    {
        _screen = screen;
        onboardingService.FinishScheduled(onboarding);
        if (calendarsService is { HasPrizeToClaim: true }) OpenEverything();
        else TellOfOthers(onboarding).Forget();
    }

    void OpenEverything()
    {
        analytics.Send("UnlockFeaturesMessage");
        locks.Lock();
        dialogs.BeginDialog(new DialogPanel
        {
            Message = "tutorial.dialogues.tutorial_end", Offset = LobbyLocks.DialogOffset, DefaultCloseAction = () => UnlockButtons().Forget(),
        }).Forget();
    }

    async Task UnlockButtons()
    {
        analytics.Send("UnlockFeaturesAnimation");
        await dialogs.BeginClearBlocker();
        overlay.UnlockButtons().Forget();
        await loop.Delay(IconsFirst);
        lobbyHexMap.LockAuxButtons = false;
        await lobbyHexMap.UnlockTutorialButtons();
        if (_screen == null) return; // the player has gone meanwhile
        await dialogs.BeginDimmedBlocker();
        analytics.Send("GoToCalendar");
        overlay.SetHighlightButton(Button.CALENDAR);
    }

    async Task TellOfOthers(IOnboarding onboarding)
    {
        analytics.Send("OtherFeaturesMessage");
        await lobbyHexMap.StartFeaturesTutorial(clickable: false, highlight: true, [Field.OPEN_MARKET, Field.OPEN_PVP, Field.OPEN_DUNGEON]);
        if (_screen == null) return;
        await dialogs.BeginDialog(new SimpleDialogPanel
        {
            Message = "tutorial.dialogues.lobby_info_2", Offset = LobbyLocks.DialogOffset, ContinueButtonLabel = "tutorial.button.lobby_info",
            DefaultCloseAction = () =>
            {
                lobbyHexMap.DisableFeaturesTutorial();
                analytics.SendEnd();
                onboarding.Finish();
                _screen?.RefreshOnboarding();
            },
        });
    }

    public void End()
    {
        _screen = null;
        dialogs.EndDialog().Forget();
        locks.Unlock();
        overlay.SetHighlightButton(Button.NONE);
    }
}
