using Thornvale.Stage;

namespace Thornvale;

/// <summary>Draws the game into a picture, without a display.</summary>
static class Snapshot
{
    const float FrameTime = 1 / 30f;

    /// <param name="seconds">How long the game runs before: what comes in moving has to arrive.</param>
    public static void Take(Game game, string file, float seconds)
    {
        using var host = new HeadlessHost((int)Game.Width, (int)Game.Height);
        for (var passed = 0f; passed < seconds; passed += FrameTime)
        {
            game.Loop.Step(FrameTime);
            host.Draw(game);
        }
        host.SavePng(file);
    }
}
