using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Contracts.Cutscenes;
using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Contracts.Index;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Profile;
using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Contracts.Shop;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Ui.Navigation;

/// <content>One line for each feature, so that nobody has to know which parameters it takes.</content>
public sealed partial class ApplicationNavigation
{
    void Open(string feature, object? parameters = null) => GoToFeature(feature, parameters).Forget();

    // The world
    public void OpenLobby() => Open(LOBBY);
    public Task OpenLobbyAsync() => GoToFeature(LOBBY);
    public void OpenRegionMap(RegionMapParameters? parameters = null) => OpenRegionMapAsync(parameters).Forget();
    public Task OpenRegionMapAsync(RegionMapParameters? parameters = null) => GoToFeature(REGION_MAP, parameters ?? new());
    public Task OpenRegionMapAsync(BattleType mode, string centerOnRegion) =>
        OpenRegionMapAsync(new RegionMapParameters { Mode = mode, CenterOnRegion = centerOnRegion });
    public void OpenDungeonMap() => OpenRegionMap(new RegionMapParameters { Mode = BattleType.DUNGEON });
    public void OpenHexMap(HexSceneParameters parameters) => Open(HEX_MAP, parameters);

    /// <summary>It ends on the map of all regions.</summary>
    public void OpenCutscene(string cutsceneId) => Open(CUTSCENE, new CutsceneParameters { CutsceneId = cutsceneId });

    // Heroes and dragons
    public void OpenHeroes(HeroesSceneParameters? parameters = null) => Open(HEROES, parameters);
    public void OpenHeroesIndex(IndexParameters? parameters = null) => Open(INDEX, parameters);
    public void OpenAltar(AltarSceneParameters? parameters = null) => Open(SCROLLS_ALTAR, parameters);

    // Trade
    public void OpenShop(ShopSceneParameters.Mode mode)
    {
        if (shopStateIndicator is { IsShopReady: false }) shopStateIndicator.ShowNonReadyState();
        else Open(SHOP, new ShopSceneParameters { OpenMode = mode });
    }
    public void OpenMarket() => Open(MARKET);
    public void OpenMixer(MixersFeatureParameters parameters) => TryOpenFeature(MIXERS, parameters);
    public void OpenSendGift(GiftsSendingSceneParameters parameters) => Open(GIFTS_SENDING, parameters);

    // What the player is offered from day to day
    public void OpenMissions(MissionsParameters parameters) => Open(MISSIONS, parameters);
    public void OpenCalendars() => Open(CALENDARS);
    public void OpenBattleEvent(BattleEventParameters parameters) => Open(BATTLE_EVENTS, parameters);
    public void OpenBattlePassPanel(BattlePassSceneParameters? parameters = null) => Open(BATTLE_PASS, parameters);
    public void OpenPod() => Open(PATH_OF_DESTINY);

    // Other players
    public void OpenGuild(GuildParameters? parameters = null) => Open(GUILDS, parameters ?? new());
    public void OpenGuild(GuildsScenePanelTab startTab) => OpenGuild(new GuildParameters { StartTab = startTab });
    public void OpenArena(ArenaSceneParameters? parameters = null) => Open(ARENA, parameters);
    public void OpenPvP(PvpSceneParameters? parameters = null) => Open(PVP, parameters);
    public void OpenStandaloneChat(ChatParameters? parameters = null) => Open(CHAT, parameters);
    public void OpenPlayerProfile(PlayerProfilePanelParameters? parameters = null) => Open(PLAYER_PROFILE, parameters);
    public void OpenPlayerInfo(SimpleOpponentInfo opponent) => Open(PLAYER_INFO, new PlayerInfoParameters { OpponentInfo = opponent });
    public void OpenReferrals() => Open(REFERRALS);
    public void OpenLibrary() => Open(LIBRARY);

    // Battles
    public void StartCampaignBattle(HexBattleParameters parameters) => Open(CAMPAIGN_BATTLE, parameters);
    public void StartDungeonBattle(HexBattleParameters parameters) => Open(DUNGEON_BATTLE, parameters);
    public void StartTutorialHexBattle(TutorialHexBattleParameters parameters) => Open(TUTORIAL_HEX_BATTLE, parameters);
    public void StartTitanBattle(TitanBattleParameters parameters) => Open(TITAN_BATTLE, parameters);
    public void StartGuildWarBattle(GuildWarBattleParameters parameters) => Open(GUILD_WAR_BATTLE, parameters);
    public void StartGuildWarTestBattle(TeamData team, DragonData dragon) =>
        Open(GUILD_WAR_TEST_BATTLE, new GuildWarTestBattleParameters { TeamData = team, DragonData = dragon });
    public void StartArenaTestBattleMode(ArenaTestBattleParameters parameters) => Open(TEST_PVP_DEFENSE_ARENA_BATTLE, parameters);
    public void StartPvpBattle(PvpBattleParameters parameters) => Open(PVP_BATTLE, parameters);
    public void StartEventBattle(EventBattleParameters parameters) => Open(EVENT_BATTLE, parameters);
}
