using static SDL.SDL3;

namespace Thornvale.Stage;

/// <summary>The clipboard of the system. It exists while a window does.</summary>
sealed class SdlClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
