namespace Thornvale.Client.Services.GuildWar;

/// <summary>Whether the player may do something in the war now.</summary>
public enum WarActionResult
{
    OK,
    WRONG_PHASE,
    LACK_OF_PERMISSIONS,
    NOT_PARTICIPATING,
    TEAM_LOCKED,
}

public static class WarActionResultExtensions
{
    public static bool Success(this WarActionResult result) => result == WarActionResult.OK;
}
