namespace Thornvale.Client.Services.Maps;

/// <summary>The difficulty in which the campaign is shown, and which ones the player may choose.</summary>
public sealed class DifficultyService(Gamestate gamestate)
{
    static readonly Difficulty[] Levels = [Difficulty.NORMAL, Difficulty.HARD, Difficulty.BRUTAL, Difficulty.INFERNO];

    bool _initialized;

    public event Action? OnDifficultyChange;
    public event Action? OnDifficultyListChange;

    /// <summary>Undefined until the first <see cref="SetUnlock"/>.</summary>
    public Difficulty CurrentDificulty { get; private set; }

    /// <summary>All difficulties in their order, and whether each is open.</summary>
    public OrderedDictionary<Difficulty, bool> UnlockLevels { get; private set; } = Unlocked([]);

    /// <param name="levels">The difficulties that are open beside the first.</param>
    /// <param name="reinitialize">Reads the player's last choice again.</param>
    public void SetUnlock(IReadOnlyList<Difficulty> levels, bool reinitialize)
    {
        if (reinitialize || !_initialized)
        {
            CurrentDificulty = gamestate.GameProperties.CurrentDifficulty;
            OnDifficultyChange?.Invoke();
            _initialized = true;
        }
        UnlockLevels = Unlocked(levels);
        OnDifficultyListChange?.Invoke();
    }

    public bool IsUnlocked(Difficulty difficulty) => UnlockLevels.TryGetValue(difficulty, out var unlocked) && unlocked;

    /// <summary>The choice is kept with the player.</summary>
    public void ChangeDifficulty(Difficulty difficulty)
    {
        CurrentDificulty = difficulty;
        gamestate.GameProperties.CurrentDifficulty = difficulty;
        OnDifficultyChange?.Invoke();
    }

    public Difficulty GetBattleModeDifficulty(BattleType battleType) => battleType == BattleType.HEX_MAP ? CurrentDificulty : Difficulty.NORMAL;

    static OrderedDictionary<Difficulty, bool> Unlocked(IReadOnlyList<Difficulty> levels) =>
        new(Levels.Select(level => KeyValuePair.Create(level, level == Difficulty.NORMAL || levels.Contains(level))));
}
