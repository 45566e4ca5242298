using Thornvale.Core.Model.Config;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Tests;

public class PlayerStoreTests
{
    [Fact]
    public async Task A_player_who_returns_during_a_request_waits_for_its_end()
    {
        var folder = Directory.CreateTempSubdirectory("thornvale-players-").FullName;
        await using (var database = new Database(Path.Combine(folder, "server.db")))
        {
            var store = new PlayerStore(database);
            var account = await new Accounts(database, store, new NewPlayer(new(new GameConfig(), RunningServer.Translations("")))).SignIn("here");
            var player = await store.Take(account.PlayerId);
            var leaving = store.Leave(player.Id);
            var returned = store.Take(player.Id);
            await database.Write(connection => PlayerStore.Save(connection, player.Id, [new("HeroId", "7")]));
            Assert.False(returned.IsCompleted);

            player.Lock.Release();
            await leaving;
            Assert.Equal(7, (await returned).State.HeroId);
        }
        Directory.Delete(folder, recursive: true);
    }
}
