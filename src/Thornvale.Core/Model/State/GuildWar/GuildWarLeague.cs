namespace Thornvale.Core.Model.State;

public enum GuildWarLeague
{
    UNDEFINED,
    WOODEN,
    BRONZE,
    SILVER,
    GOLD,
    PLATINUM,
    DIAMOND,
    CHALLENGER,
}
