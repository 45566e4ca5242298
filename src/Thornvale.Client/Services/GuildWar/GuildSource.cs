namespace Thornvale.Client.Services.GuildWar;

public enum GuildSource
{
    PLAYER,
    OPPONENT,
}
