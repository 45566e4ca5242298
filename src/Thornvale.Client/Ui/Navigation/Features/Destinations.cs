using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Maps;
using static Thornvale.Client.Ui.Windows.FeatureAvailabilityWindowHelper;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>The parts of the game to which other parts lead, too. What only the feature itself knows stands in its module.</summary>
public static class Destinations
{
    public static readonly Destination
        Missions = new(ApplicationFeatures.MISSIONS)
        {
            Content = ContentType.QUEST, Region = "silverhorn", Tag = TileTags.UnlockQuest,
            Locked = CreateMissionsLockedWindow, Unlocked = CreateMissionsUnlockedWindow, Introduction = ContentType.MISSIONS_FEATURE,
            ReportedAs = ContentType.MISSIONS_FEATURE,
        },
        Tavern = new(ApplicationFeatures.DRAGONS)
        {
            Parameters = new DragonsFeatureParameters { OpenTab = DragonsFeatureParameters.Tab.TAVERN },
            Content = ContentType.DRAGONS, Region = "silverhorn", Locked = CreateTavernLockedWindow, ReportedAs = ContentType.TAVERN,
        },
        Market = new(ApplicationFeatures.MARKET)
        {
            Content = ContentType.MARKET, Region = "naporia", Tag = TileTags.UnlockMarket,
            Locked = CreateMarketLockedWindow, Unlocked = CreateMarketUnlockedWindow, Introduction = ContentType.MARKET_FEATURE,
        },
        Pvp = new(ApplicationFeatures.PVP)
        {
            Means = parameters => parameters is not PvpSceneParameters { TabId: PvpSceneParameters.Crystalium },
            Content = ContentType.PVP_INFO, Region = "naporia", Tag = TileTags.UnlockPvP,
            Locked = CreatePvpLockedWindow, Unlocked = CreatePvpUnlockedWindow, Introduction = ContentType.PVP_FEATURE, ReportedAs = ContentType.PVP_FEATURE,
        },
        Guilds = new(ApplicationFeatures.GUILDS)
        {
            Parameters = new GuildParameters { StartTab = GuildsScenePanelTab.LIST },
            Content = ContentType.GUILD, Region = "sands_of_audun", Tag = TileTags.UnlockGuild,
            Locked = CreateGuildLockedWindow, Unlocked = CreateGuildUnlockedWindow, Introduction = ContentType.GUILDS_FEATURE,
            ReportedAs = ContentType.GUILDS_FEATURE,
        },
        Titan = Guilds with { Parameters = new GuildParameters { StartTab = GuildsScenePanelTab.TITAN }, ReportedAs = ContentType.GUILD },
        GuildWars = new(ApplicationFeatures.GUILD_WAR)
        {
            Content = ContentType.GUILD, Region = "sands_of_audun",
            Locked = CreateGuildWarsLockedWindow, Unlocked = CreateGuildWarsUnlockedWindow, Introduction = ContentType.GUILD_WARS_FEATURE,
            ReportedAs = ContentType.GUILD_WAR,
        },
        WitchRift = new(ApplicationFeatures.HEX_MAP)
        {
            Parameters = new HexSceneParameters("witch_rift", Difficulty.NORMAL), Region = "yukon", Tag = TileTags.UnlockDungeon3,
            Locked = windows => CreateRiftLockedWindow(windows, "witch_rift"), Unlocked = windows => CreateRiftUnlockedWindow(windows, "witch_rift"),
            Introduction = ContentType.WITCH_RIFT_FEATURE, ReportedAs = ContentType.WITCH_RIFT_FEATURE,
        },
        Referrals = new(ApplicationFeatures.REFERRALS) { Unlocked = CreateReferralsUnlockedWindow, Introduction = ContentType.REFERRALS_FEATURE },
        Inbox = new(ApplicationFeatures.INBOX) { Unlocked = CreateInboxUnlockedWindow, Introduction = ContentType.INBOX_FEATURE },
        Lobby = new(ApplicationFeatures.LOBBY),
        Altar = new(ApplicationFeatures.SCROLLS_ALTAR),
        Heroes = new(ApplicationFeatures.HEROES),
        Calendars = new(ApplicationFeatures.CALENDARS),
        Events = new(ApplicationFeatures.EVENTS),
        Shop = new(ApplicationFeatures.SHOP);
}
