/*
 * Starts a battle on a hex map through battle/Start. The request gives the tile, the line-up, the
 * boosters and the options for multi-battles and selling gear; the response gives the battle id,
 * the creatures and the player's team.
 */
namespace Thornvale.Core.Net.Routes;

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
        /// Null by default, unlike the lists above, so an unset rule stays distinct from an empty
        /// one.
        /// </summary>
        public List<int>? GearAutoSellStarsRule { get; set; }
        public int MultiBattleIndex { get; set; }
        public bool IsSpeedBattle { get; set; }
        public Dictionary<CreatureRarity, List<int>>? GearAutoSellRules { get; set; }
        public int LastUsedTeamId { get; set; }
    }

    /// <summary>
    /// The competition and event routes derive their responses from this type.
    /// </summary>
    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<List<Creature>> Creatures { get; set; } = [];
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
        public BattlefieldTeamData? PlayerTeam { get; set; }
    }
}
