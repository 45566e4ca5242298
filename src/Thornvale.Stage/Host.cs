#nullable disable
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Thornvale.Stage;

/// <summary>Where frames go. The tree does not know which one it has.</summary>
public interface IHost : IDisposable { int Width { get; } int Height { get; } void Draw(Game game); }

/// <summary>No window: the same tree, the same renderer, pixels in memory.</summary>
public sealed class HeadlessHost : IHost
{
    readonly SKSurface _surface; bool _drawn;
    public HeadlessHost(int width, int height) { Width = width; Height = height; _surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul)); }
    public int Width { get; }
    public int Height { get; }
    public void Draw(Game game) { game.Collect(Width, Height); game.Renderer.Draw(_surface, null, SKColors.Black, !_drawn); _drawn = true; }
    public ReadOnlySpan<byte> Pixels => _surface.PeekPixels().GetPixelSpan();
    public void SavePng(string file)
    {
        using var pixels = _surface.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 1));
        File.WriteAllBytes(file, data.ToArray());
    }
    public void Dispose() => _surface.Dispose();
}

/// <summary>An SDL window, drawn by the processor into the window's own pixels or through OpenGL.</summary>
public sealed unsafe class WindowHost : IHost
{
    readonly SDL_Window* _window; readonly SDL_GLContextState* _gl; readonly GRContext _gr; SKSurface _surface, _back; bool _drawn; nint _pixels;
    public int Width { get; }
    public int Height { get; }
    public string Driver { get; } = "window surface";
    public double PresentMs;

    public WindowHost(int width, int height, bool gl)
    {
        Width = width; Height = height;
        // The accelerated path uploads the whole window as a texture (5 ms under Mesa); shared memory takes 0.7 ms.
        if (!gl) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException(SDL_GetError());
        if (gl)
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3); SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        }
        _window = SDL_CreateWindow("stage", width, height, gl ? SDL_WindowFlags.SDL_WINDOW_OPENGL : 0);
        if (_window == null) throw new InvalidOperationException(SDL_GetError());
        if (!gl) return;
        _gl = SDL_GL_CreateContext(_window); SDL_GL_SetSwapInterval(0);
        var api = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name)) ?? throw new InvalidOperationException("no OpenGL interface");
        _gr = GRContext.CreateGl(api); _gr.SetResourceCacheLimit(256 << 20);
        _surface = SKSurface.Create(_gr, new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, 0x8058)), GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        var getString = (delegate* unmanaged[Cdecl]<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        Driver = Marshal.PtrToStringUTF8((nint)getString(0x1F01));
    }

    public void Pump() { SDL_Event e; while (SDL_PollEvent(&e)) { } }

    public void Draw(Game game)
    {
        game.Collect(Width, Height);
        var r = game.Renderer;
        if (_gr != null)
        {
            if (r.Mode == DrawMode.Damage)
            {   // the window's own buffers are not kept between frames, so the kept pixels are in a texture
                _back ??= SKSurface.Create(_gr, false, new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
                r.Draw(_back, _gr, SKColors.Black, !_drawn); _drawn = true;
                if (r.Damage.Count == 0) return;
                _back.Draw(_surface.Canvas, 0, 0, null);
            }
            else r.Draw(_surface, _gr, SKColors.Black);
            _gr.Flush(); _gr.Submit(true);
            long t = System.Diagnostics.Stopwatch.GetTimestamp();
            SDL_GL_SwapWindow(_window);
            PresentMs = System.Diagnostics.Stopwatch.GetElapsedTime(t).TotalMilliseconds;
            return;
        }
        var ws = SDL_GetWindowSurface(_window);
        if (_surface == null || ws->pixels != _pixels)
        {
            _surface?.Dispose(); _pixels = ws->pixels; _drawn = false;
            _surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul), ws->pixels, ws->pitch);
        }
        r.Draw(_surface, null, SKColors.Black, !_drawn); _drawn = true;
        if (r.Mode != DrawMode.Damage) { long t = System.Diagnostics.Stopwatch.GetTimestamp(); SDL_UpdateWindowSurface(_window); PresentMs = System.Diagnostics.Stopwatch.GetElapsedTime(t).TotalMilliseconds; return; }
        int n = Math.Min(r.Damage.Count, 512);
        if (n == 0) { PresentMs = 0; return; }
        long t1 = System.Diagnostics.Stopwatch.GetTimestamp();
        var rects = stackalloc SDL_Rect[n];
        for (int i = 0; i < n; i++) { var d = r.Damage[i]; rects[i] = new SDL_Rect { x = d.Left, y = d.Top, w = d.Width, h = d.Height }; }
        SDL_UpdateWindowSurfaceRects(_window, rects, n);
        PresentMs = System.Diagnostics.Stopwatch.GetElapsedTime(t1).TotalMilliseconds;
    }

    public void Dispose() { _surface?.Dispose(); _gr?.Dispose(); if (_gl != null) SDL_GL_DestroyContext(_gl); SDL_DestroyWindow(_window); SDL_Quit(); }
}
