namespace Thornvale.DevTools;

/// <summary>F1 shows and hides the overlay, F2 the console.</summary>
public sealed class DeveloperScene : RootElementBase
{
    [SceneField] DebugOverlay _overlay = null!;
    [Inject] ConsoleLogs _console = null!;

    public override Task Load()
    {
        Game.Input.KeyPressed += KeyPressed;
        Lifetime.Register(() => Game.Input.KeyPressed -= KeyPressed);
        return Task.CompletedTask;
    }

    void KeyPressed(KeyEvent key)
    {
        if (key.Key == Key.F1) _overlay.Object.SetActive(!_overlay.Object.ActiveSelf);
        if (key.Key == Key.F2) _console.LogsVisible = !_console.LogsVisible;
    }
}
