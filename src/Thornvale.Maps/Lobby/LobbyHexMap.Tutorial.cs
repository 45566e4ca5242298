namespace Thornvale.Maps.Lobby;

/// <content>What a lesson shows on the map: some tiles lifted out of the dark, which the player may click or only see.</content>
public sealed partial class LobbyHexMap
{
    /// <summary>While a lesson runs the map doesn't scroll.</summary>
    public bool IsTutorialEnabled { get; private set; }

    /// <summary>Shows how the tiles that a lesson keeps closed open one after the other.</summary>
    public Func<Task>? OnTutorialUnlockButtons { get; set; }

    /// <summary>Of the wide lobby: goes near some tiles, back again, and once over the whole vale.</summary>
    public Func<IReadOnlyList<Destination>, Task>? OnUnlockFeaturesAnimation { get; set; }
    public event Action? OnDisableFeaturesAnimation;
    public Func<Task>? WideLobbyAnimation { get; set; }

    /// <summary>The window shows the whole vale, or the vale ends where the screen does.</summary>
    public bool IsWhollyInSight { get; set; }

    public void SetTutorialButtons(bool clickable, bool highlight, IReadOnlyList<Destination> shown)
    {
        IsTutorialEnabled = true;
        foreach (var (_, state) in _buttons.Where(button => shown.Contains(button.Key.Way))) (state.TutorialClickable, state.Highlighted) = (clickable, highlight);
        OnChange?.Invoke();
    }

    public void DisableTutorial()
    {
        IsTutorialEnabled = false;
        foreach (var state in _buttons.Values) state.Highlighted = state.TutorialClickable = false;
        OnChange?.Invoke();
    }

    public async Task UnlockTutorialButtons()
    {
        ActiveContent();
        if (OnTutorialUnlockButtons is { } unlock) await unlock();
        UpdateState();
    }

    /// <summary>The same as <see cref="SetTutorialButtons"/>, after the tiles have come into sight.</summary>
    public async Task StartFeaturesTutorial(bool clickable, bool highlight, IReadOnlyList<Destination> shown)
    {
        IsTutorialEnabled = true;
        UpdateState();
        if (OnUnlockFeaturesAnimation is { } approach) await approach(shown);
        SetTutorialButtons(clickable, highlight, shown);
    }

    public void DisableFeaturesTutorial()
    {
        DisableTutorial();
        OnDisableFeaturesAnimation?.Invoke();
    }

    public async Task StartWideLobbyTutorialAnimation()
    {
        UpdateState();
        if (WideLobbyAnimation is { } pan) await pan();
    }
}
