namespace Thornvale.Client.Services.GuildWar;

public enum CanPlaceAimActionResult
{
    OK,
    WRONG_PHASE,
    LACK_OF_PERMISSIONS,
    NOT_PARTICIPATING,
    OVER_LIMIT,
    WRONG_FIELD,
}
