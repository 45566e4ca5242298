namespace Thornvale.Combat.Engine;

/// <summary>An extra life that a passive effect gives. It outlives the statistics, so it can be used once.</summary>
public sealed class CreatureLife
{
    public bool Consumed { get; set; }

    /// <summary>The share of the maximum health with which the creature returns.</summary>
    public float RestoreHealthFactor { get; init; }
}
