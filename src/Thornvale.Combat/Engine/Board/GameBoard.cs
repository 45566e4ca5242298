namespace Thornvale.Combat.Engine;

/// <summary>
/// The board of a battle. Swaps mark the tiles that they match; at the end of a turn these are collected, large matches leave combo tiles, the rest falls,
/// and new tiles come from above, which may match again. Each change makes a new grid, so the grids handed out before stay as they are.
/// </summary>
public sealed class GameBoard(BattlefieldConfig config, IBattleRandom random)
{
    public const int GRID_WIDTH = 7;
    public const int GRID_HEIGHT = 5;

    /// <summary>A scripted board may refill with matches for ever; after so many refills in a turn chance takes over.</summary>
    const int ScriptedRefills = 20;

    static readonly EmptyTile Empty = new();

    readonly MatchSameColor _matchRule = new(config);
    readonly ConstrainedRandomGenerator _randomGenerator = new(new MatchSameColor(config), random);
    ICustomBoardStrategy? _customBoardStrategy;

    public TileGrid TileGrid { get; set; } = new(GRID_WIDTH, GRID_HEIGHT);

    /// <summary>A tutorial holds the player back.</summary>
    public bool BlockInput => _customBoardStrategy?.BlockInput == true;

    public void GenerateNewGrid(ICustomBoardStrategy? customBoardStrategy)
    {
        _customBoardStrategy = customBoardStrategy;
        customBoardStrategy?.UpdateStep();
        var grid = new TileGrid(GRID_WIDTH, GRID_HEIGHT);
        var generator = ChooseGenerator(0);
        for (var x = 0; x < grid.Width; x++)
        {
            for (var y = 0; y < grid.Height; y++)
                generator.Generate(grid, x, y);
        }
        TileGrid = grid;
    }

    ITileGenerator ChooseGenerator(int refills) =>
        _customBoardStrategy is { Active: true } strategy && refills < ScriptedRefills ? strategy : _randomGenerator;

    /// <summary>Swaps two neighbours. Whether they may be swapped is the caller's question.</summary>
    public void SwapTiles(BoardCell first, BoardCell second)
    {
        if (!first.IsNeighbourOf(second))
            return;
        TileGrid = TileGrid.Clone();
        Swap(TileGrid, first, second);
    }

    /// <summary>Whether two cells may change places at all.</summary>
    bool IsSwappable(BoardCell first, BoardCell second) =>
        first.IsNeighbourOf(second) && TileGrid.IsTileMovable(first.X, first.Y) && TileGrid.IsTileMovable(second.X, second.Y) &&
        IsMoveAllowed(first, second);

    /// <summary>A tutorial may leave only some moves.</summary>
    internal bool IsMoveAllowed(BoardCell first, BoardCell second) => _customBoardStrategy?.MoveAllowed(first, second) != false;

    /// <summary>Shows the board after a swap, and whether the swap makes a match.</summary>
    public void PreviewSwap(BoardCell first, BoardCell second, out bool swappable, out bool valid, out TileGrid? preview)
    {
        swappable = IsSwappable(first, second);
        preview = swappable ? TileGrid.Clone() : null;
        valid = preview != null && Swap(preview, first, second);
    }

    /// <summary>Whether any two cells can change places without a new match.</summary>
    public bool PreviewShuffle(BoardCell first, BoardCell second) => !Swap(TileGrid.Clone(), first, second);

    /// <summary>Swaps two cells and marks the lines through them. True when that matched new cells.</summary>
    internal bool Swap(TileGrid grid, BoardCell first, BoardCell second)
    {
        var before = grid.CountActivatedTiles();
        grid.SwapTiles(first, second);
        _matchRule.MarkLinesThrough(grid, first);
        _matchRule.MarkLinesThrough(grid, second);
        return grid.CountActivatedTiles() > before;
    }

    /// <summary>Collects and refills until nothing matches any more.</summary>
    public ResolvedBoard EndTurn()
    {
        _customBoardStrategy?.UpdateStep();
        var resolved = new ResolvedBoard();
        resolved.Add(TileGrid, new TileGridChanges(TileGrid.Width, TileGrid.Height, TileGridChanges.ChangeReason.CollectTiles));
        do
        {
            var previous = TileGrid;
            var changes = new TileGridChanges(previous.Width, previous.Height, TileGridChanges.ChangeReason.CollectTiles);
            TileGrid = previous.Clone();
            SpawnComboTiles(previous, changes, resolved.NewTilesPower);
            ApplyGravityDown(changes, ChooseGenerator(resolved.States.Count - 1));
            TileGrid.ResetActivatedTiles();
            _matchRule.MarkAllLines(TileGrid);
            resolved.Add(TileGrid, changes);
        }
        while (TileGrid.CountTilesReadyToDestroy() > 0);
        return resolved;
    }

    /// <summary>A match of four or more cells leaves a combo tile, which is not collected with the rest.</summary>
    void SpawnComboTiles(TileGrid matched, TileGridChanges changes, List<int> newTilesPower)
    {
        const int SmallestCombo = 4;
        const int LargestCombo = 7;
        foreach (var group in matched.GetMergedBlocks())
        {
            var cells = matched.GetMergedTilePositions(group);
            if (cells.Count < SmallestCombo)
                continue;
            var place = group[^1].LastAddedElement;
            var power = Math.Min(cells.Count, LargestCombo) - SmallestCombo;
            cells.Remove(place);
            var color = matched.GetColor(group[0].From.X, group[0].From.Y);
            TileGrid.SetTile(place.X, place.Y, new BattleComboTile(color, power, cells), false);
            changes.SetChanges(place.X, place.Y, new TileChange(false, default, true));
            newTilesPower.Add(power);
        }
    }

    /// <summary>Lets the tiles fall into the cells below them that were collected, and fills up from above.</summary>
    void ApplyGravityDown(TileGridChanges changes, ITileGenerator generator)
    {
        var grid = TileGrid;
        for (var x = 0; x < grid.Width; x++)
        {
            var distance = 1;
            for (var y = 0; y < grid.Height; y++)
            {
                if (!grid.IsTileReadyToDestroy(x, y))
                    continue;
                while (y + distance < grid.Height && (!grid.IsTileMovable(x, y + distance) || grid.IsTileReadyToDestroy(x, y + distance)))
                    distance++;
                var source = y + distance;
                if (source < grid.Height)
                {
                    grid.SetTile(x, y, grid.GetTile(x, source)!, false);
                    grid.SetTile(x, source, Empty, true);
                }
                else
                {
                    generator.Generate(grid, x, y);
                }
                changes.SetChanges(x, y, new TileChange(true, new BoardCell(x, source), changes.GetChanges(x, source) is { Spawned: true }));
            }
        }
    }
}

/// <summary>The states that the board went through at the end of a turn, each with the changes that led to it. The last one has no match left.</summary>
public sealed class ResolvedBoard
{
    public List<TileGrid> States { get; } = [];
    public List<TileGridChanges> Changes { get; } = [];

    /// <summary>The powers of the combo tiles made on the way.</summary>
    public List<int> NewTilesPower { get; } = [];

    internal void Add(TileGrid state, TileGridChanges changes)
    {
        States.Add(state);
        Changes.Add(changes);
    }
}
