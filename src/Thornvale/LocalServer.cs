using Thornvale.Server;
using Thornvale.Server.World;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>The game server inside the program. When one runs on this computer already, alone or inside another game, players share that one.</summary>
sealed class LocalServer(string data, ILog log) : IDisposable
{
    readonly Task<GameServer?> _server = Task.Run(() => Start(data, log));

    public Task Started => _server;

    static async Task<GameServer?> Start(string data, ILog log)
    {
        try
        {
            var options = new ServerOptions(Path.Combine(data, "server")) { HttpPort = ServerOptions.UsualHttpPort, GamePort = ServerOptions.UsualGamePort };
            var server = await GameServer.Start(options, new GameWorld(SampleWorld.Load().Content));
            log.Write(LogLevel.Info, $"The local server listens on port {server.HttpPort}");
            return server;
        }
        catch (IOException e)
        {
            log.Write(LogLevel.Info, $"A local server runs already: {e.Message}");
            return null;
        }
        catch (Exception e)
        {
            log.Write(LogLevel.Error, "The local server does not start", e);
            return null;
        }
    }

    /// <summary>Waits until running requests are answered.</summary>
    public void Dispose()
    {
        if (_server.GetAwaiter().GetResult() is { } server) server.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }
}
