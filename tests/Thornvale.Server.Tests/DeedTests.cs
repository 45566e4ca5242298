using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Frames;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>What one player does to another.</summary>
public sealed class DeedTests : IAsyncLifetime
{
    const string Coins = "coin";

    [StoredAs("Purse")]
    sealed record Purse(int Amount);

    sealed class HandOver : Route<HandOver.Request>
    {
        public override string Name => "test/HandOver";

        protected override void Handle(PlayerRequest player, Request request)
        {
            var left = player.State.GameItems.GetAmount(Coins) - request.Amount;
            player.Change(s => s.GameItems).Add(Coins, -request.Amount);
            player.Do(request.Receiver, new Purse(request.Amount));
            if (left < 0) throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "You don't have so many.");
        }

        public sealed record Request(int Receiver, int Amount);
    }

    sealed class PurseArrives : Deed<Purse>
    {
        protected override void Reach(PlayerRequest receiver, Purse what)
        {
            receiver.Change(s => s.GameItems).Add(Coins, what.Amount);
            receiver.Tell<WarUpdateBroadcast>(receiver.PlayerId);
        }
    }

    readonly RunningServer _running = new();
    TestClient _doer = null!, _receiver = null!;

    public async Task InitializeAsync()
    {
        await _running.InitializeAsync();
        (_doer, _receiver) = (await TestClient.SignIn(_running.Server, "doer"), await TestClient.SignIn(_running.Server, "receiver"));
        await _receiver.Request("application/GetGamestate");
        await _running.Server.Get<Transactions>().Act(_doer.UserId, player => player.Change(s => s.GameItems).Add(Coins, 10));
    }

    public async Task DisposeAsync()
    {
        _doer.Dispose();
        _receiver.Dispose();
        await _running.DisposeAsync();
    }

    [Fact]
    public async Task It_is_there_at_once_and_a_refused_one_never_happens()
    {
        Assert.Equal("NOT_ENOUGH_RESOURCES", (await Give(id: 1, 11)).Value<string>("ErrorName"));
        Assert.Equal(7, CoinsIn(await Give(id: 2, 3)));
        Assert.Equal(3, CoinsIn(await News(_receiver)));
        Assert.Equal(7, CoinsIn(await Give(id: 2, 3)));
        Assert.Equal(2, CoinsIn(await Give(id: 3, 5)));
        Assert.Equal(8, CoinsIn(await News(_receiver)));
    }

    [Fact]
    public async Task It_happens_once_when_the_server_is_killed_before_or_after_it_arrives()
    {
        var busy = await _running.Server.Get<PlayerStore>().Take(_receiver.UserId);
        Assert.Equal(7, CoinsIn(await Give(id: 1, 3)));
        await _running.StartAnother(); // the doer has paid, and the receiver has nothing yet
        busy.Lock.Release();
        Assert.Equal(3, CoinsIn(await News(_receiver)));

        for (var kill = 0; kill < 2; kill++)
        {
            (_doer, _receiver) = (await _doer.Return(_running.Server), await _receiver.Return(_running.Server));
            Assert.Equal(7, CoinsIn(await Give(id: 1, 3)));
            await _receiver.Send(TestClient.Message(kill + 2, "application/GetGamestate"));
            Assert.Equal(3, CoinsIn(await News(_receiver)));
            await _running.StartAnother();
        }
    }

    Task<JObject> Give(int id, int amount) => _doer.Repeat(id, "test/HandOver", new HandOver.Request(_receiver.UserId, amount));

    static async Task<JObject> News(TestClient client) => JObject.Parse(Assert.IsType<GameLogicMessage>(await client.Receive()).Payload);

    static int CoinsIn(JObject message)
    {
        var state = new Gamestate();
        ModelJson.Populate(message["Gamestate"]!.ToString(), state);
        return state.GameItems.GetAmount(Coins);
    }
}
