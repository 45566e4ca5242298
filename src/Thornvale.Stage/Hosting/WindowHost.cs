using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Thornvale.Stage;

/// <summary>
/// A resizable window, drawn by the processor into the window's own pixels. Minimised it stands still; closing it ends Run, after the game's
/// <see cref="Game.Farewell"/>.
/// </summary>
public sealed unsafe class WindowHost : IDisposable
{
    /// <summary>A frame that took longer (a breakpoint, a sleeping laptop) does not make the game leap.</summary>
    const float LongestStep = .1f;

    /// <summary>So long the screen stays on for a player who only watches, as in battles that fight themselves.</summary>
    static readonly TimeSpan LongestWatch = TimeSpan.FromMinutes(10);

    /// <summary>So high a window is read well, if the screen has room for it.</summary>
    const int UsualHeight = 960;

    readonly SDL_Window* _window;
    SDL_Surface* _copied;
    SKPixmap? _target;
    long _last, _touched, _plugged;
    bool _closed, _leaving, _hidden, _exposed, _held;
    ExceptionDispatchInfo? _failure;

    /// <param name="height">In the system's units; without it the window is nearly as high as the screen.</param>
    public WindowHost(string title, int height = 0)
    {
        // The accelerated path uploads the whole window as a texture (5 ms under Mesa); shared memory takes 0.7 ms.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        // With XInput 2 each button comes twice, from the mouse and from the pointer. Once a window manager held the second one back, a short click counts double.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"); // text fields show what is being composed
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // whoever comes back from another window clicks only once
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"); // the system's own wish to end all programs comes in another way
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplayException(SDL_GetError() ?? "");
        if (height == 0) height = HeightFor(SDL_GetPrimaryDisplay());
        int width = (int)(height * Game.Width / Game.Height);
        _window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (_window == null) throw new InvalidOperationException($"no window: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(_window, Math.Min(270, width), Math.Min(480, height)); // it may have opened smaller, on a small screen that enlarges everything
    }

    /// <summary>Where the system counts in pixels, a window takes more of them on a screen with small ones.</summary>
    static int HeightFor(SDL_DisplayID display)
    {
        SDL_Rect screen;
        int height = (int)(UsualHeight * Math.Max(1, SDL_GetDisplayContentScale(display)));
        return SDL_GetDisplayUsableBounds(display, &screen) ? Math.Min(height, screen.h * 9 / 10) : height;
    }

    /// <summary>What the system shows for the window, in its title and among other programs.</summary>
    public void SetIcon(SKImage picture)
    {
        if (OperatingSystem.IsWindows()) return; // it takes that of the program's file, which is sharp in each size
        using var pixels = new SKBitmap(new SKImageInfo(picture.Width, picture.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        picture.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        var surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Plays until the window is closed or the game asks to quit.</summary>
    public void Run(Game game)
    {
        game.Sounds.Output ??= SdlSoundOutput.Open(game.Log);
        game.Clipboard = new SdlClipboard();
        void OnUnobserved(object? _, UnobservedTaskExceptionEventArgs e) => game.Report(e.Exception.GetBaseException());
        TaskScheduler.UnobservedTaskException += OnUnobserved;
        var input = new SdlInput(_window, game);
        using var goOn = new GCHandle<Action>(() => GoOn(game));
        SDL_AddEventWatch(&OnEvent, GCHandle<Action>.ToIntPtr(goOn));
        try { Play(game, input); }
        catch (Exception e)
        {
            game.Log.Error("The game can't go on", e);
            throw;
        }
        finally
        {
            SDL_RemoveEventWatch(&OnEvent, GCHandle<Action>.ToIntPtr(goOn));
            input.Detach();
            TaskScheduler.UnobservedTaskException -= OnUnobserved;
        }
        game.Quit();
    }

    void Play(Game game, SdlInput input)
    {
        long due = _last = _touched = Stopwatch.GetTimestamp();
        while (!_closed && !game.Quitting)
        {
            if (game.TakeWanted())
            {
                SDL_RestoreWindow(_window);
                SDL_RaiseWindow(_window);
            }
            Pump(game, input);
            KeepScreenOn();
            if (_hidden)
            {
                SDL_WaitEventTimeout(null, 250);
                _last = due = Stopwatch.GetTimestamp();
                continue;
            }
            Listen(game);
            Frame(game);
            input.ShowPointer();
            input.ShowCaret();
            // Counted from when the frame was due, so that short delays don't add up.
            due = Math.Max(due + Stopwatch.Frequency / game.Loop.FrameRate, _last);
            var left = Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), due);
            if (left > TimeSpan.Zero) SDL_DelayNS((ulong)left.TotalNanoseconds);
        }
    }

    void Frame(Game game)
    {
        long now = Stopwatch.GetTimestamp();
        game.Loop.Step(MathF.Min((float)Stopwatch.GetElapsedTime(_last, now).TotalSeconds, LongestStep));
        _last = now;
        Draw(game);
    }

    void Pump(Game game, SdlInput input)
    {
        _held = !_hidden;
        SDL_PumpEvents();
        _held = false;
        _failure?.Throw();
        SDL_Event e;
        while (SDL_PeepEvents(&e, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0)
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT: _closed = true; break;
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: Close(game); break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Hide(game, true); break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED: Hide(game, false); break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: _exposed = true; break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: _plugged = Stopwatch.GetTimestamp(); break;
                default:
                    _touched = Stopwatch.GetTimestamp();
                    input.Handle(e);
                    break;
            }
    }

    /// <summary>When the first loudspeaker is plugged in, the system makes it its default one a moment later.</summary>
    void Listen(Game game)
    {
        if (_plugged == 0 || Stopwatch.GetElapsedTime(_plugged).TotalSeconds < 1) return;
        _plugged = 0;
        game.Sounds.Output ??= SdlSoundOutput.Open(game.Log);
    }

    /// <summary>While the player does something else, or nothing for long, his own settings say when the screen goes dark.</summary>
    void KeepScreenOn()
    {
        bool plays = SDL_GetWindowFlags(_window).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) && Stopwatch.GetElapsedTime(_touched) < LongestWatch;
        if (plays) SDL_DisableScreenSaver(); else SDL_EnableScreenSaver();
    }

    /// <summary>
    /// While the player moves or resizes the window, Windows and macOS hold the program in SDL_PumpEvents until he lets go. They only ask it to draw, at most
    /// a hundred times a second. Other threads raise events, too, but never this one.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool OnEvent(nint goOn, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1) GCHandle<Action>.FromIntPtr(goOn).Target();
        return true;
    }

    /// <summary>A frame while the program is held. What the player does meanwhile, such as closing the window, waits until he lets go.</summary>
    void GoOn(Game game)
    {
        if (!_held || game.Quitting) return;
        _held = false; // a frame may ask the player something, and the system goes on asking for more
        try
        {
            Frame(game);
            _held = true;
        }
        catch (Exception e) { _failure = ExceptionDispatchInfo.Capture(e); } // it can't pass through the system
    }

    void Close(Game game)
    {
        if (_leaving || _hidden) _closed = true;
        else game.Loop.Post(() => game.Leave().Forget());
        _leaving = true;
    }

    void Hide(Game game, bool hidden)
    {
        if (_hidden == hidden) return;
        _hidden = hidden;
        if (hidden && _leaving) _closed = true; // no frame comes in which the farewell could end
        game.Paused = hidden;
        game.Sounds.Output = hidden ? null : SdlSoundOutput.Open(game.Log); // an open loudspeaker can keep the computer awake
    }

    /// <summary>Covers the window with a picture, until the game draws.</summary>
    public void Show(SKImage picture)
    {
        var shown = SDL_GetWindowSurface(_window);
        if (shown == null) return;
        var drawn = Drawable(shown);
        using var target = SKSurface.Create(InfoOf(drawn), drawn->pixels, drawn->pitch);
        float scale = Math.Max((float)drawn->w / picture.Width, (float)drawn->h / picture.Height), w = picture.Width * scale, h = picture.Height * scale;
        target.Canvas.DrawImage(picture, SKRect.Create((drawn->w - w) / 2, (drawn->h - h) / 2, w, h), new SKSamplingOptions(SKFilterMode.Linear));
        Present(drawn, shown, [InfoOf(drawn).Rect]);
    }

    public void Draw(Game game)
    {
        var shown = SDL_GetWindowSurface(_window);
        if (shown == null) return; // between two sizes
        var drawn = Drawable(shown);
        bool fresh = _target == null || drawn->pixels != _target.GetPixels() || drawn->w != _target.Width || drawn->h != _target.Height;
        if (fresh)
        {
            _target?.Dispose();
            _target = new SKPixmap(InfoOf(drawn), drawn->pixels, drawn->pitch);
        }
        game.Draw(_target!, everything: fresh);
        Present(drawn, shown, fresh || _exposed ? [_target!.Rect] : game.Renderer.Damage);
        _exposed = false;
    }

    /// <summary>Most windows are drawn into their own pixels. Those of remote screens may have fewer colours, those of very good ones more: they get a copy.</summary>
    SDL_Surface* Drawable(SDL_Surface* shown)
    {
        if (shown->format is SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888) return shown;
        if (_copied == null || _copied->w != shown->w || _copied->h != shown->h)
        {
            SDL_DestroySurface(_copied);
            _copied = SDL_CreateSurface(shown->w, shown->h, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        }
        SDL_SetSurfaceColorspace(shown, SDL_Colorspace.SDL_COLORSPACE_SRGB); // more colours don't mean brighter ones
        return _copied;
    }

    static SKImageInfo InfoOf(SDL_Surface* drawn) => new(drawn->w, drawn->h, SKColorType.Bgra8888, SKAlphaType.Premul);

    void Present(SDL_Surface* drawn, SDL_Surface* shown, IReadOnlyList<SKRectI> areas)
    {
        if (areas.Count == 0) return;
        var rects = stackalloc SDL_Rect[areas.Count]; // never more than the damage lets through, about seventy
        for (int i = 0; i < areas.Count; i++)
        {
            rects[i] = new() { x = areas[i].Left, y = areas[i].Top, w = areas[i].Width, h = areas[i].Height };
            if (drawn != shown) SDL_BlitSurface(drawn, &rects[i], shown, &rects[i]);
        }
        SDL_UpdateWindowSurfaceRects(_window, rects, areas.Count);
    }

    public void Dispose()
    {
        _target?.Dispose();
        SDL_DestroySurface(_copied);
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }
}
