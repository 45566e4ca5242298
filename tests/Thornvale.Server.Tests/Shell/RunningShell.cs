using System.Net;
using System.Net.Sockets;
using Thornvale.Client.App;
using Thornvale.Core.Net;
using Thornvale.Server.World;
using Thornvale.Stage;
using Thornvale.Testing;

namespace Thornvale.Server.Tests.Shell;

/// <summary>
/// The client on virtual time, and a real server that can die and come back on its old address. Time stands still while the
/// client waits for it.
/// </summary>
sealed class RunningShell : IDisposable
{
    public readonly string Folder = Directory.CreateTempSubdirectory("thornvale-shell-").FullName;
    readonly List<ClientApp> _clients = [];
    /// <summary>The addresses of the server, held as long as this lives: nobody else may take them while it is dead.</summary>
    readonly Socket _http = Reserve(), _game = Reserve();
    GameServer? _server;

    public RunningShell()
    {
        Time = new(Game.Loop, new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero));
        StartServer();
        Launch();
    }

    public Game Game { get; private set; } = new();
    public LoopTime Time { get; }
    public SettingsStore Settings { get; } = new();
    public ClientApp App => _clients[^1];
    public ApplicationLifeCycle LifeCycle => App.Get<ApplicationLifeCycle>();
    public string Cache => Path.Combine(Folder, "downloads", "cache");
    /// <summary>What the client has sent and received, in short.</summary>
    public List<string> Talk { get; } = [];
    public event Action<string>? LineWritten;
    public bool Connected => App.Get<KivConnection>().Ready && LifeCycle.CheckConnectionStatus();

    public void StartServer(string hello = "Well met!", Version? oldestClient = null)
    {
        var options = new ServerOptions(Path.Combine(Folder, "server")) { HttpPort = Port(_http), GamePort = Port(_game), Time = Time };
        if (oldestClient != null) options = options with { OldestClient = oldestClient };
        _server = Task.Run(() => GameServer.Start(options, new GameWorld(RunningServer.Content(hello)))).GetAwaiter().GetResult();
    }

    public GameServer Server => _server!;

    public void StopServer()
    {
        if (_server is not { } server) return;
        Task.Run(async () => await server.DisposeAsync()).GetAwaiter().GetResult();
        _server = null;
    }

    /// <summary>The network breaks: nobody says farewell.</summary>
    public void LoseServer()
    {
        Do(() =>
        {
            App.Get<KivConnection>().DebugDisconnect();
            StopServer();
        });
    }

    /// <summary>Bound, but deaf: a server may listen there, and without one whoever knocks is refused.</summary>
    static Socket Reserve()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    static int Port(Socket socket) => ((IPEndPoint)socket.LocalEndPoint!).Port;

    /// <summary>The player starts the game, perhaps again.</summary>
    public void Launch(ClientOptions? options = null, DeveloperMode? developer = null)
    {
        if (_clients.Count > 0) App.Dispose();
        Settings.SetString("language", "en");
        Talk.Clear();
        _clients.Add(new(Game, [typeof(ClientApp).Assembly], new(Path.Combine(AppContext.BaseDirectory, "content"), Path.Combine(Folder, "downloads")),
            Settings, Time, developer, options: (options ?? new()) with { Servers = [$"http://127.0.0.1:{Port(_http)}"] }));
        App.Get<NetworkLog>().Line += (line, _) =>
        {
            Talk.Add(line);
            LineWritten?.Invoke(line);
        };
    }

    /// <summary>What the loading screen does.</summary>
    public ApplicationLifeCycle.ResultType Load()
    {
        ApplicationLifeCycle.ResultType result = default;
        Run(async () =>
        {
            LifeCycle.StartApplication();
            result = await LifeCycle.WaitForServerInit();
        });
        return result;
    }

    public void Hear(Func<Task> tell) => Game.Hear(App, tell);

    public void Run(Func<Task> work, double limit = 600) => Game.Loop.Run(work, dt: 1 / 10f, limit);
    public void Do(Action action) => Run(() =>
    {
        action();
        return Task.CompletedTask;
    });

    public void Run(double seconds) => Run(() => Game.Loop.Delay(seconds), seconds + 60);
    public void Until(Func<bool> condition, double limit = 600) => Run(() => Game.Loop.Until(condition), limit);

    /// <summary>For what takes real time and nobody waits for, such as writing a file.</summary>
    public void AwaitReal(Func<bool> condition)
    {
        var waits = Game.Loop.WaitsOutside;
        Game.Loop.WaitsOutside = () => !condition();
        Until(condition);
        Game.Loop.WaitsOutside = waits;
    }

    public string[] Errors => [.. ((MemoryLog)Game.Log).Errors.Select(entry => $"{entry.Message} {entry.Error}")];

    public void Dispose()
    {
        App.Dispose();
        Game.Loop.Step(0);
        StopServer();
        _http.Dispose();
        _game.Dispose();
        Game.Dispose();
        Assert.True(SpinWait.SpinUntil(DeleteFolder, TimeSpan.FromSeconds(10)));
    }

    /// <summary>Nobody waits for a download that is being kept for the next time: it may still be on its way to the disk.</summary>
    bool DeleteFolder()
    {
        try { Directory.Delete(Folder, recursive: true); }
        catch (IOException) { return false; }
        return true;
    }
}
