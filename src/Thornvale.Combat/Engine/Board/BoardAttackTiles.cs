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
