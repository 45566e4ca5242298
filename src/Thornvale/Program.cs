using System.Globalization;
using System.Reflection;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using Thornvale;
using Thornvale.Client.App;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Shared;
using Thornvale.Stage;

// Where the system has no library for languages, the runtime would end the program.
if (OperatingSystem.IsLinux() && LoadLanguages() == 0) AppContext.SetSwitch("System.Globalization.Invariant", true);

// Turkish has two letters i, so that no name would be found by its capitals.
if (CultureInfo.CurrentCulture.TwoLetterISOLanguageName == "tr")
    CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

if (args.Length > 0) StartConsole.Open();
if (StartOptions.Read(args, out var exitCode) is not { } start) return exitCode;
Assembly[] Features()
{
    var program = typeof(OfflineWorld).Assembly; // its project file names them
    var names = program.GetCustomAttributes<AssemblyMetadataAttribute>().Where(known => known.Value == "feature").Select(known => known.Key);
    Assembly[] features = [.. names.Where(name => start.Developer || name != "Thornvale.DevTools").Select(Assembly.Load), program];
    foreach (var feature in features) feature.GetTypes(); // the client looks through them: only the first time takes long
    return features;
}
var bundles = new BundleFolders(Path.Combine(AppContext.BaseDirectory, "content"), Path.Combine(start.Data, "bundles"));

Assets OpenAssets(ILog log)
{
    var assets = new Assets(log);
    assets.AddFolder(bundles.Program);
    return assets;
}

while (true)
    try { return start.Gallery ? ShowGallery() : Play(); }
    catch (NoDisplayException e)
    {
        Console.Error.WriteLine(StartTexts.Open(start.Data).GetText("start.no_display", e.Reason));
        return 1;
    }
    catch (Exception e) when (!start.Gallery && start.Shot == null)
    {
        Console.Error.WriteLine(e);
        if (!new StartTrouble(start.Data).Solve(e)) return 1;
    }

int ShowGallery()
{
    var gallery = new Gallery(Features(), bundles, start.Page, start.Sources);
    if (start.Shot is { } picture) return gallery.Shoot(picture);
    gallery.Run();
    return 0;
}

int Play()
{
    var (data, shot, developer) = (start.Data, start.Shot, start.Developer);
    var features = Task.Run(Features); // like the assets, while the window opens
    using var log = new FileLog(Path.Combine(data, "logs"));
    CrashlyticsLogger.Log = new CrashLog(log);
    var errors = new ConsoleErrors(log);
    var options = ClientOptions.Read(Path.Combine(AppContext.BaseDirectory, "options.json"));
    // Who wants to see one screen has no time for lessons.
    var lessons = start.Lessons ?? (shot == null && start.Link == null);
    Support.EMAIL = options.SupportMail;
    var (settings, spare) = (Path.Combine(data, "settings.json"), SpareSettings.Of(data));
    UserAccount.BeginSettings(settings, spare);
    var game = new Game(shot != null ? errors : developer ? new MemoryLog(log) : log);
    var assets = Task.Run(() => OpenAssets(game.Log));
    using var server = start.Port != null || options.Servers.Length == 0
        ? new LocalServer(data, start.Port, lessons, developer, log, shot == null ? error => TryAgain(game, new(data), error) : null) : null;
    if (server != null)
        options = options with { Servers = [], OwnServer = () => server.Address, ServerStarted = server.Started, HostWorld = () => server.HostWorld };
    using var window = shot == null ? new WindowHost("Thornvale") : null;
    window?.Show(assets.GetAwaiter().GetResult().Get<Sprite>("loading_screen_1").Image); // it stands there while the client is made
    using var app = new ClientApp(game, features.GetAwaiter().GetResult(), bundles, new SettingsStore(settings, log, spare),
        developer: new(developer, data), options: options, assets: assets.GetAwaiter().GetResult());
    if (start.Link is { } link)
        app.Get<ApplicationNavigation>().DeepLinkActivated(link.Contains("://") ? link : $"{ApplicationNavigation.DEEP_LINK_SCHEME}://open/{link}");

    if (window == null)
    {
        Snapshot.TakeRunning(game, app, shot!);
        return errors.ExitCode;
    }
    ExceptionDispatchInfo? trouble = null;
    game.Loop.Post(() => Begin().Forget());
    window.SetIcon(app.Get<IAssets>().Get<Sprite>("app_icon").Image);
    window.Run(game);
    trouble?.Throw();
    return 0;

    async Task Begin()
    {
        try { await app.Start(); }
        catch (Exception e) when (e is not OperationCanceledException && !game.Quitting)
        {
            log.Error("The game does not start", e);
            trouble = ExceptionDispatchInfo.Capture(e);
            game.Quit(); // the player is asked what to do
        }
    }
}

// The server starts beside the game, on whose thread the player is asked.
static Task<bool> TryAgain(Game game, StartTrouble trouble, Exception error)
{
    var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
    game.Loop.Post(() =>
    {
        var again = trouble.Solve(error);
        if (!again) game.Quit();
        answer.SetResult(again);
    });
    return answer.Task;
}

[DllImport("libSystem.Globalization.Native", EntryPoint = "GlobalizationNative_LoadICU")]
static extern int LoadLanguages();
