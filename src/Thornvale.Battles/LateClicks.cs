namespace Thornvale.Battles;

/// <summary>An invisible layer: a click that was meant for one screen must not start something on the next, however long that takes to come.</summary>
sealed class LateClicks : Component, IPointerDown
{
    /// <summary>Whoever still clicks after so many seconds means it.</summary>
    const float Longest = 2;
    const float Patience = 4;
    double _last;

    /// <param name="arrived">The next screen stands.</param>
    /// <param name="rest">Seconds without a click until it takes the first one: some click on and on.</param>
    public static async Task Stop(Game game, Func<bool> arrived, float rest)
    {
        var (loop, shield) = (game.Loop, new SceneObject("late clicks", game.Scenes[0].Root));
        shield.Rect.Fill();
        shield.Add(new Canvas { OverrideSorting = true, SortingLayer = "Messages" });
        shield.Add<HitArea>();
        var clicks = shield.Add<LateClicks>();
        var patience = loop.UnscaledTime + Patience;
        await loop.Until(() => arrived() || loop.UnscaledTime > patience);
        var seen = clicks._last = loop.UnscaledTime;
        await loop.Until(() => loop.UnscaledTime > Math.Min(clicks._last + rest, seen + Longest));
        shield.Destroy();
    }

    public void OnPointerDown(PointerEvent e) => _last = Game.Loop.UnscaledTime;
}
