using Thornvale.Core.Net.Messages;

namespace Thornvale.Server.Players;

/// <summary>Something that a player hears without having asked.</summary>
/// <param name="Response">Nothing when the route only brings his state.</param>
public readonly record struct Push(int PlayerId, string Route, object? Response)
{
    public static Push Of<TMessage>(int playerId, object? response) where TMessage : IKivMessage, new() => new(playerId, new TMessage().Name, response);
}
