namespace Thornvale.Combat.Engine;

/// <summary>Copies a given board.</summary>
public sealed class FakeTileGenerator : ITileGenerator
{
    /// <summary>The colours by column and row; to be set before use.</summary>
    public TileColor[,]? DesiredBoard { get; set; }

    public void Generate(TileGrid state, int x, int y)
    {
        var board = DesiredBoard ?? throw new InvalidOperationException("There is no board to copy.");
        state.SetTile(x, y, new BasicTile(board[x, y]), false);
    }
}
