using System.Globalization;
using System.Reflection;
using Thornvale;
using Thornvale.Client.App;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Shared;
using Thornvale.Stage;

// Turkish has two letters i, so that no name would be found by its capitals.
if (CultureInfo.CurrentCulture.TwoLetterISOLanguageName == "tr") CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length && !args[i + 1].StartsWith('-') ? args[i + 1] : null;

var developer = args.Contains("--developer");
bool IsFeature(string name) => name.StartsWith("Thornvale.", StringComparison.Ordinal) && name.EndsWith(".dll", StringComparison.Ordinal) &&
    name is not ("Thornvale.dll" or "Thornvale.r2r.dll") && (developer || name != "Thornvale.DevTools.dll"); // published programs have one of compiled code
Assembly[] Features() => [.. Directory.GetFiles(AppContext.BaseDirectory).Where(file => IsFeature(Path.GetFileName(file))).Select(Assembly.LoadFrom), typeof(OfflineWorld).Assembly];
var data = Option("--data") ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Thornvale");
var bundles = new BundleFolders(Path.Combine(AppContext.BaseDirectory, "content"), Path.Combine(data, "bundles"));

SkiaSharp.SKImage FirstPicture()
{
    using var bundle = Bundle.Open(Directory.GetFiles(bundles.Program, "local_loadingscreens_*")[0]);
    return bundle.Load<Sprite>("loading_screen_1")!.Image;
}

// --gallery [layout file] [--sources folder] [--shot picture.png]
if (args.Contains("--gallery"))
{
    var gallery = new Gallery(Features(), bundles, Option("--gallery"), Option("--sources"));
    if (Option("--shot") is { } picture) return gallery.Shoot(picture);
    gallery.Run();
    return 0;
}

// [--data folder for settings, logs and downloads] [--port of its server, which takes the next one too] [--link "Heroes/DETAILS?HeroId=3"] [--lessons on|off for new players] [--developer] [--shot picture.png]
var shot = Option("--shot");
while (true)
    try { return Play(); }
    catch (Exception e) when (shot == null)
    {
        Console.Error.WriteLine(e);
        if (!StartTrouble.Solve(e)) return 1;
    }

int Play()
{
    using var log = new FileLog(Path.Combine(data, "logs"));
    CrashlyticsLogger.Log = new CrashLog(log);
    var errors = new ConsoleErrors(log);
    var options = ClientOptions.Read(Path.Combine(AppContext.BaseDirectory, "options.json"));
    int? port = Option("--port") is { } named ? int.Parse(named) : null;
    // Who wants to see one screen has no time for lessons.
    var lessons = (Option("--lessons") ?? (shot == null && Option("--link") == null ? "on" : "off")) == "on";
    Support.EMAIL = options.SupportMail;
    var settings = Path.Combine(data, "settings.json");
    UserAccount.BeginSettings(settings);
    var game = new Game(shot != null ? errors : developer ? new MemoryLog(log) : log);
    using var server = port != null || options.Servers.Length == 0 ? new LocalServer(data, port, lessons, developer, log, shot == null ? error => TryAgain(game, error) : null) : null;
    if (server != null) options = options with { Servers = [], OwnServer = () => server.Address, ServerStarted = server.Started, IsGuest = () => server.IsGuest };
    var first = shot == null ? Task.Run(FirstPicture) : null; // read while the window opens
    using var window = shot == null ? new WindowHost("Thornvale") : null;
    window?.Show(first!.GetAwaiter().GetResult()); // it stands there while the client is made
    using var app = new ClientApp(game, Features(), bundles, new SettingsStore(settings, log),
        developer: new(developer, data), options: options);
    if (Option("--link") is { } link) app.Get<ApplicationNavigation>().DeepLinkActivated(link.Contains("://") ? link : $"{ApplicationNavigation.DEEP_LINK_SCHEME}://open/{link}");

    if (window == null)
    {
        Snapshot.TakeRunning(game, app, shot!);
        return errors.ExitCode;
    }
    game.Loop.Post(() => app.Start().Forget());
    window.SetIcon(app.Get<IAssets>().Get<Sprite>("app_icon").Image);
    window.Run(game);
    return 0;
}

// The server starts beside the game, on whose thread the player is asked.
static Task<bool> TryAgain(Game game, Exception error)
{
    var answer = new TaskCompletionSource<bool>(TaskCreationOptions.RunContinuationsAsynchronously);
    game.Loop.Post(() =>
    {
        var again = StartTrouble.Solve(error);
        if (!again) game.Quit();
        answer.SetResult(again);
    });
    return answer.Task;
}
