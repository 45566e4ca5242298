namespace Thornvale.Core.Model.Config;

public enum GuildMemberRankFamily
{
    SQUAD,
    GUARD,
    LEADERSHIP,
}
