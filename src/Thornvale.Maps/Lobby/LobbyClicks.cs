using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Promotions.Videos;

namespace Thornvale.Maps.Lobby;

/// <summary>What a click on a tile of the lobby does.</summary>
public sealed class LobbyClicks(FeatureGuide guide, ToastManager2 toastManager, GuildInvitation guilds, AnalyticsManager analyticsManager,
    RewardedVideoOfferHelper rewardedVideos, SoundsManager sounds)
{
    public Task HexClicked(LobbyTile tile, bool unlocked)
    {
        if (tile.Click is { } click) analyticsManager.Send(analyticsManager.GamePreparationEvents.LobbyClickEvent(click, LobbyHexMap.Place));
        if (tile.Way == Destinations.GuildWars && guilds.IsWanted) return guilds.InviteForWar();
        if (tile.Way != LobbyModule.Theatre) return unlocked ? Enter(tile.Way) : guide.Visit(tile.Way, unlocked, LobbyHexMap.Place);
        if (unlocked) rewardedVideos.ShowWindow(LobbyHexMap.Place);
        else toastManager.Show(new Toast { Description = "onboard.content.theatre.locked" });
        return Task.CompletedTask;
    }

    async Task Enter(Destination way)
    {
        if (!await guide.Introduce(way)) return;
        if (way.Feature == ApplicationFeatures.LIBRARY) analyticsManager.Send(analyticsManager.GamePreparationEvents.LibraryOpen(LobbyHexMap.Place));
        await guide.GoTo(way);
        if (way == Destinations.GuildWars) sounds.PlayGameplaySound(GameplaySound.OpenGuildWarsScene);
    }
}
