/*
 * Defines the guild/JoinResponse call, which carries a user id and the decision.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildJoinResponseMessage : GamestateWithGuildMessage<GuildJoinResponseRequest>
{
    public override string Name => "guild/JoinResponse";
}

public class GuildJoinResponseRequest : BaseRequestMsg
{
    public int userId { get; set; }
    /// <summary>
    /// False until set, so an unfilled request declines.
    /// </summary>
    public bool accept { get; set; }
}
