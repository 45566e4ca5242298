/*
 * Declares the start and finish routes of battles on the hex map, with types that other battle
 * routes reuse. StartBattleMessage returns a battle id, the creatures and the player's team;
 * FinishBattleMessage then reports the outcome and returns prizes and hero progress.
 * StartBattleMessage.Response is the base of the competition and event responses, and
 * CreatureFightData is part of every FinishedBattleRequest, so a change to either reaches those
 * routes.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishBattleMessage : GamestateWithResponseMessage<FinishBattleMessage.Request, FinishBattleMessage.Response>
{
    public override string Name => "battle/Finish";

    public class Request : FinishedAdventureRequest
    {
        public Dictionary<string, int> MatchedTilesByCreatureId { get; set; } = [];
        public Difficulty Difficulty { get; set; }
        public BattleScoreEU BattleScore { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<RewardItem> Prizes { get; set; } = [];
        public List<HeroLevelChange> HeroChanges { get; set; } = [];
        public int Stars { get; set; }
        public int SavedTime { get; set; }
        public int BattleTime { get; set; }
        /// <summary>
        /// False unless the reply sets it, so a missing value reads as a score that was not
        /// rejected.
        /// </summary>
        public bool ScoreRejected { get; set; }
    }

    /// <summary>
    /// One entry describes one hero's part in the battle, and CreaturesFightData in
    /// FinishedBattleRequest collects them.
    /// </summary>
    public class CreatureFightData
    {
        public int HeroId { get; set; }
        public TileColor HeroColor { get; set; }
        public CreatureFaction Faction { get; set; }
        public float DealtDamage { get; set; }
        public float ReceiveDamage { get; set; }
        public float Healed { get; set; }
        public bool Alive { get; set; }
        /// <summary>
        /// Unsigned, so a negative amount cannot be held here.
        /// </summary>
        public uint ManaGained { get; set; }
        public List<ManaAddedBy> ManaAddedBySourceTypes { get; set; } = [];
        public uint SkillUsed { get; set; }
        public int AddedTimedEffectsTo { get; set; }
        public int RemovedTimedEffectsTo { get; set; }
        public int AddedTimedEffectsBy { get; set; }
        public int RemovedTimedEffectsBy { get; set; }
    }
}

/// <summary>
/// Holds the values before the battle and the gains, not the values after: LevelBefore 4 with
/// LevelGained 2 means level 6. EventBattles uses it too.
/// </summary>
public class HeroLevelChange
{
    public int HeroId { get; set; }
    public int ExperienceBefore { get; set; }
    public int LevelBefore { get; set; }
    public int LevelGained { get; set; }
    public int ExperienceGained { get; set; }
}

public class StartBattleMessage : ResponseOnlyMessage<StartBattleMessage.Request, StartBattleMessage.Response>
{
    public override string Name => "battle/Start";

    public class Request : BaseRequestMsg
    {
        public List<string> BoosterIds { get; set; } = [];
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public int LeaderId { get; set; }
        public string HexTileName { get; set; } = "";
        public string HexMapId { get; set; } = "";
        public BattleType BattleType { get; set; }
        public Difficulty Difficulty { get; set; }
        public bool IsMultiBattle { get; set; }
        /// <summary>
        /// Null by default, so an unset rule stays distinct from an empty list. GearAutoSellRules
        /// works the same way, with a list for each rarity.
        /// </summary>
        public List<int>? GearAutoSellStarsRule { get; set; }
        public int MultiBattleIndex { get; set; }
        public bool IsSpeedBattle { get; set; }
        public Dictionary<CreatureRarity, List<int>>? GearAutoSellRules { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        /// <summary>
        /// Creatures come in groups, so visiting them all takes two nested loops.
        /// </summary>
        public List<List<Creature>> Creatures { get; set; } = [];
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
        public BattlefieldTeamData? PlayerTeam { get; set; }
    }
}
