using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Net.Frames;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Protocol;

/// <summary>
/// Answers a player's request once: what it changes is stored together with the answer before the answer leaves, so that a request
/// that comes again because its answer was lost does not act again.
/// </summary>
public sealed class RequestHandler(Database database, Transactions transactions, Envelope envelope, StateNews news, IEnumerable<Route> routes,
    ILogger<RequestHandler> log)
{
    /// <summary>So many of the latest requests may come again. Those that are under way when a connection breaks are far fewer.</summary>
    const int Kept = 100;

    readonly Dictionary<string, Route> _routes = routes.ToDictionary(route => route.Name);

    sealed record Answer(string? Response, PartChange[] Sent);

    /// <summary>Ends when the reply has left.</summary>
    public async Task Handle(ClientLink client, GameLogicMessage request)
    {
        var requestId = 0;
        string refusal;
        try
        {
            requestId = ModelJson.Read<MessageRequestBase>(request.Payload)?.RequestId ?? 0;
            var route = _routes.GetValueOrDefault(request.Name)
                ?? throw new RequestRefused(ServerError.UNKNOWN_ROUTE, $"There is no route \"{request.Name}\".");
            if (request.Payload.Length > route.LongestRequest) throw new RequestRefused(ServerError.LIMIT_REACHED, "This request is too long.");
            await (route switch
            {
                SharedRoute shared => client.Send(envelope.Reply(route.Name, requestId, shared.Response)),
                PlayerRoute own => Handle(client, own, request.Payload, requestId),
                _ => throw new NotSupportedException($"Routes of type {route.GetType().BaseType} are never asked."),
            });
            return;
        }
        catch (RequestRefused e) { refusal = envelope.Refusal(requestId, e.Error, e.Message); }
        catch (JsonException e) { refusal = envelope.Refusal(requestId, ServerError.BAD_REQUEST, e.Message); }
        catch (SqliteException e) when (e.SqliteErrorCode == Database.DiskFull)
        {
            refusal = envelope.Refusal(requestId, ServerError.DISK_FULL, "The disk is full, so nothing more can be kept. Make some room on it, and try again.");
        }
        catch (Exception e)
        {
            log.LogError(e, "Request {Id} to {Route} of player {Player} failed", requestId, request.Name, client.PlayerId);
            refusal = envelope.Refusal(requestId, ServerError.INTERNAL_ERROR, "The server has made a mistake.");
        }
        await client.Send(new GameLogicMessage { Name = request.Name, Payload = refusal });
    }

    async Task Handle(ClientLink client, PlayerRoute route, string payload, int requestId)
    {
        var sent = Task.CompletedTask;
        await transactions.Hold(client.PlayerId, async player =>
        {
            PlayerRequest? request = null;
            var session = client.Session;
            var hash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(route.Name + payload)));
            if (player.Newest.Session != session) player.Newest = (session, NewestAnswered(session));
            if (requestId <= player.Newest.Request - Kept)
                throw new RequestRefused(ServerError.BAD_REQUEST, $"Nobody remembers whether request {requestId} has come before."); // no text: no player does that
            var answer = requestId > player.Newest.Request ? null : Answered(session, requestId, hash);
            if (answer == null)
            {
                request = transactions.Begin(player);
                var response = route.Answer(request, payload);
                transactions.Count(request);
                answer = new(response, [.. request.Sent]);
                await transactions.End(player, request, connection => Store(connection, player.Id, session, requestId, hash, answer));
                if (request.Acts) player.Newest = (session, Math.Max(requestId, player.Newest.Request));
            }
            player.Unsent.UnionWith(answer.Sent); // also what a push or a lost reply has told
            sent = client.Send(new GameLogicMessage
            {
                Name = route.Name, Payload = envelope.Reply(requestId, answer.Response, json => news.Write(json, route.Name, player)),
            });
            return request;
        }, shares: player => route is ISharing sharing && sharing.Shares(player, payload));
        await sent;
    }

    static void Store(SqliteConnection connection, int playerId, string session, int requestId, string hash, Answer answer)
    {
        if (connection.Value<int?>("SELECT player FROM session WHERE id = @0", session) != playerId)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This session has ended. Sign in again.");
        connection.Run("INSERT INTO answer (session, request, payload, response, parts) VALUES (@0, @1, @2, @3, @4)",
            session, requestId, hash, answer.Response, string.Join(' ', answer.Sent.Select(change => change.Part).Distinct()));
        connection.Run("DELETE FROM answer WHERE session = @0 AND request <= @1", session, requestId - Kept);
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
        if (answer != null && payload != hash)
            throw new RequestRefused(ServerError.BAD_REQUEST, $"Request {requestId} was another one."); // no text: no player does that
        return answer;
    }
}
