/*
 * Gathers the counts shared by battle-end requests; each derived request adds what its own route
 * needs.
 */
namespace Thornvale.Core.Net.Routes;

/// <summary>What every battle reports at its end, whichever route it takes.</summary>
public abstract class FinishedBattleRequest : BaseRequestMsg
{
    public string BattleId { get; set; } = "";
    public int SkillsUsed { get; set; }
    public int DragonSkillsUsed { get; set; }
    public Dictionary<TileColor, int> MatchedTiles { get; set; } = [];
    public Dictionary<CreatureFaction, int> MatchedTilesByFaction { get; set; } = [];
    /// <summary>
    /// JSON object keys are text, so KilledEnemy has to convert to a string and back.
    /// </summary>
    public Dictionary<KilledEnemy, int> KilledEnemies { get; set; } = [];
    public List<FinishBattleMessage.CreatureFightData> CreaturesFightData { get; set; } = [];
}
