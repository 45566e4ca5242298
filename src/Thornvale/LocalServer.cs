using Thornvale.Server;
using Thornvale.Server.World;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>
/// The game server inside the program. When one runs on this computer already, alone or inside another game, players share that one,
/// and this one takes its place as soon as it ends.
/// </summary>
sealed class LocalServer : IDisposable
{
    static readonly TimeSpan Watch = TimeSpan.FromSeconds(2);

    readonly CancellationTokenSource _end = new();
    readonly TaskCompletionSource _started = new();
    readonly ILog _log;
    readonly Task<GameServer?> _server;

    public LocalServer(string data, int port, ILog log)
    {
        _log = log;
        _server = Task.Run(() => Run(data, port));
    }

    /// <summary>Ends when there is a server, this one or another.</summary>
    public Task Started => _started.Task;

    async Task<GameServer?> Run(string data, int port)
    {
        try
        {
            var options = new ServerOptions(Path.Combine(data, "server")) { HttpPort = port, GamePort = port + 1 };
            var world = new GameWorld(SampleWorld.Load().Content);
            while (true)
            {
                try
                {
                    var server = await GameServer.Start(options, world);
                    _log.Write(LogLevel.Info, $"The local server listens on port {server.HttpPort}");
                    return server;
                }
                catch (IOException e)
                {
                    if (_started.TrySetResult()) _log.Write(LogLevel.Info, $"A local server runs already: {e.Message}");
                }
                await Task.Delay(Watch, _end.Token);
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

    /// <summary>Waits until running requests are answered.</summary>
    public void Dispose()
    {
        _end.Cancel();
        if (_server.GetAwaiter().GetResult() is { } server) server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        _end.Dispose();
    }
}
