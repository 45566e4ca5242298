using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>
/// Everything that buttons of the lobby, the icons, the bar below and places on the maps lead to. It is known here whether the game has the feature or not: a
/// closed one shows, too.
/// </summary>
public static class Destinations
{
    const int CrystaliumTab = 5;

    static readonly List<Destination> All = [];

    public static readonly Destination
        Missions = Add(new(ApplicationFeatures.MISSIONS)
        {
            Content = ContentType.QUEST, Region = "silverhorn", Tag = TileTags.UnlockQuest,
            Locked = CreateMissionsLockedWindow, Unlocked = CreateMissionsUnlockedWindow, Introduction = ContentType.MISSIONS_FEATURE,
            ReportedAs = ContentType.MISSIONS_FEATURE,
        }),
        Dragons = Add(new(ApplicationFeatures.DRAGONS)
        {
            Content = ContentType.DRAGONS, Region = "silverhorn", Tag = TileTags.UnlockDragons,
            Locked = CreateDragonsLockedWindow, Unlocked = CreateDragonsUnlockedWindow, Introduction = ContentType.DRAGONS_FEATURE,
        }),
        Tavern = Add(new(ApplicationFeatures.DRAGONS)
        {
            Parameters = new DragonsFeatureParameters { OpenTab = DragonsFeatureParameters.Tab.TAVERN },
            Content = ContentType.DRAGONS, Region = "silverhorn", Locked = CreateTavernLockedWindow, ReportedAs = ContentType.TAVERN,
        }),
        Market = Add(new(ApplicationFeatures.MARKET)
        {
            Content = ContentType.MARKET, Region = "naporia", Tag = TileTags.UnlockMarket,
            Locked = CreateMarketLockedWindow, Unlocked = CreateMarketUnlockedWindow, Introduction = ContentType.MARKET_FEATURE,
        }),
        Pvp = Add(new(ApplicationFeatures.PVP)
        {
            Content = ContentType.PVP_INFO, Region = "naporia", Tag = TileTags.UnlockPvP,
            Locked = CreatePvpLockedWindow, Unlocked = CreatePvpUnlockedWindow, Introduction = ContentType.PVP_FEATURE, ReportedAs = ContentType.PVP_FEATURE,
        }),
        Crystalium = Add(new(ApplicationFeatures.PVP)
        {
            Parameters = new PvpSceneParameters { TabId = CrystaliumTab },
            Content = ContentType.PVP_CRYSTALIUM, Region = "kuuma_desert", Tag = TileTags.UnlockCrystalium,
            Locked = CreateCrystaliumLockedWindow, Unlocked = CreateCrystaliumUnlockedWindow, Introduction = ContentType.CRYSTALIUM_FEATURE,
        }),
        Training = Add(new(ApplicationFeatures.ARENA)
        {
            Content = ContentType.ARENA, Region = "sands_of_audun", Tag = TileTags.UnlockArena,
            Locked = CreateTrainingArenaLockedWindow, Unlocked = CreateTrainingArenaUnlockedWindow, Introduction = ContentType.ARENA_FEATURE,
        }),
        Guilds = Add(new(ApplicationFeatures.GUILDS)
        {
            Parameters = new GuildParameters { StartTab = GuildsScenePanelTab.LIST },
            Content = ContentType.GUILD, Region = "sands_of_audun", Tag = TileTags.UnlockGuild,
            Locked = CreateGuildLockedWindow, Unlocked = CreateGuildUnlockedWindow, Introduction = ContentType.GUILDS_FEATURE,
            ReportedAs = ContentType.GUILDS_FEATURE,
        }),
        Titan = Add(Guilds with { Parameters = new GuildParameters { StartTab = GuildsScenePanelTab.TITAN }, ReportedAs = ContentType.GUILD }),
        GuildWars = Add(new(ApplicationFeatures.GUILD_WAR)
        {
            Content = ContentType.GUILD, Region = "sands_of_audun",
            Locked = CreateGuildWarsLockedWindow, Unlocked = CreateGuildWarsUnlockedWindow, Introduction = ContentType.GUILD_WARS_FEATURE,
            ReportedAs = ContentType.GUILD_WAR,
        }),
        Dungeons = Add(new(ApplicationFeatures.REGION_MAP)
        {
            Parameters = new RegionMapParameters { Mode = BattleType.DUNGEON },
            Content = ContentType.DUNGEONS, Region = "whiteleaf_forest", Locked = CreateDungeonLockedWindow,
        }),
        AshenWoods = Add(Rift("ashen_woods", TileTags.UnlockDungeon1)),
        ProfanedGrove = Add(Rift("profaned_grove", TileTags.UnlockDungeon2) with
        {
            Unlocked = windows => CreateRiftUnlockedWindow(windows, "profaned_grove"), Introduction = ContentType.PROFANED_GROVE_FEATURE,
        }),
        WitchRift = Add(Rift("witch_rift", TileTags.UnlockDungeon3) with
        {
            Unlocked = windows => CreateRiftUnlockedWindow(windows, "witch_rift"), Introduction = ContentType.WITCH_RIFT_FEATURE,
        }),
        Awakening = Add(Dungeons with { Content = ContentType.AWAKENING, Tag = TileTags.UnlockAwakening }),
        BattleStatistics = Add(new(ApplicationFeatures.BATTLE_STATS) { Content = ContentType.BATTLE_STATS }),
        // Open to everybody as soon as the game has them.
        Lobby = Add(new(ApplicationFeatures.LOBBY)),
        Theatre = Add(new(ApplicationFeatures.LOBBY) { ReportedAs = ContentType.THEATRE }), // a window of the lobby
        Campaign = Add(new(ApplicationFeatures.REGION_MAP) { Parameters = new RegionMapParameters() }),
        Altar = Add(new(ApplicationFeatures.SCROLLS_ALTAR)),
        Heroes = Add(new(ApplicationFeatures.HEROES)),
        Index = Add(new(ApplicationFeatures.INDEX) { Unlocked = CreateHeroesIndexUnlockedWindow, Introduction = ContentType.INDEX_FEATURE }),
        Library = Add(new(ApplicationFeatures.LIBRARY) { Unlocked = CreateLibraryUnlockedWindow, Introduction = ContentType.LIBRARY_FEATURE }),
        Referrals = Add(new(ApplicationFeatures.REFERRALS) { Unlocked = CreateReferralsUnlockedWindow, Introduction = ContentType.REFERRALS_FEATURE }),
        Inbox = Add(new(ApplicationFeatures.INBOX) { Unlocked = CreateInboxUnlockedWindow, Introduction = ContentType.INBOX_FEATURE }),
        Calendars = Add(new(ApplicationFeatures.CALENDARS)),
        Events = Add(new(ApplicationFeatures.EVENTS)),
        Challenges = Add(new(ApplicationFeatures.CHALLENGES) { Switch = Features.CHALLENGES }),
        Forge = Add(new(ApplicationFeatures.FORGE) { Switch = Features.FORGE }),
        Shop = Add(new(ApplicationFeatures.SHOP)),
        MiniPortal = Add(new(ApplicationFeatures.MINI_PORTAL));

    /// <summary>What a place on a map opens, by its tags. The first tag that opens anything counts.</summary>
    public static Destination? OpenedBy(IEnumerable<string> tags) =>
        tags.Select(tag => All.Find(destination => tag.Length > 0 && destination.Tag == tag)).FirstOrDefault(destination => destination != null);

    /// <summary>What has to be open for a feature, where there is anything. Maps of regions open in their own way.</summary>
    public static Destination? Find(string feature, object? parameters) => feature switch
    {
        ApplicationFeatures.SPARRING or ApplicationFeatures.SET_SPARRING_TEAM => Pvp,
        ApplicationFeatures.PVP => (PvpSceneParameters?)parameters is { TabId: CrystaliumTab } ? Crystalium : Pvp,
        ApplicationFeatures.REGION_MAP => (RegionMapParameters?)parameters is { Mode: BattleType.DUNGEON } ? Dungeons : null,
        _ => All.Find(destination => destination.Feature == feature),
    };

    static Destination Add(Destination destination)
    {
        All.Add(destination);
        return destination;
    }

    static Destination Rift(string mapId, string tag) =>
        new(ApplicationFeatures.HEX_MAP) { Parameters = new HexSceneParameters(mapId, Difficulty.NORMAL), Tag = tag };
}
