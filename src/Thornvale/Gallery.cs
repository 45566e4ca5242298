using System.Reflection;
using Thornvale.Client.App;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>
/// Shows pieces, pages and sample models with the game's services, but no game around them: all one after the other, or any one by name.
/// With the folder of the sources it follows their changes, so that a screen can be tuned while it is seen.
/// </summary>
sealed class Gallery
{
    readonly ConsoleErrors _log = new(new MemoryLog());
    readonly Game _game;
    readonly GalleryPages _pages;
    readonly string[] _names;
    FileSystemWatcher? _watcher;
    int _page;

    public Gallery(IReadOnlyCollection<Assembly> assemblies, BundleFolders bundles, string? page, string? sources)
    {
        _game = new(_log);
        var app = new ClientApp(_game, assemblies, bundles, new(), options: new() { Offline = true });
        _game.Loop.Run(app.LoadScenes);
        _pages = new(_game, app, assemblies);
        _names = page != null ? [page] : [.. _pages.Names];
        app.Get<BackButtonManager>().RegisterHandler(Quit, BackButtonPriority.SYSTEM_BACK);
        _game.Input.KeyPressed += key =>
        {
            if (key.Key is Key.Left or Key.Right) Show(_page + (key.Key == Key.Right ? 1 : _names.Length - 1)).Forget();
        };
        if (sources != null) Follow(app.Get<Templates>(), sources);
    }

    bool Quit()
    {
        _game.Quit();
        return true;
    }

    async Task Show(int page)
    {
        _page = page % _names.Length;
        try { await _pages.Show(_names[_page]); }
        catch (Exception e)
        {
            _game.Log.Error(e.Message, e);
            var text = new SceneObject("error");
            text.Rect.Fill(40, 40, 40, 40);
            text.Add<Canvas>();
            text.Add(new Text { Value = e.Message, Rich = false, Font = FontRole.Sentence, Align = Align.TopLeft, Color = Palette.Negative });
            _game.NewScene("error").AddRoot(text);
        }
    }

    void Follow(Templates templates, string sources)
    {
        templates.AddFolder(sources);
        _watcher = new(sources, "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
        void OnChanged(object _, FileSystemEventArgs e) => _game.Loop.Post(() =>
        {
            templates.Replace(e.FullPath);
            Show(_page).Forget();
        });
        _watcher.Changed += OnChanged;
        _watcher.Created += OnChanged;
        _watcher.Renamed += OnChanged; // editors write a new file and rename it
    }

    public void Run()
    {
        using var window = new WindowHost("Thornvale: gallery");
        _game.Loop.Post(() => Show(0).Forget());
        window.Run(_game);
    }

    /// <summary>Draws the page into a picture, or each of several into one that also has its name.</summary>
    /// <returns>Other than 0 when something went wrong.</returns>
    public int Shoot(string file)
    {
        _game.Figures.Immediate = true; // no page comes later than its picture is taken
        for (int i = 0; i < _names.Length; i++)
        {
            _game.Loop.Run(() => Show(i));
            Snapshot.Take(_game, _names.Length == 1 ? file : Path.ChangeExtension(file, $"{_names[i]}.png"), seconds: 2);
        }
        return _log.ExitCode;
    }
}
