namespace Thornvale.Combat.Engine;

/// <summary>One strike of a board attack: the tiles of one colour.</summary>
public sealed class AttackAccumulator
{
    /// <summary>The number of the strike, from 1.</summary>
    public int Index { get; set; }
    public TileColor Color { get; init; }

    /// <summary>So many tiles that the screen shows a stronger blow.</summary>
    public bool PowerAttack { get; init; }
    public int Damage { get; init; }
    public HealthChangePower AttackPower { get; init; }
}
