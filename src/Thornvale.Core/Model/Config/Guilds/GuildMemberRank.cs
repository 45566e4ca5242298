namespace Thornvale.Core.Model.Config;

public enum GuildMemberRank
{
    SQUAD_1,
    SQUAD_2,
    SQUAD_3,
    SQUAD_4,
    GUARD_1,
    GUARD_2,
    GUARD_3,
    VICE_LEADER,
    LEADER,
}
