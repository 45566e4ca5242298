using System.Collections.Concurrent;
using Newtonsoft.Json;
using Thornvale.Core.Net.Frames;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Server.Protocol;

/// <summary>The clients that are connected now, one for each player.</summary>
public sealed class Connections(PlayerStore players, Envelope envelope)
{
    readonly ConcurrentDictionary<int, ClientLink> _links = [];

    public bool IsOnline(int player) => _links.ContainsKey(player);

    /// <summary>The same as long as he does not go away in between; null when he is away.</summary>
    public object? Find(int player) => _links.GetValueOrDefault(player);

    public int CountOthers(int player) => _links.Count(link => link.Key != player);

    /// <summary>Null when there are several, or nobody.</summary>
    public int? FindOnlyOther(int player) => _links.Keys.Where(other => other != player).Take(2).ToArray() is [var other] ? other : null;

    /// <summary>The player's older connection ends: without a word when it is the same client that came back. Nobody waits for it.</summary>
    public void Add(ClientLink link)
    {
        ClientLink? old = null;
        _links.AddOrUpdate(link.PlayerId, link, (_, before) => { old = before; return link; });
        _ = old?.Close(old.Session == link.Session
            ? null
            : new MessageDialogMessage
            {
                Flags = MessageDialogMessage.FlagsType.END_CONNECTION, Message = "You are playing somewhere else.", // no text: the client has its own words
            });
    }

    public async Task Remove(ClientLink link)
    {
        if (link.PlayerId > 0 && _links.TryRemove(new(link.PlayerId, link))) await players.Leave(link.PlayerId, isBack: IsOnline);
    }

    /// <summary>Tells a player something that he did not ask for; nothing happens when he is away.</summary>
    public Task Push<TMessage>(int player, object? response) where TMessage : IKivMessage, new() =>
        _links.TryGetValue(player, out var link) ? link.SendFrame(Write(Players.Push.Of<TMessage>(player, response))) : Task.CompletedTask;

    /// <summary>The same for many. What all of them hear is written once: some rooms are full.</summary>
    /// <param name="owner">Whose own pushes carry more.</param>
    /// <param name="more">Writes what stands beside the response there.</param>
    public void Push(IEnumerable<Push> pushes, int owner = 0, Action<string, JsonTextWriter>? more = null)
    {
        var (last, frame) = (default(Push), Array.Empty<byte>());
        foreach (var push in pushes)
        {
            if (!_links.TryGetValue(push.PlayerId, out var link)) continue;
            if (push.PlayerId == owner)
            {
                _ = link.SendFrame(Write(push, json => more?.Invoke(push.Route, json)));
                continue;
            }
            if (last with { PlayerId = push.PlayerId } != push) (last, frame) = (push, Write(push));
            _ = link.SendFrame(frame);
        }
    }

    byte[] Write(Push push, Action<JsonTextWriter>? more = null) =>
        ClientLink.Write(new GameLogicMessage { Name = push.Route, Payload = envelope.Push(push.Response, more) });

    /// <summary>The client loads the world anew.</summary>
    public Task PushLogicReload(int player) => Push<LogicReloadedBroadcast>(player, new MessageResponseBase { Status = true });
    public Task PushLogicReload() => Task.WhenAll(_links.Keys.Select(PushLogicReload));

    public Task PushToAll<TMessage>(object response) where TMessage : IKivMessage, new() =>
        Task.WhenAll(_links.Keys.Select(player => Push<TMessage>(player, response)));
}
