namespace Thornvale.Core.Model.Config;

/// <summary>The tavern that sends heroes on timed missions.</summary>
public class DragonsTavernConfig
{
    public int BonusSlotsFromDragonsTavernPass { get; set; }
    public int FreeRerollsFromDragonsTavernPass { get; set; }
    public Price RerollPrice { get; set; }
    public Price SpeedUpMissionPricePerHour { get; set; }

    /// <summary>The surcharge for each hour that was skipped already, and its cap.</summary>
    public float SpeedUpPricePercentageModifierPerHour { get; set; }
    public float SpeedUpPricePercentageModifierLimit { get; set; }
    public IReadOnlyList<TavernLevelConfig> Levels { get; set; } = [];
}

public class TavernLevelConfig
{
    public int AdventureLevel { get; set; }
    public int MissionsToLevelUp { get; set; }
    public int MissionsSlots { get; set; }

    /// <summary>The highest difficulty of missions.</summary>
    public int UnlockDifficulty { get; set; }
}
