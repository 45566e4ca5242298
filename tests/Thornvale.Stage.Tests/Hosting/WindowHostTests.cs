using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Thornvale.Stage.Tests;

public unsafe class WindowHostTests
{
    /// <summary>What the player's hand does while the system holds the program for it.</summary>
    static Action? _hold;

    [Fact]
    public void While_the_player_moves_the_window_the_game_goes_on_until_a_frame_fails()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        using var window = new WindowHost("test", height: 96);
        using var game = new Game(new BrokenLog());
        long before = 0, moved = 0;
        _hold = () =>
        {
            before = game.Loop.Frame;
            AskForFrame();
            game.Loop.Post(AskForFrame); // as when the frame opens a question of the system's own
            AskForFrame();
            moved = game.Loop.Frame;
            game.Loop.Post(() => throw new InvalidOperationException("of the game"));
            AskForFrame();
            AskForFrame();
        };
        game.Loop.Post(() => Task.Run(() => SDL_RunOnMainThread(&Hold, 0, false)));

        Assert.Throws<IOException>(() => window.Run(game));
        Assert.Equal(before + 2, moved);
        Assert.Equal(moved + 1, game.Loop.Frame);
        AskForFrame(); // nobody hears it any more
        Assert.Equal(moved + 1, game.Loop.Frame);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hold(nint _) => _hold!();

    static void AskForFrame()
    {
        var e = new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } };
        SDL_PushEvent(&e);
    }

    sealed class BrokenLog : ILog
    {
        public void Write(LogLevel level, string message, Exception? error = null)
        {
            if (level == LogLevel.Error) throw new IOException("no log", error);
        }
    }
}
