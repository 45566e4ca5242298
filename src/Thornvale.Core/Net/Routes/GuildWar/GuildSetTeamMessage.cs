/*
 * Defines the guild_war/SetTeam call, whose request describes a whole team: its slot, id, heroes,
 * dragon, name, leader and power.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildSetTeamMessage : GuildWithResponseMessage<GuildSetTeamMessage.Request, BaseResponseMsg>
{
    public override string Name => "guild_war/SetTeam";

    public class Request : BaseRequestMsg
    {
        public int Index { get; set; }
        public string TeamId { get; set; } = "";
        public int[] Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public string Name { get; set; } = "";
        /// <summary>
        /// An index, not a hero id like DragonId is for the dragon.
        /// </summary>
        public int LeaderIndex { get; set; }
        public int Power { get; set; }
    }
}
