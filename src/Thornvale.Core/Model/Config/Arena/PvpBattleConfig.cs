namespace Thornvale.Core.Model.Config;

/// <summary>The rules of battles against other players.</summary>
public class PvpBattleConfig : ConfigTables
{
    public ItemCost OpponentsRefreshCost { get; set; } = new();
    public BattleConfig BattleConfig { get; set; } = new();
    public int MaxTicketsAmount { get; set; }
    public WinStreakConfig WinStreakConfig { get; set; } = new();
}

public class WinStreakConfig
{
    /// <summary>The bonus for a streak of 1, 2, 3 and so on.</summary>
    public IReadOnlyList<float> PercentBonusPerLevel { get; set; } = [];
}
