using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Protocol;
using Thornvale.Server.Rest;
using Thornvale.Server.Storage;

namespace Thornvale.Server;

/// <summary>
/// The game server: HTTP for signing in and downloads, and the game's own protocol beside it. It encrypts nothing, so only this computer reaches it.
/// </summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Whoever still takes no answer when the server ends is cut off after so long.</summary>
    static readonly TimeSpan LastWords = TimeSpan.FromSeconds(3);

    readonly WebApplication _app;
    readonly Database _database;
    readonly string _data;
    readonly long _started = Stopwatch.GetTimestamp();

    GameServer(ServerOptions options, GameWorld world, Database database)
    {
        (_database, _data) = (database, options.DataFolder);
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.Logging.ClearProviders().AddFilter("Microsoft", LogLevel.Warning).AddSimpleConsole(console => console.SingleLine = true);
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None); // whoever starts the server learns why it does not start
        if (options.Failed is { } failed) builder.Logging.AddProvider(new ErrorLog(failed));
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.MaxRequestBodySize = 64 << 10;
            kestrel.Listen(IPAddress.Loopback, options.HttpPort);
            kestrel.Listen(IPAddress.Loopback, options.GamePort, listen => listen.UseConnectionHandler<GameConnection>());
        });

        var services = builder.Services;
        services.Configure<HostOptions>(host => host.ShutdownTimeout = LastWords);
        if (!options.OwnsProcess) services.AddSingleton<IHostLifetime, GuestLifetime>();
        services.AddSingleton(this).AddGame(options, world).AddSingleton(database).AddHostedService<FusionMonths>();

        _app = builder.Build();
        _app.Use(HostCheck.Check);
        _app.MapAccounts();
        _app.MapAdverts();
        _app.MapContent(Path.Combine(AppContext.BaseDirectory, "content"));
    }

    public int HttpPort { get; private set; }
    public int GamePort { get; private set; }
    public TimeSpan UpTime => Stopwatch.GetElapsedTime(_started);

    /// <summary>The time in the game, which may be ahead of the computer's.</summary>
    public DateTimeOffset Now => DateTimeOffset.FromUnixTimeSeconds(Get<GameClock>().Now);

    public Maintenance Maintenance => Get<Maintenance>();

    /// <summary>One of the services that routes ask for.</summary>
    public T Get<T>() where T : notnull => _app.Services.GetRequiredService<T>();

    /// <summary>Moves the game's time to the beginning of its next day.</summary>
    public async Task GoToTomorrow()
    {
        await _app.Services.GetRequiredService<GameClock>().GoToTomorrow();
        await _app.Services.GetRequiredService<Connections>().PushToAll<ServerMaintenanceBroadcast>(Maintenance.Plan); // any message tells the time
    }

    /// <summary>Serves another world from now on. Players load it at once.</summary>
    /// <returns>False if players see nothing new in it; then nobody is disturbed.</returns>
    public async Task<bool> Reload(WorldContent world)
    {
        if (!_app.Services.GetRequiredService<GameWorld>().Replace(world)) return false;
        await _app.Services.GetRequiredService<Connections>().PushLogicReload();
        return true;
    }

    public static async Task<GameServer> Start(ServerOptions options, GameWorld world)
    {
        // Opened before the rest is built: a game that waits for another one's place fails here every two seconds, and nobody could clear away half a server.
        var database = new Database(options.DataFile);
        GameServer? server = null;
        try
        {
            server = new(options, world, database);
            ServerPorts.Forget(options.DataFolder);
            await server._app.StartAsync();
        }
        catch
        {
            await (server?.DisposeAsync() ?? database.DisposeAsync()); // what runs beside the players has begun already when a port is taken
            throw;
        }
        var ports = server._app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses
            .Select(address => new Uri(address).Port).ToArray();
        (server.HttpPort, server.GamePort) = (ports[0], ports[1]);
        new ServerPorts(ports[0], ports[1]).Write(options.DataFolder);
        _ = Task.Run(() => ModelJson.Prepare([typeof(Gamestate)])); // or the first player would wait for it
        return server;
    }

    /// <summary>Until the process is asked to end.</summary>
    public Task Run() => _app.WaitForShutdownAsync();

    /// <summary>Leaves the process and its signals to whoever started the server.</summary>
    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }

    /// <summary>Running requests are finished and answered first.</summary>
    public async ValueTask DisposeAsync()
    {
        await _app.StopAsync();
        ServerPorts.Forget(_data);
        await _app.DisposeAsync();
        await _database.DisposeAsync();
    }
}
