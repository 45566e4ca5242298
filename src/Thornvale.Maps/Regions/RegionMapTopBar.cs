using Thornvale.Client.Services.Maps;

namespace Thornvale.Maps.Regions;

/// <summary>The choice of a difficulty above the map of the regions.</summary>
public sealed class RegionMapTopBar(DifficultyService difficulties, ToastManager2 toasts) : IChanges
{
    /// <summary>What a lesson points at.</summary>
    public enum HighlightType { NONE, DIFFICULTY_DROPDOWN, DIFFICULTY_HARD, DIFFICULTY_BRUTAL, DIFFICULTY_INFERNO }

    public event Action? OnChange;
    public event Action? OnHighlightChanged;

    public BattleType Mode { get; private set; } = BattleType.HEX_MAP;
    public HighlightType Highlight { get; private set; }

    /// <summary>The text keys of all difficulties, in their order.</summary>
    public IReadOnlyList<string> Elements { get; } =
        ["hexmap.grind.difficulty_normal", "hexmap.grind.difficulty_hard", "hexmap.grind.difficulty_brutal", "hexmap.grind.difficulty_inferno"];

    /// <summary>The places of those that are closed.</summary>
    public IReadOnlyList<int> InactiveElements { get; private set; } = [];
    public int Selected { get; private set; }

    /// <summary>A lesson follows what the player does.</summary>
    public Action? OnDropDownOpened { get; set; }
    public Action? OnDropDownSelect { get; set; }

    public void Select(int index)
    {
        difficulties.ChangeDifficulty(difficulties.UnlockLevels.GetAt(index).Key);
        OnDropDownSelect?.Invoke();
    }

    /// <summary>Tells what opens a difficulty that is closed.</summary>
    public void Refuse(int index) => toasts.Show(new Toast { Description = "new_difficulty.locked" });

    public void UpdateState(BattleType mode)
    {
        Mode = mode;
        InactiveElements = [.. difficulties.UnlockLevels.Values.Index().Where(level => !level.Item).Select(level => level.Index)];
        Selected = difficulties.CurrentDificulty == Difficulty.UNDEFINED ? -1 : difficulties.UnlockLevels.IndexOf(difficulties.CurrentDificulty);
        InvokeChanges();
    }

    public void InvokeChanges() => OnChange?.Invoke();

    public void SetHighlightMode(HighlightType highlight)
    {
        if (Highlight == highlight) return;
        Highlight = highlight;
        OnHighlightChanged?.Invoke();
    }
}
