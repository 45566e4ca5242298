using BenchmarkDotNet.Attributes;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Messages;
using Thornvale.Core.Net.Rest;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;
using Thornvale.Server.World;
using GameServer = Thornvale.Server.GameServer;

namespace Thornvale.Benchmarks.Net;

/// <summary>Small requests through the whole stack: the client, a socket on this computer, the server, and back.</summary>
public class RequestBenchmark
{
    const int Requests = 1000;

    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-benchmark-").FullName;
    readonly CheckLogicReloadMessage _reading = new();
    readonly SetGamePropertiesMessage _writing = new();
    GameServer _server = null!;
    KivConnection _connection = null!;

    sealed record Nobody : IUserAccount
    {
        public int UserId => 0;
        public string? AuthToken => null;
    }

    [GlobalSetup]
    public async Task Start()
    {
        _server = await GameServer.Start(new Server.ServerOptions(_folder),
            new GameWorld(new WorldContent(new GameConfig(), new(["en"], _ => new Dictionary<string, string>(), () => ""))));
        var time = TimeProvider.System;
        var log = new NetworkLog();
        var rest = new RestApi(new HttpClient(), new($"http://127.0.0.1:{_server.HttpPort}"), log, new DefaultReportingService(), time);
        var account = (await new AccountApi(rest, new Nobody()).AuthInstallationId(Guid.NewGuid().ToString(), default)).Response;
        _connection = new([_reading, _writing], new(new Gamestate(), new GuildDetails(), new GameConfig(), new ServerClock(time), new SignalBus(),
            new KivConnectionStats(time), new RequestId(), log), time);
        var connecting = _connection.Connect(account.User.UserId, account.GameServer, default);
        while (!connecting.IsCompleted) _connection.Tick();
    }

    [GlobalCleanup]
    public async Task Stop()
    {
        _connection.Disconnect(false);
        await _server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    [Benchmark]
    public void RoundTrip() => Play(1, writesOneIn: int.MaxValue);

    [Benchmark(OperationsPerInvoke = Requests)]
    public void ManyAtOnce() => Play(Requests, writesOneIn: int.MaxValue);

    [Benchmark(OperationsPerInvoke = Requests)]
    public void ManyAtOnceWithOneWriteInTen() => Play(Requests, writesOneIn: 10);

    void Play(int requests, int writesOneIn)
    {
        var open = requests;
        for (var i = 1; i <= requests; i++)
        {
            if (i % writesOneIn == 0) _writing.Send(new() { GameProperties = new() { ["mark"] = i } }, Finish);
            else _reading.Send(new(), Finish);
        }
        while (open > 0) _connection.Tick();

        void Finish(MessageResult result)
        {
            if (!result.Success) throw new InvalidOperationException(result.ErrorMessage);
            open--;
        }
    }
}
