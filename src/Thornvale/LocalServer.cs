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
/// Who names a port joins whoever plays there, whatever his data. From then on he is a guest there: what he has is in that world, and in no other one.
/// </summary>
sealed class LocalServer : IDisposable
{
    /// <summary>How long a server may take to begin, and to be missed.</summary>
    static readonly TimeSpan Soon = TimeSpan.FromSeconds(.1), Watch = TimeSpan.FromSeconds(2);

    /// <summary>How long a host may take to answer. Nobody should begin in another world because a computer is busy.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    readonly CancellationTokenSource _end = new();
    readonly TaskCompletionSource _started = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly ILog _log;
    readonly Func<Exception, Task<bool>>? _tryAgain;
    readonly Task<GameServer?> _server;
    volatile string _address = "http://127.0.0.1";
    volatile bool _isGuest;

    /// <param name="port">Of HTTP, and the next one of the game; none takes any.</param>
    /// <param name="lessons">Whether new players go through them.</param>
    /// <param name="developer">Whether it answers the tools of developers.</param>
    /// <param name="tryAgain">Asked when the server does not start; without it nothing is tried again.</param>
    public LocalServer(string data, int? port, bool lessons, bool developer, ILog log, Func<Exception, Task<bool>>? tryAgain)
    {
        (_log, _tryAgain) = (log, tryAgain);
        _server = Task.Run(() => Run(new(Path.Combine(data, "server")) { HttpPort = port ?? 0, GamePort = port + 1 ?? 0, Lessons = lessons, Developer = developer }, port, Path.Combine(data, $"host.{port}")));
    }

    /// <summary>Ends when there is a server, this one or another.</summary>
    public Task Started => _started.Task;

    public string Address => _address;

    /// <summary>The player plays in somebody else's world.</summary>
    public bool IsGuest => _isGuest;

    /// <param name="hostFile">Says in whose world the player is a guest on this port, once he is.</param>
    async Task<GameServer?> Run(ServerOptions options, int? port, string hostFile)
    {
        var content = Task.Run(() => SampleWorld.Load().Content); // takes longer than all else, and nobody needs it to sign in
        try
        {
            var world = GameWorld.From(content);
            while (true)
            {
                try
                {
                    if (port is { } named && File.Exists(hostFile))
                    {
                        if (await WorldOn(named) != await File.ReadAllTextAsync(hostFile)) throw new IOException(HostIsAway(named));
                        Visit(named);
                        return null;
                    }
                    var server = await GameServer.Start(options, world);
                    Found(server.HttpPort, "The local server listens");
                    try { await content; }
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
                    if (options.HttpPort == port && await WorldOn(options.HttpPort) is { } host)
                    {
                        await File.WriteAllTextAsync(hostFile, host);
                        Visit(options.HttpPort);
                        return null;
                    }
                    options = options with { HttpPort = 0, GamePort = 0 };
                    continue;
                }
                catch (Exception e) when (_tryAgain != null && !content.IsFaulted && !_end.IsCancellationRequested)
                {
                    _log.Write(LogLevel.Warning, "The local server does not start", e);
                    if (!await _tryAgain(e).WaitAsync(_end.Token)) return null;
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

    void Found(int port, string how)
    {
        var address = $"http://127.0.0.1:{port}";
        if (_address == address && Started.IsCompleted) return;
        _address = address;
        _log.Write(LogLevel.Info, $"{how} on port {port}");
        _started.TrySetResult();
    }

    void Visit(int port)
    {
        _isGuest = true;
        Found(port, "Somebody else's server listens");
    }

    static string HostIsAway(int port) =>
        $"On port {port} you are a guest in another player's world, and that game isn't running. Start it first, then try again.\n\nTo play in a world of your own, start without this port.";

    /// <returns>Nothing when no server of this game listens there.</returns>
    async Task<string?> WorldOn(int port)
    {
        using var http = new HttpClient { Timeout = Patience };
        try { return await http.GetFromJsonAsync<JsonObject>($"http://127.0.0.1:{port}/health", _end.Token) is { } health && (string?)health["app_id"] == "thornvale" ? (string?)health["world"] : null; }
        catch (Exception e) when (!_end.IsCancellationRequested && e is HttpRequestException or OperationCanceledException or System.Text.Json.JsonException or InvalidOperationException) { return null; }
    }

    /// <summary>Waits until running requests are answered.</summary>
    public void Dispose()
    {
        _end.Cancel();
        if (_server.GetAwaiter().GetResult() is { } server) server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        _end.Dispose();
    }
}
