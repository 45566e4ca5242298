using System.Collections.Concurrent;
using Thornvale.Server;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Testing;

/// <summary>The game's own server in this process, with the sample world and nobody in it. Its clock is that of the test.</summary>
public sealed class TestServer : IDisposable
{
    /// <summary>Nobody changes it, so all tests of a run share it.</summary>
    static readonly Lazy<GameWorld> World = new(() => new(SampleWorld.Load().Content));
    static readonly Lazy<GameWorld> WorldWithoutCalendars = new(() => new(SampleWorld.Load().Content with { Calendars = new() }));
    readonly string _data = Directory.CreateTempSubdirectory("thornvale-test-").FullName;

    readonly ConcurrentQueue<string> _errors = [];
    readonly Func<GameServer> _start;

    /// <summary>Not on the loop of the game, which has to wait for it.</summary>
    public TestServer(TimeProvider time, bool calendars, bool lessons, bool developer)
    {
        var options = new ServerOptions(_data) { Failed = (what, why) => _errors.Enqueue($"{what} {why}"), Time = time, Lessons = lessons, Developer = developer };
        var world = (calendars ? World : WorldWithoutCalendars).Value;
        _start = () => Task.Run(() =>
            GameServer.Start(options with { HttpPort = Server?.HttpPort ?? 0, GamePort = Server?.GamePort ?? 0 }, world)).GetAwaiter().GetResult();
        Server = _start();
    }

    public GameServer Server { get; private set; }
    public string[] Errors => [.. _errors];
    public string Address => $"http://127.0.0.1:{Server.HttpPort}";

    /// <summary>The server is gone for a while, with everybody's connection.</summary>
    public void Without(Action action)
    {
        Stop();
        action();
        Server = _start();
    }

    void Stop() => Task.Run(async () => await Server.DisposeAsync()).GetAwaiter().GetResult();

    /// <summary>Something happens to a player, as if a route had done it. His client hears of it with its next request.</summary>
    public void Act(int playerId, Action<PlayerRequest> action) => Task.Run(() => Server.Get<Transactions>().Act(playerId, action)).GetAwaiter().GetResult();

    public void Dispose()
    {
        Stop();
        Directory.Delete(_data, recursive: true);
    }
}
