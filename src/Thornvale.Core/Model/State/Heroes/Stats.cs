namespace Thornvale.Core.Model.State;

/// <summary>A block of statistics that a creature's final values contain.</summary>
public record struct Stats
{
    public int Health { get; set; }
    public int Attack { get; set; }
    public int Defense { get; set; }
    public float CriticalDamageFactor { get; set; }
    public float CriticalChanceFactor { get; set; }
    public float SpeedGainFactor { get; set; }
    public float ManaGainFactor { get; set; }
    public int Resistance { get; set; }
    public int Accuracy { get; set; }
}

public record struct CreatureStatsUpdate
{
    public float AttackIncrease { get; set; }
    public float HealthIncrease { get; set; }
    public float DefenseIncrease { get; set; }
}
