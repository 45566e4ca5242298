using System.Reflection;
using Thornvale.Client.App;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>
/// Shows layout files with the game's services, but no game around them: those named "...Gallery" one after the other, or any one by name.
/// With the folder of the sources it follows their changes, so that a screen can be tuned while it is seen.
/// </summary>
sealed class Gallery
{
    readonly Game _game = new();
    readonly ClientApp _app;
    readonly Templates _templates;
    readonly SceneObject _canvas;
    readonly string[] _pages;
    int _page;

    public Gallery(IReadOnlyCollection<Assembly> assemblies, BundleFolders bundles, string? page, string? sources)
    {
        _app = new(_game, assemblies, bundles, new());
        _game.Loop.Run(_app.Start);
        _templates = _app.Get<Templates>();
        _pages = page != null ? [page] : [.. _templates.Names.Where(n => n.EndsWith("Gallery", StringComparison.Ordinal)).Order(StringComparer.Ordinal)];
        _canvas = _game.NewScene("gallery").AddRoot(new SceneObject("canvas"));
        _canvas.Rect.Fill();
        _canvas.Add<Canvas>();
        _app.Get<BackButtonManager>().RegisterHandler(Quit, BackButtonPriority.SYSTEM_BACK);
        _game.Input.KeyPressed += key =>
        {
            if (key.Key is Key.Left or Key.Right) Show(_page + (key.Key == Key.Right ? 1 : _pages.Length - 1));
        };
        if (sources != null) Follow(sources);
        Show(0);
    }

    bool Quit()
    {
        _game.Quit();
        return true;
    }

    void Show(int page)
    {
        _page = page % _pages.Length;
        foreach (var shown in _canvas.Children.ToArray()) shown.Destroy();
        try { _templates.Get(_pages[_page]).Instantiate(_canvas, _app.Scope); }
        catch (Exception e) when (e is LayoutException or KeyNotFoundException)
        {
            var text = new SceneObject("error", _canvas);
            text.Rect.Fill(40, 40, 40, 40);
            text.Add(new Text { Value = e.Message, Rich = false, Font = FontRole.Sentence, Align = Align.TopLeft, Color = Palette.Negative });
        }
    }

    void Follow(string sources)
    {
        _templates.AddFolder(sources);
        var watcher = new FileSystemWatcher(sources, "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
        void OnChanged(object _, FileSystemEventArgs e) => _game.Loop.Post(() =>
        {
            _templates.Replace(e.FullPath);
            Show(_page);
        });
        watcher.Changed += OnChanged;
        watcher.Created += OnChanged;
        watcher.Renamed += OnChanged; // editors write a new file and rename it
    }

    public void Run()
    {
        using var window = new WindowHost("Thornvale: gallery");
        window.Run(_game);
    }

    /// <summary>Draws each page into a picture; the second and later ones get a number.</summary>
    public void Shoot(string file)
    {
        for (int i = 0; i < _pages.Length; i++)
        {
            Show(i);
            Snapshot.Take(_game, i == 0 ? file : Path.ChangeExtension(file, $"{i + 1}.png"), seconds: 2);
        }
    }
}
