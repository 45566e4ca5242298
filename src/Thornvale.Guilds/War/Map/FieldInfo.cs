namespace Thornvale.Guilds.War;

/// <summary>A field as the map shows it now.</summary>
public sealed record FieldInfo(FieldIdType Id)
{
    /// <summary>Its number.</summary>
    public int DisplayIndex { get; init; }
    /// <summary>The player's guild holds it, or can get there.</summary>
    public bool Available { get; init; }
    public bool Owned { get; init; }
    public bool UnderAttack { get; init; }
    public FieldAimType AimType { get; init; }
    public bool HasAim { get; init; }
    public bool WasCaptured { get; init; }
    /// <summary>How the treasure house has fared, by the key of a word; empty for other fields.</summary>
    public string TreasuryIds { get; init; } = "";
    /// <summary>Until then nobody can attack it.</summary>
    public long GracePeriodTimestamp { get; init; }
    public int TeamSlotsCount { get; init; }
    public int TotalTeamsCount { get; init; }
    public int ActiveTeamsCount { get; init; }
    /// <summary>What its first capture brings; 0 when others have taken it before.</summary>
    public int BonusPoints { get; init; }
    public int BonusChests { get; init; }
}
