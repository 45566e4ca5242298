namespace Thornvale.Core.Model.Config;

/// <summary>The crystalium: bonuses that players of the arena raise level by level.</summary>
public class CrystaliumConfig : ConfigTables
{
    public List<CrystaliumLevelUpInfo> LevelUp { get; set; } = [];

    /// <summary>The price of the next level, by the current one.</summary>
    public List<Price> LevelUpCost { get; set; } = [];
    public Dictionary<TileColor, Price> RespecCost { get; set; } = [];
}

public class CrystaliumLevelUpInfo
{
    public Statistics Statistics { get; set; }
    public string ModificationType { get; set; } = "";

    /// <summary>The bonus at level 1, 2, 3 and so on.</summary>
    public int[] Modification { get; set; } = [];
}
