using Thornvale.Server.Maps;

namespace Thornvale.Server.Quests;

/// <summary>How far players come with quests, whoever asks for them: missions, the Path, events or challenges.</summary>
public static class QuestCount
{
    /// <summary>Quests about what a player has: it counts whenever he got it, and nothing that he loses is taken back.</summary>
    static readonly Dictionary<string, Func<Gamestate, int>> Possessions = new()
    {
        ["reach_player_account_level"] = state => state.Commander.HighestLevel,
        ["collect_stars"] = state => state.Commander.BattleStars, // the vale has only so many: there might be too few new ones left
        ["have_ascended_hero"] = state => state.HeroCollection.AllItems.Select(hero => hero.Ascension).DefaultIfEmpty().Max(),
        ["equip_artifact_heroes_count"] = state => state.HeroCollection.AllItems.Count(hero => hero.Equipment.GetEquippedGearCollection().Any(id => id > 0)),
        ["equip_artifact_gear_count"] = state =>
            state.HeroCollection.AllItems.Select(hero => hero.Equipment.GetEquippedGearCollection().Count(id => id > 0)).DefaultIfEmpty().Max(),
        ["equip_set"] = state => state.HeroCollection.AllItems.Count(hero => hero.ActiveSets.Any()),
        ["join_guild"] = state => string.IsNullOrEmpty(state.Commander.ClanId) ? 0 : 1,
    };

    /// <summary>A quest's counter after all that the player has just done.</summary>
    public static int Advance(PlayerRequest player, QuestConfig quest, int counter) => Advance(player, quest, counter, quest.Target);

    /// <summary>For tasks that have their own idea of how much is enough.</summary>
    public static int Advance(PlayerRequest player, QuestConfig quest, int counter, int target) =>
        quest is ClaimHexMapStarsQuestConfig { TypeData: var chest } ? HasOpened(player, chest) ? target : counter
        : Possessions.TryGetValue(quest.Type, out var own) ? Math.Max(counter, Math.Min(target, own(player.State)))
        : (int)Math.Clamp(counter + Of(player, quest), counter, Math.Max(counter, target));

    static bool HasOpened(PlayerRequest player, ClaimHexMapStarsQuestConfig.Data wanted) =>
        player.Memory<PlayerMaps>().Maps.Any(map => wanted.HexMapId.Any(id => map.Key == $"{id}_{wanted.Difficulty}")
            && map.Value.OpenedChests.Exists(stars => stars >= wanted.Stars));

    /// <summary>What the player has just done for the quest.</summary>
    public static long Of(PlayerRequest player, QuestConfig quest) =>
        player.Feats.Where(feat => feat.What == quest.Type && Fits(player, feat, quest)).Sum(feat => (long)feat.Amount);

    static bool Fits(PlayerRequest player, Feat feat, QuestConfig quest) => (quest, feat.To) switch
    {
        (FinishBattleQuestConfig { TypeData: var wanted }, FoughtBattle battle) =>
            Allows(wanted.BattleIds, BattleIdOf(battle.Battle)) && Allows(wanted.BattleTypes, battle.Type) && Allows(wanted.BattleResult, battle.Result),
        (VisitFeatureQuestConfig { TypeData: var wanted }, string feature) => wanted.Feature == feature,
        (VisitRegionQuestConfig { TypeData: var wanted }, VisitedRegion place) => (wanted.Region, wanted.Difficulty) == (place.Region, place.Difficulty),
        (SpendResourceQuestConfig { TypeData: var wanted }, string item) => wanted.Resource == item,
        (CollectArtifactQuestConfig { TypeData: var wanted }, Gear gear) => Allows(wanted.Rarities, gear.Rarity) && Allows(wanted.Stars, gear.Stars) &&
            Allows(wanted.Sets, gear.Set)
                && (wanted.BattleTypes.Length == 0 || player.Feats.Any(feat => feat.To is FoughtBattle battle && wanted.BattleTypes.Contains(battle.Type))),
        (FuseHeroQuestConfig { TypeData: var wanted }, string hero) => Allows(wanted.HeroIds, hero) &&
            (wanted.Rarities.Length == 0 || player.Config.CreaturesConfig.GetCreatureConfig(hero) is { } config && wanted.Rarities.Contains(config.Rarity)),
        _ => quest.GetType() == typeof(QuestConfig),
    };

    /// <summary>As quests name a battle: "normal_battle01.7".</summary>
    public static string BattleIdOf(BattleKey battle) => $"{battle.Difficulty.ToString().ToLowerInvariant()}_{battle.Id}";

    /// <summary>An empty list allows all.</summary>
    static bool Allows<T>(T[] wanted, T what) => wanted.Length == 0 || wanted.Contains(what);
}
