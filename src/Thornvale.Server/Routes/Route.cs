using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Frames;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Server.Routes;

/// <summary>
/// Answers the requests of one route. Every class that derives from one of the bases below is found by itself; its constructor may
/// ask for any service of the server.
/// </summary>
public abstract class Route
{
    static readonly ILookup<Type, string> Names =
        KivMessages.Create().OfType<IRequestMessage>().ToLookup(message => message.RequestType, message => message.Name);

    /// <summary>As it travels: "application/ClientVersion". The client's message says it, and its request leads there.</summary>
    public abstract string Name { get; }

    /// <summary>For routes whose request serves others, too.</summary>
    protected static string NameOf<TMessage>() where TMessage : IKivMessage, new() => new TMessage().Name;

    private protected static string NameFor<TRequest>() => Names[typeof(TRequest)].ToArray() is [var only] ? only
        : throw new InvalidOperationException($"{typeof(TRequest)} is the request of no message or of several, so the route that answers it must say its Name.");

    /// <summary>In characters. Whatever is longer is refused before anything is made of it.</summary>
    internal virtual int LongestRequest => 1 << 20;
}

/// <summary>A route that answers everybody the same, so that its response is packed once.</summary>
abstract class SharedRoute : Route
{
    internal abstract PackedBytes Response { get; }
}

/// <summary>A route that works with the player's state.</summary>
public abstract class PlayerRoute : Route
{
    /// <summary>Reads and answers a request; returns the response's JSON, or nothing.</summary>
    internal abstract string? Answer(PlayerRequest player, string payload);

    private protected static T Read<T>(string payload)
    {
        try { return ModelJson.Read<T>(payload) ?? throw new RequestRefused(ServerError.BAD_REQUEST, "The request is empty."); }
        catch (Newtonsoft.Json.JsonException e) { throw new RequestRefused(ServerError.BAD_REQUEST, e.Message); }
    }
}

/// <summary>Marks a route that reads or changes what players share, such as their guild: nobody else does meanwhile.</summary>
interface ISharing
{
    /// <summary>Whether this request does. Otherwise nobody has to wait.</summary>
    bool Shares(Player player, string payload) => true;
}

/// <summary>Marks a route for the tools of developers. Other servers don't have it.</summary>
interface IForDevelopers;

/// <summary>A route that changes the player's state and says no more.</summary>
public abstract class Route<TRequest> : PlayerRoute
{
    public override string Name => NameFor<TRequest>();

    protected abstract void Handle(PlayerRequest player, TRequest request);

    internal sealed override string? Answer(PlayerRequest player, string payload)
    {
        Handle(player, Read<TRequest>(payload));
        return null;
    }
}

/// <summary>A route with a response of its own; it may change the player's state too.</summary>
public abstract class Route<TRequest, TResponse> : PlayerRoute where TResponse : class
{
    public override string Name => NameFor<TRequest>();

    /// <returns>Nothing leaves the response out of the reply.</returns>
    protected abstract TResponse? Handle(PlayerRequest player, TRequest request);

    internal sealed override string? Answer(PlayerRequest player, string payload) =>
        Handle(player, Read<TRequest>(payload)) is { } response ? ModelJson.Write(response) : null;
}
