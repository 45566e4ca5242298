using System.Collections.Concurrent;
using Newtonsoft.Json;
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Net.Frames;
using Thornvale.Server.Players;

namespace Thornvale.Server.Protocol;

/// <summary>The clients that are connected now, one for each player.</summary>
public sealed class Connections(PlayerStore players, Envelope envelope)
{
    readonly ConcurrentDictionary<int, ClientLink> _links = [];

    public bool IsOnline(int player) => _links.ContainsKey(player);

    /// <summary>The same as long as he does not go away in between; null when he is away.</summary>
    public object? Find(int player) => _links.GetValueOrDefault(player);

    public int CountOthers(int player) => _links.Count(link => link.Key != player);

    /// <summary>The player's older connection ends: without a word when it is the same client that came back. Nobody waits for it.</summary>
    public void Add(ClientLink link)
    {
        ClientLink? old = null;
        _links.AddOrUpdate(link.PlayerId, link, (_, before) => { old = before; return link; });
        _ = old?.Close(old.Session == link.Session
            ? null
            : new MessageDialogMessage { Flags = MessageDialogMessage.FlagsType.END_CONNECTION, Message = "You are playing somewhere else." });
    }

    public async Task Remove(ClientLink link)
    {
        if (link.PlayerId > 0 && _links.TryRemove(new(link.PlayerId, link))) await players.Leave(link.PlayerId, isBack: IsOnline);
    }

    /// <summary>Tells a player something that he did not ask for; nothing happens when he is away.</summary>
    /// <param name="more">Writes what stands beside the response.</param>
    public Task Push(int player, string route, object? response, Action<JsonTextWriter>? more = null) => _links.TryGetValue(player, out var link)
        ? link.Send(new GameLogicMessage { Name = route, Payload = envelope.Push(response, more) })
        : Task.CompletedTask;

    /// <summary>The client loads the world anew.</summary>
    public Task PushLogicReload(int player) => Push(player, "application/LogicReloaded", new MessageResponseBase { Status = true });
    public Task PushLogicReload() => Task.WhenAll(_links.Keys.Select(PushLogicReload));

    public Task PushToAll(string route, object response) => Task.WhenAll(_links.Keys.Select(player => Push(player, route, response)));
}
