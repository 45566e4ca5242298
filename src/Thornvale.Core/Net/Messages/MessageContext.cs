using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Core.Net.Messages;

/// <summary>
/// What all messages share: the live objects that replies are merged into, and who wants to know. They reach it through their
/// connection, so a route's class needs no constructor.
/// </summary>
public sealed record MessageContext(
    Gamestate Gamestate, GuildDetails GuildDetails, GameConfig GameConfig, IServerClock ServerClock, SignalBus SignalBus, KivConnectionStats Stats,
    RequestId RequestId, NetworkLog Log)
{
    public GuildWarState GuildWarState { get; } = new();
}
