using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;
using LobbyClick = Thornvale.Client.Analytics.GamePreparationEvents.LobbyClick;

namespace Thornvale.Maps.Overlay;

/// <summary>What a click on an icon at the side leads to.</summary>
public sealed class IconsOverlayClicks(
    IconsOverlay overlay,
    Gamestate gamestate,
    ApplicationNavigation applicationNavigation,
    NavigationManager navigationManager,
    FeatureIntroductions introductions,
    ToastManager2 toastManager,
    AnalyticsManager analyticsManager)
{
    static readonly Dictionary<Button, LobbyClick> Reported = new()
    {
        [Button.CALENDAR] = LobbyClick.DailyReward,
        [Button.REFERRALS] = LobbyClick.Referral,
        [Button.PVP] = LobbyClick.Pvp,
        [Button.EVENT] = LobbyClick.Event,
        [Button.TITAN] = LobbyClick.Titan,
        [Button.INBOX] = LobbyClick.Inbox,
    };

    public Task ButtonClicked(Button button)
    {
        if (overlay.GetButtonState(button) is not { } state) return Task.CompletedTask;
        Report(button);
        return button switch
        {
            Button.DUNGEON when state.Unlocked => Do(overlay.DungeonIconAction),
            Button.DUNGEON => ShowLocked(ContentType.DUNGEONS, ContentType.DUNGEONS, FeatureAvailabilityWindowHelper.CreateDungeonLockedWindow, "whiteleaf_forest"),
            Button.PVP when !state.Unlocked =>
                ShowLocked(ContentType.PVP_INFO, ContentType.PVP_FEATURE, FeatureAvailabilityWindowHelper.CreatePvpLockedWindow, "naporia"),
            Button.TITAN when !state.Unlocked =>
                ShowLocked(ContentType.GUILD, ContentType.GUILD, FeatureAvailabilityWindowHelper.CreateGuildLockedWindow, "sands_of_audun"),
            _ when !state.Unlocked => Do(ComingSoon),
            Button.PVP => Do(() => applicationNavigation.OpenPvP()),
            Button.CALENDAR => Do(applicationNavigation.OpenCalendars),
            Button.EVENT => Do(applicationNavigation.OpenEvents),
            Button.TITAN => Introduce(ContentType.GUILDS_FEATURE, FeatureAvailabilityWindowHelper.CreateGuildUnlockedWindow,
                () => applicationNavigation.OpenGuild(Client.Contracts.Guilds.GuildsScenePanelTab.TITAN)),
            Button.REFERRALS => Introduce(ContentType.REFERRALS_FEATURE, FeatureAvailabilityWindowHelper.CreateReferralsUnlockedWindow,
                applicationNavigation.OpenReferrals),
            Button.INBOX => Introduce(ContentType.INBOX_FEATURE, FeatureAvailabilityWindowHelper.CreateInboxUnlockedWindow, applicationNavigation.OpenInbox),
            _ => Task.CompletedTask,
        };
    }

    static Task Do(Action? action)
    {
        action?.Invoke();
        return Task.CompletedTask;
    }

    /// <summary>The first visit begins with a word about the feature.</summary>
    async Task Introduce(ContentType introduction, Func<WindowStack, FeatureAvailabilityWindow> create, Action open)
    {
        if (await introductions.Introduce(introduction, create)) open();
    }

    /// <summary>Offers to go where it opens. On the region map that region is shown at once.</summary>
    async Task ShowLocked(ContentType content, ContentType reported, Func<WindowStack, FeatureAvailabilityWindow> create, string region)
    {
        if (gamestate.OnBoardProgress.IsUnlocked(content))
        {
            ComingSoon();
            return;
        }
        if (!await introductions.ShowLocked(reported, create, overlay.GetSource())) return;
        if (navigationManager.CurrentElementName == ApplicationFeatures.LOBBY) await applicationNavigation.OpenRegionMapAsync(BattleType.HEX_MAP, region);
        else overlay.LockedFeatureIconAction?.Invoke(region);
    }

    void ComingSoon() => toastManager.Show(new Toast { Description = "window.coming_soon.label" });

    void Report(Button button) => analyticsManager.Send(analyticsManager.GamePreparationEvents.LobbyClickEvent(Reported.GetValueOrDefault(button, FromMap), overlay.GetSource()));

    /// <summary>The button between the two maps is reported as the one that the player leaves.</summary>
    LobbyClick FromMap => overlay.Mode == IconsOverlay.IconsMode.DUNGEON ? LobbyClick.Dungeon : LobbyClick.Campaign;
}
