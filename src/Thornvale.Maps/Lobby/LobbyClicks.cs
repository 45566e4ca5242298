using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;
using LobbyClick = Thornvale.Client.Analytics.GamePreparationEvents.LobbyClick;

namespace Thornvale.Maps.Lobby;

/// <summary>What the tiles of the lobby lead to.</summary>
public sealed class LobbyClicks(
    ApplicationNavigation applicationNavigation,
    FeatureGuide guide,
    ToastManager2 toastManager,
    GuildInvitation guilds,
    AnalyticsManager analyticsManager,
    RewardedVideoOfferHelper rewardedVideos)
{
    static readonly Dictionary<Field, Destination> Ways = new()
    {
        [Field.OPEN_CHALLENGES] = Destinations.Challenges,
        [Field.OPEN_DRAGONS] = Destinations.Dragons,
        [Field.OPEN_DUNGEON] = Destinations.Dungeons,
        [Field.OPEN_FORGE] = Destinations.Forge,
        [Field.OPEN_GUILD] = Destinations.GuildWars,
        [Field.OPEN_LEXICON] = Destinations.Index,
        [Field.OPEN_LIBRARY] = Destinations.Library,
        [Field.OPEN_MARKET] = Destinations.Market,
        [Field.OPEN_MINI_PORTAL] = Destinations.MiniPortal,
        [Field.OPEN_PVP] = Destinations.Pvp,
        [Field.OPEN_TRAINING] = Destinations.Training,
    };

    static readonly Dictionary<Field, LobbyClick> Reported = new()
    {
        [Field.OPEN_CAMPAIGN] = LobbyClick.Campaign,
        [Field.OPEN_DRAGONS] = LobbyClick.dragon_cave,
        [Field.OPEN_DUNGEON] = LobbyClick.Dungeon,
        [Field.OPEN_GUILD] = LobbyClick.Guild_wars,
        [Field.OPEN_LEXICON] = LobbyClick.Lexicon,
        [Field.OPEN_LIBRARY] = LobbyClick.Library,
        [Field.OPEN_MARKET] = LobbyClick.Market,
        [Field.OPEN_PVP] = LobbyClick.Pvp,
        [Field.OPEN_THEATRE] = LobbyClick.Theater,
        [Field.OPEN_TRAINING] = LobbyClick.EnterArena,
    };

    public bool IsOpen(Field button) => Ways.TryGetValue(button, out var destination) && guide.IsOpen(destination);

    public Task HexClicked(Field button, bool unlocked)
    {
        if (Reported.TryGetValue(button, out var click)) analyticsManager.Send(analyticsManager.GamePreparationEvents.LobbyClickEvent(click, LobbyHexMap.Place));
        switch (button)
        {
            case Field.OPEN_CAMPAIGN:
                return applicationNavigation.OpenRegionMapAsync();
            case Field.OPEN_THEATRE:
                if (unlocked) rewardedVideos.ShowWindow(LobbyHexMap.Place);
                else toastManager.Show(new Toast { Description = "onboard.content.theatre.locked" });
                return Task.CompletedTask;
            case Field.OPEN_GUILD when guilds.IsWanted:
                return guilds.InviteForWar();
            default:
                return Ways.TryGetValue(button, out var destination) ? guide.Visit(destination, unlocked, LobbyHexMap.Place) : Task.CompletedTask;
        }
    }
}
