using Thornvale.Client.Services.Guilds;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;
using LobbyClick = Thornvale.Client.Analytics.GamePreparationEvents.LobbyClick;

namespace Thornvale.Maps.Overlay;

/// <summary>What a click on an icon at the side leads to.</summary>
public sealed class IconsOverlayClicks(IconsOverlay overlay, FeatureGuide guide, GuildInvitation guilds, AnalyticsManager analyticsManager)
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
        analyticsManager.Send(analyticsManager.GamePreparationEvents.LobbyClickEvent(Reported.GetValueOrDefault(button, FromMap), overlay.GetSource()));
        if (button == Button.TITAN && state.Unlocked) return VisitTitan();
        if (button != Button.DUNGEON || !state.Unlocked) return guide.Visit(IconsOverlay.Ways[button], state.Unlocked, overlay.GetSource());
        overlay.DungeonIconAction?.Invoke();
        return Task.CompletedTask;
    }

    async Task VisitTitan()
    {
        if (await guide.Introduce(Destinations.Titan)) await guilds.GoTo(Destinations.Titan);
    }

    /// <summary>The button between the two maps is reported as the one that the player leaves.</summary>
    LobbyClick FromMap => overlay.Mode == IconsOverlay.IconsMode.DUNGEON ? LobbyClick.Dungeon : LobbyClick.Campaign;
}
