/*
 * Defines the guild_war/BattleEnd call, which reports a finished battle and returns its result,
 * prizes and points.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarEndBattleMessage : GuildWithResponseMessage<GuildWarEndBattleMessage.Request, GuildWarEndBattleMessage.Response>
{
    public override string Name => "guild_war/BattleEnd";

    /// <summary>
    /// Adds to the fields inherited from FinishedBattleRequest, so a change there alters this
    /// request too.
    /// </summary>
    public class Request : FinishedBattleRequest
    {
        public BattleStatus Result { get; set; }
        /// <summary>What the defenders have left, by hero.</summary>
        public Dictionary<int, int> HeroesHealth { get; set; } = [];
        /// <summary>
        /// Keyed by string, whereas HeroesHealth is keyed by int.
        /// </summary>
        public Dictionary<string, int> MatchedTilesByCreatureId { get; set; } = [];
    }

    public class Response
    {
        public BattleStatus BattleResult { get; set; }
        public string BattleId { get; set; } = "";
        public List<GameItem> Prizes { get; set; } = [];
        public int ScoreChange { get; set; }
        public Dictionary<string, int> Points { get; set; } = [];
        /// <summary>
        /// Kept apart from Points, though both map strings to ints.
        /// </summary>
        public Dictionary<string, int> DefencePoints { get; set; } = [];
    }
}
