/*
 * Names the guild/CheckIn route; its request adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildCheckInMessage : GamestateWithGuildMessage<BaseRequestMsg>
{
    public override string Name => "guild/CheckIn";
}
