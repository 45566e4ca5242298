using Thornvale.Core.Model.Json;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes;

/// <summary>
/// Answers the requests of one route. Every class that derives from one of the bases below is found by itself; its constructor may
/// ask for any service of the server.
/// </summary>
public abstract class Route
{
    /// <summary>As it travels: "application/ClientVersion".</summary>
    public abstract string Name { get; }

    /// <summary>Reads and answers a request; returns the response's JSON, or nothing.</summary>
    internal abstract string? Answer(PlayerRequest player, string payload);

    private protected static T Read<T>(string payload)
    {
        try { return ModelJson.Read<T>(payload) ?? throw new RequestRefused(ServerError.BAD_REQUEST, "The request is empty."); }
        catch (Newtonsoft.Json.JsonException e) { throw new RequestRefused(ServerError.BAD_REQUEST, e.Message); }
    }
}

/// <summary>A route that changes the player's state and says no more.</summary>
public abstract class Route<TRequest> : Route
{
    protected abstract void Handle(PlayerRequest player, TRequest request);

    internal sealed override string? Answer(PlayerRequest player, string payload)
    {
        Handle(player, Read<TRequest>(payload));
        return null;
    }
}

/// <summary>A route with a response of its own; it may change the player's state too.</summary>
public abstract class Route<TRequest, TResponse> : Route where TResponse : class
{
    /// <returns>Nothing leaves the response out of the reply.</returns>
    protected abstract TResponse? Handle(PlayerRequest player, TRequest request);

    internal sealed override string? Answer(PlayerRequest player, string payload) =>
        Handle(player, Read<TRequest>(payload)) is { } response ? ModelJson.Write(response) : null;
}
