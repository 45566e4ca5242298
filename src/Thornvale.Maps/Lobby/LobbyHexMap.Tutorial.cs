using Field = Thornvale.Core.Model.Config.LobbyMapTileConfig.FieldType;

namespace Thornvale.Maps.Lobby;

/// <content>What a lesson shows on the map: some tiles lifted out of the dark, which the player may click or only see.</content>
public sealed partial class LobbyHexMap
{
    /// <summary>While a lesson runs the map doesn't scroll.</summary>
    public bool IsTutorialEnabled { get; private set; }

    /// <summary>Shows how the tiles that a lesson keeps closed open one after the other.</summary>
    public Func<Task>? OnTutorialUnlockButtons { get; set; }

    public void SetTutorialButtons(bool clickable, bool highlight, IReadOnlyList<Field> tutorialButtons)
    {
        IsTutorialEnabled = true;
        foreach (var field in tutorialButtons)
            if (GetButtonState(field) is { } state) (state.TutorialClickable, state.Highlighted) = (clickable, highlight);
        OnChanged?.Invoke();
    }

    public void DisableTutorial()
    {
        IsTutorialEnabled = false;
        foreach (var state in _buttons.Values) state.Highlighted = state.TutorialClickable = false;
        OnChanged?.Invoke();
    }

    public async Task UnlockTutorialButtons()
    {
        UpdateState();
        if (OnTutorialUnlockButtons is { } unlock) await unlock();
    }
}
