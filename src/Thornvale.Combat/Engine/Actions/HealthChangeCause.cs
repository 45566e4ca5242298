namespace Thornvale.Combat.Engine;

/// <summary>What changes a creature's health or shield, as the record of the change tells it.</summary>
public readonly record struct HealthChangeCause(int SourceId, HealthChangeType ChangeType)
{
    /// <summary>What exactly it is, such as the id of a timed effect.</summary>
    public string ChangeId { get; init; } = "";

    /// <summary>The strike or hit within the action.</summary>
    public int Order { get; init; }
    public HealthChangePower Power { get; init; }
    public bool Critical { get; init; }
}
