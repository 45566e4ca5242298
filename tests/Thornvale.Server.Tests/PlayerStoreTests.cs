using Microsoft.AspNetCore.Connections;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;
using Thornvale.Server.Protocol;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Tests;

public sealed class PlayerStoreTests : IDisposable
{
    readonly TestPlayer _player = new();

    Player Player => _player.Player;
    PlayerStore Store => _player.Get<PlayerStore>();

    public void Dispose() => _player.Dispose();

    Task Save(IEnumerable<KeyValuePair<string, string?>> rows) => _player.Get<Database>().Write(connection => PlayerStore.Save(connection, Player.Id, rows));

    [Fact]
    public async Task A_player_who_returns_during_a_request_waits_for_its_end()
    {
        var leaving = Store.Leave(Player.Id);
        var returned = Store.Take(Player.Id);
        await Save([new("HeroId", "7")]);
        Assert.False(returned.IsCompleted);

        Player.Lock.Release();
        await leaving;
        Assert.Equal(7, (await returned).State.HeroId);
    }

    [Fact]
    public async Task Who_came_back_before_his_old_connection_has_ended_hears_all_that_happens_to_him()
    {
        var connections = _player.Get<Connections>();
        var (lost, returned) = (Connect(), Connect());
        connections.Add(lost);
        var leaving = connections.Remove(lost); // a request holds him
        connections.Add(returned);
        Player.Updates = 1; // and has answered the new connection
        Player.Lock.Release();
        await leaving;
        Assert.Same(Player, await Store.Take(Player.Id));

        Player.Lock.Release();
        await connections.Remove(returned);
        Assert.NotSame(Player, await Store.Take(Player.Id));

        ClientLink Connect() => new(new DefaultConnectionContext()) { PlayerId = Player.Id };
    }

    [Fact]
    public async Task Only_changed_items_travel_and_all_are_there_after_a_reload()
    {
        var client = new Gamestate();
        Gear first = null!;
        await Act(request =>
        {
            foreach (int gift in Player.State.GearCollection.Keys) request.RemoveItem(s => s.GearCollection, gift);
            first = request.AddItem(s => s.GearCollection, id => new() { Id = id });
            request.AddItem(s => s.GearCollection, id => new() { Id = id });
            request.Change(s => s.GearCollection).Capacity = 50;
        });
        await Act(request => request.ChangeItem(s => s.GearCollection, first.Id).Level = 3);
        await Act(request => request.RemoveItem(s => s.GearCollection, first.Id + 1));
        await Act(request => Assert.Equal(first.Id + 2, request.AddItem(s => s.GearCollection, id => new() { Id = id }).Id));
        await Act(request => request.Change(s => s.GearCollection).Capacity = 60);

        Player.Lock.Release();
        await Store.Leave(Player.Id);
        Assert.Equal(Parse(Player.State), Parse((await Store.Take(Player.Id)).State), JToken.EqualityComparer); // items in any order
        Assert.Equal([3, 0], client.GearCollection.AllItems.Select(gear => gear.Level));
        Assert.Equal(60, client.GearCollection.Capacity);

        static JToken Parse(Gamestate state) => JToken.Parse(ModelJson.Write(state));

        async Task Act(Action<PlayerRequest> act)
        {
            var request = _player.Request();
            act(request);
            await Save(PlayerStore.Rows(Player, request.Changed, request.Remembered));
            var sent = request.Sent.ToLookup(change => change.Part, change => change.Key);
            ModelJson.Populate($"{{{string.Join(',', sent.Select(part => $"\"{part.Key}\":{Player.Write(part.Key, part)}"))}}}", client);
        }
    }

    [StoredAs("PlayerMaps")]
    sealed class Copy;

    [Fact]
    public void Nothing_is_stored_without_a_name_or_under_that_of_another_class()
    {
        var request = _player.Request();
        request.Memory<PlayerMaps>();
        Assert.Throws<ArgumentException>(request.Memory<Copy>);
        Assert.Throws<ArgumentException>(request.Memory<object>);
    }
}
