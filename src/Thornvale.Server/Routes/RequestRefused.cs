namespace Thornvale.Server.Routes;

/// <summary>Ends a request with an error that the player's client can read. Nothing that the route changed is kept.</summary>
public sealed class RequestRefused(ServerError error, string message) : Exception(message)
{
    public ServerError Error => error;
}

/// <summary>The codes and names of errors as replies carry them.</summary>
public enum ServerError
{
    UNKNOWN_ROUTE = 2,
    BAD_REQUEST = 3,
    NOT_FOUND = 4,
    NOT_ENOUGH_RESOURCES = 5,
    NOT_ALLOWED = 6,
    LIMIT_REACHED = 7,

    /// <summary>A guild is full. Clients know it by this name.</summary>
    MaxAmountOfMembers = 8,

    /// <summary>This and the next are those of HTTP. While the game loads, clients take 1 for a lost network.</summary>
    INTERNAL_ERROR = 500,
    DISK_FULL = 507,
}
