using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Engine;

/// <summary>The tiles that were collected for an attack, by colour, and the combo level that they reached.</summary>
public sealed class BoardAttackTiles
{
    public int ComboLevel { get; set; }
    public int[] ColorTiles { get; } = new int[(int)TileColor.COUNT];
    public int TilesCount => ColorTiles.Sum();

    /// <summary>Adds a later collection of the same turn.</summary>
    public void Add(BoardAttackTiles other)
    {
        ComboLevel = Math.Max(ComboLevel, other.ComboLevel);
        for (var i = 0; i < ColorTiles.Length; i++)
            ColorTiles[i] += other.ColorTiles[i];
    }
}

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
