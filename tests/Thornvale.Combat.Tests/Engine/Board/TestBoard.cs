namespace Thornvale.Combat.Tests.Engine;

/// <summary>Boards drawn as text: rows from the top down, a letter for each colour, and a digit after it for the power of a combo tile.</summary>
static class TestBoard
{
    public static readonly BattlefieldConfig Config = new() { MinCellCountToMatch = 3 };

    public static GameBoard Create(params string[] rows) => new(Config, new BattleRandom(1)) { TileGrid = Read(rows) };

    public static TileGrid Read(params string[] rows)
    {
        var grid = new TileGrid(GameBoard.GRID_WIDTH, GameBoard.GRID_HEIGHT);
        for (var row = 0; row < rows.Length; row++)
        {
            var tiles = rows[row].Split(' ');
            for (var x = 0; x < tiles.Length; x++)
                grid.SetTile(x, rows.Length - 1 - row, ReadTile(tiles[x]), false);
        }
        return grid;
    }

    static ITile ReadTile(string tile)
    {
        var color = tile[0] switch
        {
            'R' => TileColor.RED,
            'G' => TileColor.GREEN,
            'B' => TileColor.BLUE,
            'Y' => TileColor.YELLOW,
            'P' => TileColor.PURPLE,
            _ => throw new ArgumentException($"No colour: {tile}"),
        };
        return tile.Length > 1 ? new BattleComboTile(color, tile[1] - '0', []) : new BasicTile(color);
    }

    /// <summary>A board without any line or possible match, for tests that draw over it.</summary>
    public static readonly string[] Quiet =
    [
        "R R G G B B Y",
        "Y Y P P R R G",
        "G G B B Y Y P",
        "P P R R G G B",
        "B B Y Y P P R",
    ];

    public static void Swap(this GameBoard board, int firstX, int firstY, int secondX, int secondY) =>
        board.SwapTiles(new BoardCell(firstX, firstY), new BoardCell(secondX, secondY));

    public static (BoardCell Cell, BattleComboTile Tile)[] ComboTiles(this TileGrid grid) =>
    [
        .. from x in Enumerable.Range(0, grid.Width)
           from y in Enumerable.Range(0, grid.Height)
           let tile = grid.GetTile(x, y) as BattleComboTile
           where tile != null
           select (new BoardCell(x, y), tile),
    ];
}
