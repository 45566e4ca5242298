namespace Thornvale.Core.Model.Config;

/// <summary>The slots in which heroes train: what they cost, and the experience that they give.</summary>
public class ArenaSlotsConfig : ConfigTables
{
    public List<SlotUnlockConfig> SlotsUnlockConfig { get; set; } = [];
    public List<SlotUpgradeConfig> SlotsUpgradeConfig { get; set; } = [];
    public List<SlotLevelConfig> SlotsLevelConfig { get; set; } = [];

    /// <summary>Multiplies the experience while faster training is active.</summary>
    public float PrimeBonusMultiplier { get; set; }
}

public class SlotUnlockConfig
{
    public int SlotId { get; set; }
    public Price CostToUnlock { get; set; }
}

public class SlotUpgradeConfig
{
    public int SlotLevel { get; set; }
    public Price CostToUpgrade { get; set; }
}

public class SlotLevelConfig
{
    public int SlotLevel { get; set; }
    public List<ExperienceGain> ExperienceGain { get; set; } = [];
}

/// <summary>The experience per hour for a hero of an ascension.</summary>
public class ExperienceGain
{
    public int Ascension { get; set; }
    public float Gain { get; set; }
}
