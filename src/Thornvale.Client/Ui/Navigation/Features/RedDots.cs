using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Maps;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Client.Services.Quests;
using Thornvale.Client.Services.Switches;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>
/// Where something waits for the player. Whatever leads there asks here for its red dot, so that none leads to nothing. What he has earned calls at once; newcomers
/// hear of all other news from one place after the other.
/// </summary>
public sealed class RedDots
{
    readonly Gamestate _gamestate;
    readonly FeatureGuide _guide;
    readonly FirstCalls _firstCalls;
    readonly Dictionary<Destination, Func<bool>> _prizes, _news;

    public RedDots(Gamestate gamestate, GameConfig config, FeatureGuide guide, FirstCalls firstCalls, ActiveFeaturesService switches, RegionService regions,
        DifficultyService difficulties, RewardedVideoOfferHelper rewardedVideos, PvpArena arena, GuildsService guilds, DragonsTavernService tavern, QuestsService quests)
    {
        (_gamestate, _guide, _firstCalls) = (gamestate, guide, firstCalls);
        _prizes = new()
        {
            [Destinations.Lobby] = () => LobbyTile.All.Any(tile => IsOn(tile.Way)),
            [Destinations.Campaign] = () => HasChest(MapType.CAMPAIGN, BattleType.HEX_MAP),
            [Destinations.Dungeons] = () => HasChest(MapType.DUNGEON, BattleType.DUNGEON),
            [Destinations.Events] = () => gamestate.EventsCollection.AllItemsEnumerable.Any(running => running.HasSomethingToClaim),
            [Destinations.Challenges] = () => gamestate.Challenges.Lines.Values.Any(quests.HasPrize),
            [Destinations.Missions] = () => Waits(NotificationType.DAILY_MISSION, NotificationType.WEEKLY_MISSION, NotificationType.MONTHLY_MISSION),
            [Destinations.Shop] = () => Waits(NotificationType.FREE_CRM_PROMOTION),
        };
        _news = new()
        {
            [Destinations.Market] = () => MarketKind.All.Any(market => market.IsOpen(switches) && Waits(market.News)),
            [Destinations.Forge] = () => Waits(NotificationType.RELIC_SHARD, NotificationType.SKILLBOOK_SHARD, NotificationType.ASCENSION_FOOD_SHARD),
            [Destinations.Training] = () => Waits(NotificationType.TRAINING_COMPLETE),
            [Destinations.Pvp] = () => arena.Current is { CycleReward: not null } or { SeasonReward: not null },
            [Destinations.Index] = () => Waits(NotificationType.NEW_HERO_IN_INDEX) || switches.IsFeatureActive(Features.RELICS_INDEX) && Waits(NotificationType.NEW_RELIC_IN_INDEX),
            [Destinations.Theatre] = () => rewardedVideos.CanShowDotNotification("Lobby"),
            [Destinations.Events] = Waits<NewEventNotificationDetails>,
            [Destinations.Altar] = () => Waits<LootboxNotificationDetails>() || Waits<HeroShardNotificationDetails>() || Waits<ScrollShardNotificationDetails>(),
            [Destinations.Heroes] = Waits<HeroListNotificationDetails>,
            [Destinations.Guilds] = () =>
                Waits(NotificationType.KICKED_FROM_GUILD, NotificationType.JOINED_A_GUILD, NotificationType.NEW_TITAN, NotificationType.ADDITIONAL_TITAN_KEY)
                || guilds.CanManageJoinRequests && Waits(NotificationType.NEW_GUILD_JOIN_REQUEST)
                || guilds.HasSomethingToCollect,
            [Destinations.Tavern] = () => Waits(NotificationType.NEW_DRAGONS_TAVERN_MISSION) || tavern.AnyMissionWaitingForClaim,
        };

        bool HasChest(MapType type, BattleType mode) =>
            config.HexMapsConfig.HexMaps.Exists(map => map.MapType == type && regions.HasChest(map.Id, difficulties.GetBattleModeDifficulty(mode)));
    }

    public bool IsOn(Destination destination) =>
        _guide.IsOpen(destination) && (IsIn(_prizes, destination) || IsIn(_news, destination) && !_firstCalls.IsQuiet(PlaceOf(destination)));

    static bool IsIn(Dictionary<Destination, Func<bool>> calls, Destination destination) => calls.TryGetValue(destination, out var waits) && waits();

    static FirstCalls.Place PlaceOf(Destination destination) =>
        destination == Destinations.Altar ? FirstCalls.Place.ALTAR
        : destination == Destinations.Heroes ? FirstCalls.Place.HEROES
        : destination == Destinations.Index ? FirstCalls.Place.LEXICON
        : FirstCalls.Place.OTHERS;

    bool Waits(params NotificationType[] types) => _gamestate.NotificationCollection.CheckNotification<InGameNotificationDetails>(news => types.Contains(news.Type));
    bool Waits<T>() where T : InGameNotificationDetails => _gamestate.NotificationCollection.CheckNotification<T>(_ => true);
}
