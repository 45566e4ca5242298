using System.Numerics;
using System.Reflection;
using Autofac;
using Thornvale.Client.App;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net;
using Thornvale.Core.Net.Routes;
using Thornvale.Stage;

namespace Thornvale.Testing;

/// <summary>
/// The whole game on virtual time, without a window: the client with all features that the test project references, and with modules of its
/// own that stand in for others. A feature adds its own steps as extensions. An error in the game's log or in the server's fails the test.
/// </summary>
public sealed class RunningGame : IDisposable
{
    readonly HeadlessHost _host = new(270, 480);
    readonly TestServer? _server;
    readonly Func<ClientApp> _open;
    readonly HashSet<LogEntry> _afterTheEnd = [];
    bool _errorsExpected;

    /// <param name="online">With a server, where a new player has just arrived. Otherwise nobody is asked for anything.</param>
    /// <param name="calendars">Today's gifts stand between the player and the lobby.</param>
    /// <param name="lessons">The new player goes through the lessons; otherwise he is past them.</param>
    public RunningGame(bool online = false, DeveloperMode? developer = null, bool calendars = false, bool lessons = false)
    {
        Game.Figures.Immediate = true;
        var settings = new SettingsStore();
        settings.SetString(SettingsManager.LANGUAGE, "en"); // whatever this computer speaks
        var folder = AppContext.BaseDirectory;
        var assemblies = Assemblies(folder);
        var time = new LoopTime(Game.Loop, new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero));
        _server = online ? new(time, calendars, lessons, developer?.On == true) : null;
        _open = () => new(Game, assemblies,
            new(Path.Combine(folder, "content"), Path.Combine(folder, "downloads")), settings, time,
            developer, _server == null ? new() { Offline = true } : new() { Servers = [_server.Address] });
        App = _open();
        if (online) App.Get<TermsOfServiceManager>().AcceptTerms();
        Start();
        Gallery = new(Game, App, assemblies);
    }

    void Start()
    {
        App.Get<NetworkLog>().RequestSent += (_, _) => Delay().Forget();
        Game.Loop.Run(App.Start);
        if (_server != null) Until(() => !Automation.Loading);
    }

    /// <summary>Seconds by which the server's answers come later, as from far away. Time goes on meanwhile, and the player can click.</summary>
    public double Lag { get; set; }

    async Task Delay()
    {
        var connection = App.Get<KivConnection>();
        if (Lag == 0 || connection is not { Ready: true, Busy: true }) return; // what is asked meanwhile is answered with the rest
        connection.SetPollSuspended(true);
        await Game.Loop.Delay(Lag, unscaled: true);
        connection.SetPollSuspended(false);
    }

    /// <summary>The player closes the program and opens it again.</summary>
    public void Reopen()
    {
        Close();
        App = _open();
        Start();
    }

    /// <summary>What was still awaited ends in peace: only here does a game that has ended run on, so no player meets the errors of that step.</summary>
    void Close()
    {
        App.Dispose();
        var errors = Errors;
        Game.Loop.Step(0);
        _afterTheEnd.UnionWith(Errors.Except(errors));
    }

    /// <summary>The program and the tests come last, since they replace services of others.</summary>
    static Assembly[] Assemblies(string folder) =>
        [.. Directory.GetFiles(folder, "Thornvale*.dll").Select(Assembly.LoadFrom)
            .OrderBy(assembly => assembly.GetName().Name is var name && name!.EndsWith(".Tests", StringComparison.Ordinal) ? 2 : name == "Thornvale" ? 1 : 0)];

    public Game Game { get; } = new();
    public ClientApp App { get; private set; }
    public GalleryPages Gallery { get; }
    public TestAutomationHelper Automation => new(App.Get<ApplicationLifeCycle>(), App.Get<NavigationManager>(), App.Get<ObjectHighlighter2>());
    /// <summary>Only in a game that is online.</summary>
    public Server.GameServer Server => _server!.Server;
    /// <summary>The server is gone while something happens, and then comes back.</summary>
    public void WithoutServer(Action action) => _server!.Without(action);
    /// <summary>Something happens to the player on the server. The game hears of it with its next request.</summary>
    public void OnServer(Action<Server.Players.PlayerRequest> action) => _server!.Act(App.Get<Gamestate>().HeroId, action);
    /// <summary>A request of which nothing else is wanted.</summary>
    public void HearNews() => Game.Loop.Run(() => App.Get<GetGamestateMessage>().SendAsync(new()));
    public SceneObject Root => Game.Scenes[0].Root;
    public ExclusivePanelManager Panels => App.Get<ExclusivePanelManager>();
    public WindowStack Windows => App.Get<WindowStack>();

    public void Run(double seconds) => Game.Loop.Run(() => Game.Loop.Delay(seconds, unscaled: true), limit: seconds + 60);

    /// <summary>On the game's own thread, where everything that waits goes on.</summary>
    public void Do(Action action) => Game.Loop.Run(() =>
    {
        action();
        return Task.CompletedTask;
    });

    /// <summary>Lets time pass until something holds, but no more than so many seconds.</summary>
    public void Until(Func<bool> condition, double limit = 60)
    {
        try { Game.Loop.Run(() => Game.Loop.Until(condition), limit: limit); }
        catch (TimeoutException e)
        {
            var log = ((MemoryLog)Game.Log).Entries.TakeLast(20).Select(entry => entry.Message).Concat(_server?.Errors ?? []);
            throw new TimeoutException($"{e.Message}, while the screen says: {string.Join(" | ", Texts())}\nThe log ends with:\n{string.Join('\n', log)}", e);
        }
    }

    /// <summary>Puts what the layout file of a class describes on the screen.</summary>
    public T Show<T>() where T : Component
    {
        var shown = App.Get<Templates>().Get(typeof(T).Name).Instantiate<T>(Root, App.Scope);
        Run(.1);
        return shown;
    }

    /// <summary>Shows every page of the gallery, sample models included, and so finds screens that fail.</summary>
    /// <param name="look">At each page.</param>
    /// <returns>What was shown.</returns>
    public string[] BrowseGallery(Action<string>? look = null)
    {
        string[] pages = [.. Gallery.Names];
        foreach (var (index, page) in pages.Index())
        {
            Game.Loop.Run(() => Gallery.Show(page, anew: index == 0));
            Run(1);
            _host.Draw(Game);
            look?.Invoke(page);
        }
        return pages;
    }

    /// <summary>Everything of one kind that is on the screen.</summary>
    public IEnumerable<T> Shown<T>() where T : Component => Game.Scenes.SelectMany(scene => scene.Root.GetAllInChildren<T>()).Where(part => part.Object.Active);

    /// <summary>What the player sees, to look into a failure.</summary>
    public void Shoot(string file)
    {
        using var host = new HeadlessHost(540, 960);
        host.Draw(Game);
        host.SavePng(file);
    }

    /// <summary>Every text that can be seen.</summary>
    public string[] Texts() => [.. Shown<Text>().Select(text => text.PlainValue)];

    public void Click(string words) => Game.Input.Click((Shown<Text>().FirstOrDefault(text => text.PlainValue == words)
        ?? throw new ArgumentException($"Nothing says \"{words}\". The screen says: {string.Join(" | ", Texts())}")).Object);

    public void ClickAt(Vector2 place)
    {
        _host.Draw(Game); // the pointer finds what was drawn
        Game.Input.Click(place);
    }

    public void Drag(Vector2 start, Vector2 end, bool release = true)
    {
        _host.Draw(Game);
        Game.Input.Move(start);
        Game.Input.Down();
        for (var step = 1; step <= 4; step++)
        {
            Game.Input.Move(Vector2.Lerp(start, end, step / 4f));
            Game.Loop.Step(1 / 60f);
        }
        if (release) Game.Input.Up();
    }

    /// <summary>The errors that a test expects; others fail it.</summary>
    public IEnumerable<string> TakeErrors()
    {
        _errorsExpected = true;
        return Errors.Select(entry => entry.Message);
    }

    LogEntry[] Errors => ((MemoryLog)Game.Log).Errors;

    public void Dispose()
    {
        Close();
        _host.Dispose();
        _server?.Dispose();
        if (_errorsExpected) return;
        if (_server?.Errors is [var fault, ..]) throw new InvalidOperationException($"The server logged an error: {fault}"); // the game's errors may come of it
        if (Errors.Except(_afterTheEnd).ToArray() is [var first, ..]) throw new InvalidOperationException($"The game logged an error: {first}");
    }
}
