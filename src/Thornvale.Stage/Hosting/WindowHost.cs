using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Thornvale.Stage;

/// <summary>An SDL window, drawn by the processor into the window's own pixels.</summary>
public sealed unsafe class WindowHost : IHost
{
    readonly SDL_Window* _window;
    nint _pixels;

    public WindowHost(string title, int width = 540, int height = 960)
    {
        // The accelerated path uploads the whole window as a texture (5 ms under Mesa); shared memory takes 0.7 ms.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException(SDL_GetError());
        _window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (_window == null) throw new InvalidOperationException(SDL_GetError());
        Width = width;
        Height = height;
    }

    public int Width { get; private set; }
    public int Height { get; private set; }

    public void Draw(Game game)
    {
        var surface = SDL_GetWindowSurface(_window);
        if (surface == null) return;
        bool fresh = surface->pixels != _pixels;
        (_pixels, Width, Height) = (surface->pixels, surface->w, surface->h);
        game.Resize(Width, Height);
        game.Collect();
        using var pixels = new SKPixmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul), surface->pixels, surface->pitch);
        game.Renderer.Draw(pixels, fresh);
        game.Pixels.EndFrame();
        SDL_UpdateWindowSurface(_window);
    }

    public void Dispose()
    {
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }
}
