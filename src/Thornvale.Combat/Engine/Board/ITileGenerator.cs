namespace Thornvale.Combat.Engine;

/// <summary>Puts new tiles on the board.</summary>
public interface ITileGenerator
{
    void Generate(TileGrid state, int x, int y);
}
