using System.Security.Cryptography;
using System.Text;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Frames;
using Thornvale.Core.Net.Messages;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.Storage;
using Thornvale.Server.World;

namespace Thornvale.Server.Protocol;

/// <summary>
/// Answers a player's request once: what it changes is stored together with the answer before the answer leaves, so that a request
/// that comes again because its answer was lost does not act again.
/// </summary>
public sealed class RequestHandler(Database database, PlayerStore players, GameWorld world, Maintenance maintenance, Envelope envelope, GameClock clock, PlayerDetails details,
    IEnumerable<Renewal> renewals, IEnumerable<Route> routes, ILogger<RequestHandler> log)
{
    readonly Dictionary<string, Route> _routes = routes.ToDictionary(route => route.Name);

    /// <summary>Replies on these routes have no place for the state: the client would not read it.</summary>
    readonly HashSet<string> _withoutState = [.. typeof(IKivMessage).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IKivMessage)) && !type.IsAssignableTo(typeof(IGamestateMessage)))
        .Select(type => ((IKivMessage)Activator.CreateInstance(type)!).Name)];

    sealed record Answer(string? Response, PartChange[] Sent);

    public async Task<MessageBase> Handle(int playerId, string session, GameLogicMessage request)
    {
        var requestId = 0;
        try
        {
            requestId = ModelJson.Read<MessageRequestBase>(request.Payload)?.RequestId ?? 0;
            var route = _routes.GetValueOrDefault(request.Name)
                ?? throw new RequestRefused(ServerError.UNKNOWN_ROUTE, $"There is no route \"{request.Name}\".");
            if (request.Payload.Length > route.LongestRequest) throw new RequestRefused(ServerError.LIMIT_REACHED, "This request is too long.");
            return route switch
            {
                SharedRoute shared => envelope.Reply(route.Name, requestId, shared.Response),
                PlayerRoute own => Message(await Handle(playerId, session, own, request.Payload, requestId)),
                _ => throw new NotSupportedException($"Routes of type {route.GetType().BaseType} are never asked."),
            };
        }
        catch (RequestRefused e) { return Message(envelope.Refusal(requestId, e.Error, e.Message)); }
        catch (JsonException e) { return Message(envelope.Refusal(requestId, ServerError.BAD_REQUEST, e.Message)); }
        catch (Exception e)
        {
            log.LogError(e, "Request {Id} to {Route} of player {Player} failed", requestId, request.Name, playerId);
            return Message(envelope.Refusal(requestId, ServerError.INTERNAL_ERROR, "The server has made a mistake."));
        }

        GameLogicMessage Message(string reply) => new() { Name = request.Name, Payload = reply };
    }

    async Task<string> Handle(int playerId, string session, PlayerRoute route, string payload, int requestId)
    {
        var player = await players.Take(playerId);
        try
        {
            (player.State.ActiveFeatures, player.State.ABTests) = world.Switches; // nobody's own
            var hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(route.Name + payload)));
            if (player.Newest.Session != session) player.Newest = (session, NewestAnswered(session));
            var answer = requestId > player.Newest.Request ? null : Answered(session, requestId, hash);
            answer ??= await Act(player, session, route, payload, requestId, hash);
            return Reply(route, requestId, answer, player);
        }
        catch
        {
            players.Forget(player);
            throw;
        }
        finally { player.Lock.Release(); }
    }

    async Task<Answer> Act(Player player, string session, PlayerRoute route, string payload, int requestId, string hash)
    {
        var request = new PlayerRequest(player, world.Config, clock.Now);
        foreach (var renewal in renewals) renewal.Renew(request);
        var answer = new Answer(route.Answer(request, payload), [.. request.Sent]);
        if (!request.Acts) return answer;
        var rows = PlayerStore.Rows(player, request.Changed, request.Remembered);
        await database.Write(connection =>
        {
            if (connection.Value<int?>("SELECT player FROM session WHERE id = @0", session) != player.Id)
                throw new RequestRefused(ServerError.NOT_ALLOWED, "This session has ended. Sign in again.");
            PlayerStore.Save(connection, player.Id, rows);
            foreach (var write in request.OtherWrites) write(connection);
            connection.Run("INSERT INTO answer (session, request, payload, response, parts) VALUES (@0, @1, @2, @3, @4)",
                session, requestId, hash, answer.Response, string.Join(' ', answer.Sent.Select(change => change.Part).Distinct()));
        });
        player.Newest = (session, Math.Max(requestId, player.Newest.Request));
        _ = details.Changed(player.Id, player.State, request.Changed);
        return answer;
    }

    int NewestAnswered(string session) =>
        database.Read(connection => connection.Value<int?>("SELECT max(request) FROM answer WHERE session = @0", session)) ?? 0;

    /// <summary>The stored answer to a request that has come before.</summary>
    Answer? Answered(string session, int requestId, string hash)
    {
        var (payload, answer) = database.Read(connection => connection.List(
            row => (row.GetString(0), new Answer(row.IsDBNull(1) ? null : row.GetString(1),
                [.. row.GetString(2).Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => new PartChange(part))])),
            "SELECT payload, response, parts FROM answer WHERE session = @0 AND request = @1", session, requestId)).FirstOrDefault();
        return answer == null || payload == hash ? answer : throw new RequestRefused(ServerError.BAD_REQUEST, $"Request {requestId} was another one.");
    }

    string Reply(Route route, int requestId, Answer answer, Player player)
    {
        player.Unsent.UnionWith(answer.Sent);
        return envelope.Reply(requestId, answer.Response, json =>
        {
            if (player.Unsent.Count == 0 || _withoutState.Contains(route.Name)) return;
            // Nobody's own, so it goes along until all have heard of it.
            player.State.ServerMaintenance = maintenance.Plan;
            if (maintenance.Plan.Enabled) player.Unsent.Add(new(nameof(Gamestate.ServerMaintenance)));
            var parts = player.Unsent.ToLookup(change => change.Part, change => change.Key);
            player.Unsent.Clear();
            json.WritePropertyName("Gamestate");
            json.WriteStartObject();
            foreach (var part in parts) Member(json, part.Key, player.Write(part.Key, part));
            Member(json, nameof(Gamestate.DirtableData),
                ModelJson.Write(new DirtableData { Counter = ++player.Updates, FullGamestate = parts.Count == Player.Parts.Count }));
            json.WriteEndObject();
        });
    }

    static void Member(JsonTextWriter json, string name, string value)
    {
        json.WritePropertyName(name);
        json.WriteRawValue(value);
    }
}
