using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>What lies on the board. It changes only while the player may move: at other times the engine is ahead of the picture.</summary>
public sealed partial class BattlefieldDebugPanel
{
    static readonly TileColor[] Pattern = [TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];

    /// <summary>A cell has a new tile.</summary>
    public event Action<BoardCell>? TileChanged;

    public TileGrid Board => Battlefield.GameBoard.TileGrid;

    /// <param name="power">0 for a plain gem, more for one of a large match.</param>
    public static ITile CreateTile(TileColor colour, int power) => power == 0 ? new BasicTile(colour) : new BattleComboTile(colour, power - 1, []);

    public void ChangeTile(BoardCell cell, TileColor colour, int power) => ChangeTile(cell, CreateTile(colour, power));

    /// <summary>No swap makes a match any more.</summary>
    public void MakeInvalid()
    {
        for (var x = 0; x < Board.Width; x++)
            for (var y = 0; y < Board.Height; y++)
            {
                var colour = Pattern[x % 2 + y % 2 * 2];
                ChangeTile(new(x, y), Board.GetTile(x, y) is BattleComboTile combo ? new BattleComboTile(colour, combo.Power, []) : new BasicTile(colour));
            }
    }

    void ChangeTile(BoardCell cell, ITile tile)
    {
        if (!GameInput.Active || !Board.IsTileMovable(cell.X, cell.Y)) return;
        var grid = Board.Clone(); // actions that are still to be shown keep the old one
        grid.SetTile(cell.X, cell.Y, tile, active: false);
        Battlefield.GameBoard.TileGrid = grid;
        TileChanged?.Invoke(cell);
    }
}
