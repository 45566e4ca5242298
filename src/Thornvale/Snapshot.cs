using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Stage;

namespace Thornvale;

/// <summary>Draws the game into a picture, without a display.</summary>
static class Snapshot
{
    const float FrameTime = 1 / 30f;

    /// <summary>Starts the game and draws what a player sees first, once he is let in.</summary>
    public static void TakeRunning(Game game, ClientApp app, string file)
    {
        var navigation = app.Get<NavigationManager>();
        app.Get<TermsOfServiceManager>().AcceptTerms();
        game.Loop.Run(async () =>
        {
            await app.Start();
            await game.Loop.Until(() => navigation is { InTransition: false, CurrentElementName: not (null or ApplicationFeatures.LOADING_SCREEN) });
        });
        Take(game, file, seconds: 3);
    }

    /// <param name="seconds">How long the game runs before: what comes in moving has to arrive.</param>
    public static void Take(Game game, string file, float seconds)
    {
        game.Figures.Immediate = true; // nobody waits for those that are drawn ahead
        using var host = new HeadlessHost((int)Game.Width, (int)Game.Height);
        for (var passed = 0f; passed < seconds; passed += FrameTime)
        {
            while (game.Loop.Waits)
            {
                Thread.Sleep(1);
                game.Loop.Step(0);
            }
            game.Loop.Step(FrameTime);
            host.Draw(game);
        }
        host.SavePng(file);
    }
}
