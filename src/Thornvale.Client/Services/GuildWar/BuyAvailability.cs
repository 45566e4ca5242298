namespace Thornvale.Client.Services.GuildWar;

public enum BuyAvailability
{
    AVAILABLE,
    NOT_ENOUGH_CURRENCY,
    LIMIT_REACHED,
    WRONG,
}

public enum UnlockAvailability
{
    AVAILABLE,
    NOT_ENOUGH_CURRENCY,
    NOT_AVAILABLE,
}
