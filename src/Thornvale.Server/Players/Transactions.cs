using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Protocol;
using Thornvale.Server.Quests;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>
/// What players do, and what happens to them: what is due by now comes first, then all is stored together, and only then do those hear of it whom it concerns.
/// </summary>
public sealed class Transactions(Database database, PlayerStore players, GameWorld world, GameClock clock, PlayerDetails details, Connections connections,
    StateNews news, WaitingDeeds deeds, SharedStore shared, IEnumerable<Renewal> renewals, IEnumerable<Tally> tallies, ILogger<Transactions> log)
{
    /// <summary>What has failed for whom, and until when it is left out. It outlives connections: a game whose first request fails connects anew.</summary>
    readonly ConcurrentDictionary<(int Player, object What), long> _leftOut = [];

    /// <summary>Something happens to a player that he has not asked for. He hears of it with his next request, unless it tells him at once.</summary>
    /// <param name="isSharing">It also reads or changes what players share.</param>
    public Task Act(int playerId, Action<PlayerRequest> action, bool isSharing = false) => Hold(playerId, async player =>
    {
        var request = Begin(player);
        action(request);
        Count(request);
        await End(player, request);
        return request;
    }, shares: _ => isSharing);

    /// <summary>
    /// Nobody else reads or changes the player meanwhile. What he does to others reaches those who are online when he is free again, since nobody may wait for one
    /// player while he holds another.
    /// </summary>
    /// <param name="act">Returns what it has ended, if anything.</param>
    /// <param name="shares">Whether it also reads or changes what players share.</param>
    public async Task Hold(int playerId, Func<Player, Task<PlayerRequest?>> act, Func<Player, bool>? shares = null)
    {
        PlayerRequest? done;
        var player = await players.Take(playerId);
        try { done = shares?.Invoke(player) == true ? await shared.Hold(() => act(player)) : await act(player); }
        catch
        {
            players.Forget(player);
            throw;
        }
        finally { player.Lock.Release(); }
        if (done != null) await Reach(done);
    }

    /// <summary>Something happens to what players share, and none of them has done it.</summary>
    public async Task Share(Action<Consequences> action)
    {
        var done = await shared.Hold(async () =>
        {
            var consequences = new Consequences(clock.Now);
            action(consequences);
            if (consequences.OtherWrites.Count + consequences.Deeds.Count > 0) await database.Write(connection => Store(connection, consequences));
            connections.Push(consequences.Pushes);
            return consequences;
        });
        await Reach(done);
    }

    void Store(SqliteConnection connection, Consequences what)
    {
        foreach (var write in what.OtherWrites) write(connection);
        foreach (var (receiver, deed) in what.Deeds) deeds.Add(connection, receiver, deed);
    }

    async Task Reach(Consequences done)
    {
        await Task.WhenAll(done.Deeds.Select(deed => deed.Receiver).Distinct().Where(connections.IsOnline).Select(Reach));
        foreach (var share in done.SharedLater)
        {
            try { await Share(share); }
            catch (Exception e) { log.LogError(e, "What was to follow for others is lost"); }
        }
    }

    /// <summary>What waits for a player is due whenever something happens to him, and so now.</summary>
    async Task Reach(int receiver)
    {
        try { await Act(receiver, _ => { }); }
        catch (Exception e) { log.LogError(e, "What was done to player {Player} has to wait for his next request", receiver); }
    }

    /// <summary>Inside <see cref="Hold"/>, as its end.</summary>
    public PlayerRequest Begin(Player player)
    {
        var request = new PlayerRequest(player, world.Config, clock.Now);
        Run(request, renewals, renewal => renewal.Renew(request));
        return request;
    }

    /// <summary>What the player has done counts for his quests, and goes along with the answer.</summary>
    public void Count(PlayerRequest request)
    {
        if (!request.Acts && request.Feats.Count == 0) return;
        Run(request, tallies, tally => tally.Count(request));
    }

    /// <summary>Whatever fails here costs the player one request a day, and not each one that follows.</summary>
    void Run<T>(PlayerRequest request, IEnumerable<T> all, Action<T> run) where T : class
    {
        foreach (var one in all.Where(one => _leftOut.GetValueOrDefault((request.PlayerId, one)) <= request.Now))
            try { run(one); }
            catch (Exception e)
            {
                log.LogError(e, "Player {Player} goes on without {What}", request.PlayerId, one.GetType().Name);
                _leftOut[(request.PlayerId, one)] = clock.Tomorrow;
                throw;
            }
    }

    /// <param name="also">Belongs to it: if this fails, nothing is stored.</param>
    public async Task End(Player player, PlayerRequest request, Action<SqliteConnection>? also = null)
    {
        if (request.Acts)
        {
            var rows = PlayerStore.Rows(player, request.Changed, request.Remembered);
            await database.Write(connection =>
            {
                also?.Invoke(connection);
                PlayerStore.Save(connection, player.Id, rows);
                Store(connection, request);
            });
            details.Changed(request);
        }
        player.Unsent.UnionWith(request.Sent);
        // A client that is still loading will ask for everything. The state of others is not ours to read.
        var pushes = request.Pushes.Where(push => push.PlayerId != player.Id || player.Updates > 0);
        connections.Push(pushes, player.Id, (route, json) => news.Write(json, route, player));
    }
}
