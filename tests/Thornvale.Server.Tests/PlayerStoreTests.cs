using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Tests;

public sealed class PlayerStoreTests : IAsyncLifetime
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-players-").FullName;
    readonly Database _database;
    readonly PlayerStore _store;
    int _id;

    public PlayerStoreTests()
    {
        _database = new(Path.Combine(_folder, "server.db"));
        _store = new(_database);
    }

    public async Task InitializeAsync() => _id = (await new Accounts(_database, _store, new NewPlayer(RunningServer.World())).SignIn("here")).PlayerId;

    public async Task DisposeAsync()
    {
        await _database.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public async Task A_player_who_returns_during_a_request_waits_for_its_end()
    {
        var player = await _store.Take(_id);
        var leaving = _store.Leave(_id);
        var returned = _store.Take(_id);
        await _database.Write(connection => PlayerStore.Save(connection, _id, [new("HeroId", "7")]));
        Assert.False(returned.IsCompleted);

        player.Lock.Release();
        await leaving;
        Assert.Equal(7, (await returned).State.HeroId);
    }

    [Fact]
    public async Task Only_changed_items_travel_and_all_are_there_after_a_reload()
    {
        var player = await _store.Take(_id);
        var client = new Gamestate();
        Gear first = null!;
        await Act(request =>
        {
            first = request.AddItem(s => s.GearCollection, id => new() { Id = id });
            request.AddItem(s => s.GearCollection, id => new() { Id = id });
            request.Change(s => s.GearCollection).Capacity = 50;
        });
        await Act(request => request.ChangeItem(s => s.GearCollection, first.Id).Level = 3);
        await Act(request => request.RemoveItem(s => s.GearCollection, first.Id + 1));
        await Act(request => Assert.Equal(first.Id + 2, request.AddItem(s => s.GearCollection, id => new() { Id = id }).Id));

        player.Lock.Release();
        await _store.Leave(_id);
        var state = ModelJson.Write((await _store.Take(_id)).State.GearCollection);
        Assert.Equal(ModelJson.Write(player.State.GearCollection), state);
        Assert.Equal([3, 0], client.GearCollection.AllItems.Select(gear => gear.Level));
        Assert.Equal(50, client.GearCollection.Capacity);

        async Task Act(Action<PlayerRequest> act)
        {
            var request = new PlayerRequest(player, new GameConfig(), 0);
            act(request);
            await _database.Write(connection => PlayerStore.Save(connection, _id, PlayerStore.Rows(player, request.Changed, request.Remembered)));
            ModelJson.Populate($"{{\"GearCollection\":{player.Write("GearCollection", request.Sent.Select(change => change.Key))}}}", client);
        }
    }
}
