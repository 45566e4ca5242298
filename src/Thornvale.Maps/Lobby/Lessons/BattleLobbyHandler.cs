using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Ui.Panels;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;

namespace Thornvale.Maps.Lobby.Lessons;

/// <summary>Leads into the campaign, where the first battles are.</summary>
public sealed class BattleLobbyHandler(LobbyHexMap lobbyHexMap, LobbyLocks locks, DialogPanelHelper dialogs, OnboardingAnalyticsHelper analytics)
    : IOnboardingHandler<LobbyScene>
{
    public void Begin(IOnboarding onboarding, LobbyScene screen)
    {
        analytics.Send("LobbyMessage");
        locks.Lock();
        lobbyHexMap.SetTutorialButtons(clickable: true, highlight: true, [Field.OPEN_CAMPAIGN]);
        dialogs.BeginDialog(new DialogPanel
        {
            Narrator = DialogPanel.NarratorType.SELECTED_HERO, Message = "tutorial.dialogues.lobby_to_region_2", Offset = LobbyLocks.DialogOffset,
        }).Forget();
    }

    public void End()
    {
        dialogs.EndDialog().Forget();
        locks.Unlock();
    }
}
