/*
 * Defines the guild/ChangeMemberRank call, whose request names a member, the rank with its gender,
 * and whether to swap ranks.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildChangeMemberRankMessage : GamestateWithGuildMessage<GuildChangeMemberRankMessage.Request>
{
    public override string Name => "guild/ChangeMemberRank";

    public class Request : BaseRequestMsg
    {
        public int userId { get; set; }
        public GuildMemberRank rank { get; set; }
        public Gender rankGender { get; set; }
        public bool swapRank { get; set; }
    }
}
