using Microsoft.Data.Sqlite;
using Thornvale.Server.Protocol;
using Thornvale.Server.Storage;
using Thornvale.Server.World;

namespace Thornvale.Server.Players;

/// <summary>
/// What players do, and what happens to them: what is due by now comes first, then all is stored together, and only then do those hear of it whom it concerns.
/// </summary>
public sealed class Transactions(Database database, PlayerStore players, GameWorld world, GameClock clock, PlayerDetails details, Connections connections,
    StateNews news, IEnumerable<Renewal> renewals)
{
    /// <summary>Something happens to a player that he has not asked for. He hears of it with his next request, unless it tells him at once.</summary>
    public async Task Act(int playerId, Action<PlayerRequest> action)
    {
        var player = await players.Take(playerId);
        try
        {
            var request = Begin(player);
            action(request);
            await End(player, request);
        }
        catch
        {
            players.Forget(player);
            throw;
        }
        finally { player.Lock.Release(); }
    }

    /// <summary>Only for the holder of the player's lock, who ends it too.</summary>
    public PlayerRequest Begin(Player player)
    {
        var request = new PlayerRequest(player, world.Config, clock.Now);
        foreach (var renewal in renewals) renewal.Renew(request);
        return request;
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
                foreach (var write in request.OtherWrites) write(connection);
            });
            details.Changed(request);
        }
        player.Unsent.UnionWith(request.Sent);
        foreach (var (receiver, route, response) in request.Pushes)
            _ = connections.Push(receiver, route, response, json =>
            {
                if (receiver == player.Id) news.Write(json, route, player); // the state of others is not ours to read
            });
    }
}
