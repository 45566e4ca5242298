namespace Thornvale.Core.Model.Battle;

/// <summary>One side of a battle.</summary>
public class BattlefieldTeamData
{
    public BoosterData[] Boosters { get; set; } = [];
    public SimpleDragon? Dragon { get; set; }
    public WaveData[] Waves { get; set; } = [];

    /// <summary>The team's power as the server computes it.</summary>
    public int Power { get; set; }
}

/// <summary>The creatures that fight together, by slot.</summary>
public class WaveData
{
    public Creature?[] Heroes { get; set; } = [];

    /// <summary>The slot of the leader, negative for none.</summary>
    public int LeaderSlot { get; set; }
}

public class BoosterData
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
}
