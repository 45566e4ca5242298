using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Connections;
using Thornvale.Server;
using Thornvale.Server.Storage;
using Thornvale.Server.World;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>
/// The game server inside the program. Games with the same data share one: the first one's, whose place another takes as soon as it ends.
/// Who names a port joins whoever plays there, whatever his data. From then on he belongs into that world, or into his own if nobody
/// was there, and is asked before he gets into another one.
/// </summary>
sealed class LocalServer : IDisposable
{
    /// <summary>How long a server may take to begin, and to be missed.</summary>
    static readonly TimeSpan Soon = TimeSpan.FromSeconds(.1), Watch = TimeSpan.FromSeconds(2);

    /// <summary>How long a host may take to answer. Nobody should begin in another world because a computer is busy.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <summary>Stands for the world in the player's own data, whatever becomes of it.</summary>
    const string OwnWorld = "";

    readonly CancellationTokenSource _end = new();
    readonly TaskCompletionSource _started = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly ILog _log;
    readonly Func<Exception, Task<bool>>? _tryAgain;
    readonly Task<GameServer?> _server;
    readonly int? _port;
    readonly string _homeFile;
    volatile string _address = "http://127.0.0.1";
    volatile string? _home;

    /// <param name="port">Of HTTP, and the next one of the game; none takes any.</param>
    /// <param name="lessons">Whether new players go through them.</param>
    /// <param name="developer">Whether it answers the tools of developers.</param>
    /// <param name="tryAgain">Asked when the server does not start; without it nothing is tried again.</param>
    public LocalServer(string data, int? port, bool lessons, bool developer, ILog log, Func<Exception, Task<bool>>? tryAgain)
    {
        (_log, _tryAgain, _port, _homeFile) = (log, tryAgain, port, Path.Combine(data, $"host.{port}"));
        var options = new ServerOptions(Path.Combine(data, "server"))
        {
            HttpPort = port ?? 0, GamePort = port + 1 ?? 0, Lessons = lessons, Developer = developer, ReadWorld = today => SampleWorld.Load(today: today).Content,
            Failed = (what, why) => log.Write(LogLevel.Error, $"The local server: {what}", why),
        };
        _server = Task.Run(() => Run(options));
    }

    /// <summary>Ends when there is a server, this one or another.</summary>
    public Task Started => _started.Task;

    public string Address => _address;

    /// <summary>The world of another player in which this one is a guest.</summary>
    public string? HostWorld => _home is null or OwnWorld ? null : _home;

    async Task<GameServer?> Run(ServerOptions options)
    {
        var content = ReadWorld();
        try
        {
            var world = GameWorld.From(content);
            while (true)
            {
                try
                {
                    if (_port != null && File.Exists(_homeFile)) _home ??= await File.ReadAllTextAsync(_homeFile);
                    if (HostWorld != null || await Open(options, world) is not { } server)
                    {
                        await Visit(_port!.Value);
                        return null;
                    }
                    Found(server.HttpPort, "The local server listens");
                    try
                    {
                        await WorldOn(server.HttpPort); // the first answer takes ten times as long as the next, and nobody waits for this one
                        await content;
                    }
                    catch
                    {
                        await server.DisposeAsync();
                        throw;
                    }
                    return server;
                }
                catch (DataInUseException)
                {
                    if (ServerPorts.Read(options.DataFolder) is { } ports)
                    {
                        Found(ports.Http, "A local server runs already");
                        options = options with { HttpPort = ports.Http, GamePort = ports.Game }; // where its players will look for the next one
                    }
                }
                catch (IOException e) when (e.InnerException is AddressInUseException)
                {
                    options = options with { HttpPort = 0, GamePort = 0 };
                    continue;
                }
                catch (Exception e) when (_tryAgain != null && !_end.IsCancellationRequested)
                {
                    _log.Write(LogLevel.Warning, "The local server does not start", e);
                    if (!await _tryAgain(content.IsFaulted ? new InvalidDataException(e.Message, e) : e).WaitAsync(_end.Token)) return null;
                    if (content.IsFaulted) world = GameWorld.From(content = ReadWorld());
                    continue;
                }
                await Task.Delay(Started.IsCompleted ? Watch : Soon, _end.Token);
            }
        }
        catch (OperationCanceledException) { return null; }
        catch (Exception e)
        {
            _log.Write(LogLevel.Error, "The local server does not start", e);
            return null;
        }
        finally { _started.TrySetResult(); }
    }

    /// <summary>It takes longer than all else, and nobody needs it to sign in: it keeps no thread from what is quick.</summary>
    static Task<WorldContent> ReadWorld() =>
        Task.Factory.StartNew(() => SampleWorld.Load().Content, default, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    void Found(int port, string how)
    {
        var address = $"http://127.0.0.1:{port}";
        if (_address == address && Started.IsCompleted) return;
        _address = address;
        _log.Write(LogLevel.Info, $"{how} on port {port}");
        _started.TrySetResult();
    }

    /// <returns>Nothing when the player becomes a guest of whoever plays on the port that he has named.</returns>
    async Task<GameServer?> Open(ServerOptions options, GameWorld world)
    {
        try
        {
            var server = await GameServer.Start(options, world);
            if (server.HttpPort == _port) Belong(OwnWorld);
            return server;
        }
        catch (IOException e) when (e.InnerException is AddressInUseException && options.HttpPort == _port)
        {
            var port = _port.Value;
            if (await WorldOn(port) is not { } other) throw new StartException("Port {0} or the next one is taken by another program. The game needs both.", port);
            if (_home == OwnWorld)
                throw new OtherWorldException("Another player's world is open on port {0}, and yours can't open there before that game has ended.", port,
                    "Join that world", () => Belong(other));
            Belong(other);
            return null;
        }
    }

    async Task Visit(int port)
    {
        var there = await WorldOn(port);
        if (there == null)
            throw new OtherWorldException(
                "On port {0} you are a guest in another player's world, and nobody answers there. Start that game, or open the tunnel to it, then try again.", port,
                "Open my own world", () => Belong(OwnWorld));
        if (there != _home)
            throw new OtherWorldException(
                "The world on port {0} isn't the one in which you are a guest. Somebody else plays there, or your host has begun anew.", port,
                "Join that world", () => Belong(there));
        Found(port, "Somebody else's server listens");
    }

    /// <summary>From now on the player is at home in this world when he names the port.</summary>
    void Belong(string world)
    {
        if (_home == world) return;
        _home = world;
        try { File.WriteAllText(_homeFile, world); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            _log.Write(LogLevel.Warning, "It can't be remembered whose world is on this port", e);
        }
    }

    /// <returns>Nothing when no server of this game listens there.</returns>
    async Task<string?> WorldOn(int port)
    {
        using var http = new HttpClient(new HttpClientHandler { UseProxy = false }) { Timeout = Patience };
        try
        {
            var health = await http.GetFromJsonAsync<JsonObject>($"http://127.0.0.1:{port}/health", _end.Token);
            return (string?)health?["app_id"] == "thornvale" ? (string?)health["world"] : null;
        }
        catch (Exception e) when (!_end.IsCancellationRequested
            && e is HttpRequestException or OperationCanceledException or System.Text.Json.JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>Waits until running requests are answered.</summary>
    public void Dispose()
    {
        _end.Cancel();
        if (_server.GetAwaiter().GetResult() is { } server) server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        _end.Dispose();
    }
}
