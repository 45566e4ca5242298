/*
 * Defines the guild/JoinResponded call, whose reply is a single accept flag.
 */
namespace Thornvale.Core.Net.Routes;

public class ClanJoinRespondedMessage : GuildWithResponseMessage<BaseRequestMsg, ClanJoinRespondedResponse>
{
    public override string Name => "guild/JoinResponded";
}

public class ClanJoinRespondedResponse
{
    public bool accept { get; set; }
}
