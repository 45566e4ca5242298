using Thornvale.Client.Contracts.Altar;
using Thornvale.Client.Contracts.Arena;
using Thornvale.Client.Contracts.Guilds;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Profile;
using Thornvale.Client.Contracts.Quests;
using Thornvale.Client.Contracts.Shop;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Services.Quests;

/// <summary>What quests ask of the player, and where he can do it.</summary>
public sealed class QuestsService(GameConfig config, Gamestate gamestate, QuestVisitFeatureMessage visitFeature)
{
    const int DefenceTab = 1, BestStars = 6;

    static readonly (string, object?) Nowhere = ("", null);
    static readonly RegionMapParameters Campaign = new() { Mode = BattleType.HEX_MAP };

    /// <returns>What leads on with a quest; an empty feature when nothing does.</returns>
    public (string Feature, object? Parameters) GoToQuest(string questId) => config.QuestsConfig.TryGetValue(questId, out var quest) ? WayTo(quest) : Nowhere;

    /// <summary>1 for a quest that nobody knows.</summary>
    public int GetQuestTarget(string questId) => config.QuestsConfig.TryGetValue(questId, out var quest) ? quest.Target : 1;

    public bool IsCompleted(Quest quest) => quest.Counter >= GetQuestTarget(quest.Id);

    /// <summary>A challenge is done, or a whole part of them.</summary>
    public bool HasPrize(ChallengesLine line) =>
        !line.Finished && line.Quests is { Count: > 0 } all && (all.TrueForAll(quest => quest.Claimed) || all.Exists(quest => !quest.Claimed && IsCompleted(quest)));

    public bool IsVisitFeatureMessageRequiredForQuest(Quest quest, string feature) =>
        config.QuestsConfig.TryGetValue(quest.Id, out var found) && found is VisitFeatureQuestConfig { Type: "visit_feature" } visit &&
        quest is { Claimed: false, Locked: false } && quest.Counter < visit.Target && visit.TypeData.Feature == feature;

    /// <summary>A screen has opened: the server hears of it when a step of the Path waits for that.</summary>
    public void SendQuestVisitFeatureIfRequired(string feature, CancellationToken cancel = default) => SendVisit(feature, cancel).Forget();

    async Task SendVisit(string feature, CancellationToken cancel)
    {
        if (gamestate.PathOfDestiny.Quests?.AllItemsEnumerable.Any(quest => IsVisitFeatureMessageRequiredForQuest(quest, feature)) == true)
            await visitFeature.SendAsync(new() { Feature = feature }, cancel);
    }

    (string, object?) WayTo(QuestConfig quest) => quest switch
    {
        VisitFeatureQuestConfig visit => WayTo(visit.TypeData.Feature),
        SpendResourceQuestConfig spend => spend.TypeData.Resource switch
        {
            "default_energy" => (REGION_MAP, Campaign),
            "gold" => (SHOP, new ShopSceneParameters { OpenMode = ShopSceneParameters.Mode.DEFAULT }),
            "coin" => (MARKET, null),
            "arena_crystals" => (PVP, new PvpSceneParameters { TabId = PvpSceneParameters.Crystalium }),
            "pvp_ticket" => WayTo(BattleType.PVP_OFFENSE),
            "apple" => WayTo(BattleType.TITAN),
            "moondust_small" or "reroll_rune" => (HEROES, null),
            var item => MarketKind.For(item) is { } market ? (MARKET, new MarketSceneParameters { TabId = market.Tab }) : Nowhere,
        },
        FuseHeroQuestConfig fuse =>
            (SCROLLS_ALTAR, new AltarSceneParameters { TabId = AltarPageIndex.FUSIONS, RecipeId = fuse.TypeData.HeroIds is [var only] ? only : null }),
        VisitRegionQuestConfig visit => (HEX_MAP, new HexSceneParameters(visit.TypeData.Region, visit.TypeData.Difficulty)),
        ClaimHexMapStarsQuestConfig { TypeData: { HexMapId: [var map, ..], Difficulty: var difficulty } } =>
            (HEX_MAP, new HexSceneParameters(map, difficulty) { ViewType = HexSceneParameters.Mode.MAP, PointsAtChest = true }),
        CollectArtifactQuestConfig collect =>
            (REGION_MAP, new RegionMapParameters { Mode = collect.TypeData.Stars.Contains(BestStars) ? BattleType.DUNGEON : BattleType.HEX_MAP }),
        FinishBattleQuestConfig { TypeData.BattleTypes: [var type, ..] } => WayTo(type),
        FinishBattleQuestConfig { TypeData.BattleIds: [var battle, ..] } => WayToBattle(battle),
        _ => quest.Type switch
        {
            "deal_damage" or "heal_damage" or "collect_resource" or "collect_stars" or "use_potions" or "use_dragon_skill" => (REGION_MAP, Campaign),
            "level_up_skill" or "equip_artifact_heroes_count" or "have_ascended_hero" or "level_up_hero" or "ascend_hero" or "equip_set" or
                "equip_artifact_gear_count" or "upgrade_artifact" or "upgrade_gear_attempt" or "awake_hero" => (HEROES, null),
            "complete_mission" => (MISSIONS, new MissionsParameters { OpenOnTab = MissionsParameters.Tab.DAILY }),
            "send_chat_message" => (CHAT, null),
            "refresh_market" or "purchase_at_market" => (MARKET, null),
            "open_scroll" => (SCROLLS_ALTAR, new AltarSceneParameters { TabId = AltarPageIndex.SCROLLS }),
            "cabinet_upgrade" => (PVP, new PvpSceneParameters { TabId = PvpSceneParameters.Crystalium }),
            "change_defence_team" => (PVP, new PvpSceneParameters { TabId = DefenceTab }),
            "place_hero_on_training" or "level_up_hero_in_training" => (ARENA, null),
            "claim_battle_pass_rewards" => (BATTLE_PASS, null),
            "change_nick" => (PLAYER_PROFILE, new PlayerProfilePanelParameters { HighlightChangeNick = true }),
            "reach_player_account_level" => (PLAYER_PROFILE, null),
            "make_check_in" or "join_guild" => (GUILDS, null),
            "claim_daily_rewards" => (CALENDARS, null),
            _ => Nowhere,
        },
    };

    static (string, object?) WayTo(string feature) => feature switch
    {
        "events" => (EVENTS, null),
        "pvp" => (PVP, null),
        "training" => (ARENA, null),
        "friends" => (REFERRALS, null),
        "guild" => (GUILDS, null),
        "library" => (LIBRARY, null),
        "shop" => (SHOP, new ShopSceneParameters { OpenMode = ShopSceneParameters.Mode.SPECIAL_OFFERS }),
        "market" => (MARKET, null),
        "quests" => (MISSIONS, null),
        "lexicon" => (INDEX, null),
        "inbox" => (INBOX, null),
        _ => Nowhere,
    };

    (string, object?) WayTo(BattleType type) => type switch
    {
        BattleType.HEX_MAP or BattleType.DUNGEON => (REGION_MAP, new RegionMapParameters { Mode = type }),
        BattleType.TITAN => (GUILDS, new GuildParameters { StartTab = GuildsScenePanelTab.TITAN }),
        BattleType.PVP_DEFENSE or BattleType.PVP_OFFENSE => (PVP, null),
        BattleType.GUILD_WAR => (gamestate.ClanId.Length > 0 ? GUILD_WAR : GUILDS, null),
        _ => Nowhere,
    };

    /// <param name="battleId">Like "normal_battle01.7".</param>
    (string, object?) WayToBattle(string battleId)
    {
        if (battleId.Split('_', 2) is not [var difficulty, var action] || !Enum.TryParse(difficulty, ignoreCase: true, out Difficulty parsed)) return Nowhere;
        foreach (var map in config.HexMapsConfig.HexMaps)
            if (map.Tiles.Find(tile => tile.Type == HexMapTileConfig.FieldType.Battle && tile.ActionId == action) is { } tile)
                return (HEX_MAP, new HexSceneParameters(map.Id, parsed, tile.Name));
        return Nowhere;
    }
}
