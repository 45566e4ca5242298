/*
 * Describes the routes for two pinned guild notes, the leader's message and the war message. Each
 * note has one route that sets its text and one that marks it read, and the read requests carry no
 * fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildLeaderMessageReadMessage : GamestateWithGuildMessage<GuildLeaderMessageReadMessage.Request>
{
    public override string Name => "guild/LeaderMessageRead";

    public class Request : BaseRequestMsg;
}

public class GuildSetLeaderMessageMessage : GamestateWithGuildMessage<GuildSetLeaderMessageMessage.Request>
{
    public override string Name => "guild/SetLeaderMessage";

    public class Request : BaseRequestMsg
    {
        public string Message { get; set; } = "";
    }
}

/// <summary>
/// The war note's routes start with guild_war/gs/guild, not with guild as the leader's do, so one
/// prefix cannot be used for both.
/// </summary>
public class GuildSetWarMessageMessage : GamestateWithGuildMessage<GuildSetWarMessageMessage.Request>
{
    public override string Name => "guild_war/gs/guild/SetWarPinnedMessage";

    public class Request : BaseRequestMsg
    {
        public string Message { get; set; } = "";
    }
}

public class GuildWarMessageReadMessage : GamestateWithGuildMessage<GuildWarMessageReadMessage.Request>
{
    public override string Name => "guild_war/gs/guild/WarPinnedMessageRead";

    public class Request : BaseRequestMsg;
}
