using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The running game: its scenes, the loop, the renderer, input and sound. One for each window or test.</summary>
public sealed class Game : IDisposable
{
    /// <summary>The units that are always in view, however the window is shaped.</summary>
    public const float Width = 1080, Height = 1920;

    /// <summary>So many frames show a screen, also when it is never complete.</summary>
    const int LongestArrival = 30;

    /// <summary>So many frames of one size end the resizing of the window.</summary>
    const int StillFrames = 6;

    readonly ErrorReports _errors;
    int _width = (int)Width, _height = (int)Height, _still;
    bool _paused, _wanted;

    public Game(ILog? log = null)
    {
        Log = log ?? new MemoryLog();
        _errors = new(Log);
        Loop = new(Report);
        Tweens = Loop.Tweens = new(Report);
        LayoutPass = new(this);
        Renderer = new(this);
        Input = new(this);
        Figures = new(Pixels);
        Actions = new(this);
        Loop.Tick += (dt, unscaled) =>
        {
            Tweens.Run(dt, unscaled);
            Input.Tick(unscaled);
            Sounds.Tick(unscaled);
        };
    }

    public ILog Log { get; }
    public MainLoop Loop { get; }
    public UpdateList Updates => Loop.Updates;
    public Tweens Tweens { get; }
    public Renderer Renderer { get; }
    public InputRouter Input { get; }
    /// <summary>What the player has started and what still runs.</summary>
    public PlayerActions Actions { get; }
    public Sounds Sounds { get; } = new();
    /// <summary>Pictures at the window's scale.</summary>
    public PixelCache Pixels { get; } = new();
    /// <summary>The type faces; games may share them.</summary>
    public Fonts Fonts { get; set; } = new();
    public IClipboard Clipboard { get; set; } = new MemoryClipboard();
    /// <summary>Draws the frames of figures ahead.</summary>
    public FigureStudio Figures { get; }
    public SortingLayers SortingLayers { get; } = new();
    public IReadOnlyList<Scene> Scenes => SceneList;
    internal List<Scene> SceneList { get; } = new();
    internal LayoutPass LayoutPass { get; }
    /// <summary>The services that all scenes share.</summary>
    internal SceneScope? Scope { get; set; }

    /// <summary>What the window shows, in units: at least Width x Height, more on one side when the window has another shape.</summary>
    public Vector2 Size { get; private set; } = new(Width, Height);
    /// <summary>From the world (units, y up) to pixels of the window (y down).</summary>
    public Matrix3x2 View { get; private set; } = new(1, 0, 0, -1, 0, Height);
    /// <summary>Pixels for a unit in which pictures and texts are kept. While the window is resized it stays as it was, and they are stretched.</summary>
    internal float PixelScale { get; private set; }
    internal bool Resizing => PixelScale != View.M11;
    public Vector2 ToPixels(Vector2 world) => Vector2.Transform(world, View);
    public Vector2 ToWorld(Vector2 pixels) => new(pixels.X / View.M11, (pixels.Y - View.M32) / View.M22);

    /// <summary>The window was minimised, and no frames come until it is back.</summary>
    public event Action<bool>? PauseChanged;
    /// <summary>The last chance to store something; raised once, while everything is still there.</summary>
    public event Action? QuitRequested;
    public bool Quitting { get; private set; }
    /// <summary>What the game still has to say when the player closes its window. It ends afterwards, or as soon as he closes it again.</summary>
    public Func<Task>? Farewell { get; set; }

    public bool Paused
    {
        get => _paused;
        internal set
        {
            if (_paused == value) return;
            _paused = value;
            Raise(() => PauseChanged?.Invoke(value));
        }
    }

    /// <summary>Asks for the window, minimised or behind others. Any thread may do so.</summary>
    public void ComeBack() => _wanted = true;

    /// <summary>Whether somebody has asked, once.</summary>
    internal bool TakeWanted() => Interlocked.Exchange(ref _wanted, false);

    /// <summary>Ends the game after this frame.</summary>
    public void Quit()
    {
        if (Quitting) return;
        Quitting = true;
        Raise(() => QuitRequested?.Invoke());
    }

    internal async Task Leave()
    {
        try { await (Farewell?.Invoke() ?? Task.CompletedTask); }
        finally { Quit(); }
    }

    void Raise(Action raise)
    {
        using var entry = Loop.Enter();
        try { raise(); } catch (Exception e) { Report(e); }
    }

    /// <summary>Ends all scenes, the newest first, and the sound.</summary>
    public void Dispose()
    {
        for (int i = SceneList.Count - 1; i >= 0; i--) SceneList[i].Unload();
        Sounds.StopAll();
        Sounds.Output = null;
    }

    public Scene NewScene(string name)
    {
        var scene = new Scene(name, this);
        SceneList.Add(scene);
        return scene;
    }

    public Scene? Scene(string name) => SceneList.Find(s => s.Name == name);

    /// <summary>Fits the units to a window of so many pixels.</summary>
    void Resize(int width, int height)
    {
        float scale = MathF.Min(width / Width, height / Height);
        _still = width == _width && height == _height ? _still + 1 : 0;
        if (_still >= StillFrames || PixelScale == 0) PixelScale = scale;
        if (_still > 0) return;
        (_width, _height) = (width, height);
        Size = new(width / scale, height / scale);
        View = new(scale, 0, 0, -scale, 0, height);
        Pixels.FitScreen(width, height);
        foreach (var s in SceneList) s.FitScreen();
    }

    /// <summary>Lays out and gathers what a frame shows, for drawing and for the pointer.</summary>
    public void Collect()
    {
        LayoutPass.Run();
        Renderer.Collect(View, new SKRectI(0, 0, _width, _height));
    }

    /// <summary>Draws a frame into the pixels of a window, which still hold the last one unless everything is asked for.</summary>
    internal void Draw(SKPixmap target, bool everything)
    {
        Resize(target.Width, target.Height);
        Collect();
        Pixels.DrawMissing();
        Renderer.Draw(target, everything);
        Pixels.EndFrame();
    }

    /// <summary>Ends when a new screen stands: its first frame is the dear one, and lists are filled in the next.</summary>
    public async Task Drawn()
    {
        for (int frame = 0; frame < 2 || frame < LongestArrival && !Pixels.IsComplete; frame++) await Loop.NextFrame();
    }

    /// <summary>Logs an error with its place in the tree; the game goes on.</summary>
    public void Report(Exception error, object? source = null) => _errors.Report(error, source);
}
