using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Thornvale.Stage;

/// <summary>A question in a window of the system's own, for when the game can't draw one. It waits for the answer. Main thread only.</summary>
public static unsafe class SystemQuestion
{
    /// <returns>The number of the answer; the last one when the window was closed, or can't be shown.</returns>
    public static int Ask(string title, string text, params string[] answers)
    {
        KnowAllLetters();
        using var windows = SDL_GetWindows();
        var texts = answers.Append(title).Append(Wrap(text)).Select(Marshal.StringToCoTaskMemUTF8).ToArray();
        try
        {
            var buttons = stackalloc SDL_MessageBoxButtonData[answers.Length];
            for (int i = 0; i < answers.Length; i++) buttons[i] = new() { buttonID = i, text = (byte*)texts[i] };
            buttons[0].flags = SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT;
            buttons[answers.Length - 1].flags |= SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT;
            var box = new SDL_MessageBoxData
            {
                window = windows?.Count > 0 ? windows[0] : null, // a click on the game's must not bring it before the question
                flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR | SDL_MessageBoxFlags.SDL_MESSAGEBOX_BUTTONS_LEFT_TO_RIGHT,
                title = (byte*)texts[^2], message = (byte*)texts[^1],
                numbuttons = answers.Length, buttons = buttons,
            };
            int chosen = -1;
            if (!SDL_ShowMessageBox(&box, &chosen)) Console.Error.WriteLine($"{title}: {text}"); // there is no display, or nothing under Wayland that shows it
            return chosen >= 0 ? chosen : answers.Length - 1;
        }
        finally { foreach (var t in texts) Marshal.FreeCoTaskMem(t); }
    }

    /// <summary>Where the player's locale isn't installed, the plain window of X11 would break each line off at the first letter that English lacks.</summary>
    static void KnowAllLetters()
    {
        const int Letters = 0; // LC_CTYPE
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            if (Marshal.PtrToStringUTF8(SetLocale(Letters, null)) is "C" or "POSIX") SetLocale(Letters, "C.UTF-8");
        }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException) { /* another C library */ }
    }

    [DllImport("libc", EntryPoint = "setlocale", CharSet = CharSet.Ansi)]
    static extern nint SetLocale(int category, string? name);

    /// <summary>
    /// Some systems show each line whole, however long it is, and fail when it is too long. So paths are broken, too, and very long ones lose their middle.
    /// </summary>
    internal static string Wrap(string text)
    {
        const int Longest = 80;
        text = Regex.Replace(text, @"(\S{160})\S{160,}(\S{160})", "$1…$2");
        text = Regex.Replace(text, @$"\S{{{Longest}}}(?=\S)", "$0\n");
        var wrapped = new StringBuilder();
        int length = 0;
        foreach (string word in text.Split(' '))
        {
            bool full = length > 0 && length + word.Split('\n')[0].Length > Longest;
            wrapped.Append(full ? "\n" : length > 0 ? " " : "").Append(word);
            length = (full ? 0 : length) + word.Length + 1;
            if (word.LastIndexOf('\n') is >= 0 and var end) length = word.Length - end;
        }
        return wrapped.ToString();
    }
}
