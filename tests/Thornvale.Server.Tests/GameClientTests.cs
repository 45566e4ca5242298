using System.Diagnostics;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Rest;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;
using Thornvale.Server.Players;

namespace Thornvale.Server.Tests;

/// <summary>The game's own client and the server understand each other.</summary>
public class GameClientTests(RunningServer running) : IClassFixture<RunningServer>
{
    sealed class Player : IUserAccount
    {
        public Account Account { get; set; }
        public int UserId => Account.User.UserId;
        public string? AuthToken => Account.JWT?.Token;
    }

    [Fact]
    public async Task A_player_signs_in_plays_and_returns_after_a_lost_connection()
    {
        var time = TimeProvider.System;
        var log = new NetworkLog();
        var player = new Player();
        var rest = new RestApi(new HttpClient(), new($"http://127.0.0.1:{running.Server.HttpPort}"), log, new DefaultReportingService(), time);
        Assert.True((await new HealthCheckApi(rest).HealthCheck(default)).Success);
        player.Account = (await new AccountApi(rest, player).AuthInstallationId(Guid.NewGuid().ToString(), default)).Response;
        Assert.True(player.Account.JWT!.IsValid(time));

        var properties = new SetGamePropertiesMessage();
        var config = new GetConfigMessage();
        var gamestate = new GetGamestateMessage();
        var news = new WarUpdateBroadcast();
        var context = new MessageContext(new Gamestate(), new GuildDetails(), new GameConfig(), new ServerClock(time), new SignalBus(),
            new KivConnectionStats(time), new RequestId(), log);
        var connection = new KivConnection([properties, config, gamestate, news], context, time);
        Assert.True(await Play(connection, connection.Connect(player.UserId, player.Account.GameServer, default)));
        Assert.True((await Play(connection, config.SendAsync(new()))).Success);
        Assert.True((await Play(connection, gamestate.SendAsync(new()))).Success);
        Assert.Equal(1, context.Gamestate.Commander.Level);

        var waiting = properties.SendAsync(new() { GameProperties = new() { ["mark"] = "kept" } });
        connection.DebugDisconnect();
        Assert.False(waiting.IsCompleted);
        Assert.True(await Play(connection, connection.Connect(player.UserId, player.Account.GameServer, default)));
        connection.ResendAllNotAcknowledged();
        Assert.True((await Play(connection, waiting)).Success);
        Assert.Equal("kept", context.Gamestate.GameProperties.All["mark"]);

        var heard = new TaskCompletionSource<int>();
        using var listening = context.SignalBus.Subscribe<OnGamestateChangedSignal>(() => heard.SetResult(context.Gamestate.GameItems.GetAmount("coin")));
        await running.Server.Get<Transactions>().Act(player.UserId, request =>
        {
            request.Change(s => s.GameItems).Add("coin", 5);
            request.Tell<WarUpdateBroadcast>(request.PlayerId);
        });
        Assert.Equal(5, await Play(connection, heard.Task));
        connection.Disconnect(false);
    }

    static async Task<T> Play<T>(KivConnection connection, Task<T> task)
    {
        var started = Stopwatch.GetTimestamp();
        while (!task.IsCompleted)
        {
            Assert.True(Stopwatch.GetElapsedTime(started) < TimeSpan.FromMinutes(1), $"The connection is {connection.Status}.");
            connection.Tick();
            await Task.Yield();
        }
        return await task;
    }
}
