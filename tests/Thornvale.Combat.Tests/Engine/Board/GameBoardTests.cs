using CsCheck;

namespace Thornvale.Combat.Tests.Engine;

public class GameBoardTests
{
    /// <summary>The player's first two turns of the first scripted battle, with the opponent's turn between them.</summary>
    [Fact]
    public void The_scripted_first_battle_makes_and_uses_its_combo_tiles()
    {
        var board = new GameBoard(TestBoard.Config, new BattleRandom(1));
        board.GenerateNewGrid(new ScriptedBoard(
            TestBoard.Read("Y R G R Y G R", "G P B R G P B", "B G P B B P R", "G Y B R Y G R", "G R R B R R B"),
            TestBoard.Read("Y G Y G G Y R", "G Y B R B G B", "G R B R Y P R", "Y Y P P G P R", "G Y B R P G B")));

        board.Swap(1, 2, 0, 2);
        board.Swap(3, 1, 3, 0);
        board.Swap(3, 1, 2, 2);
        Assert.Equal([0, 1, 2], board.EndTurn().NewTilesPower.Order());
        Assert.Equal(
            [(new BoardCell(0, 0), TileColor.GREEN, 0), (new BoardCell(2, 0), TileColor.BLUE, 2), (new BoardCell(3, 0), TileColor.RED, 1)],
            board.TileGrid.ComboTiles().Select(combo => (combo.Cell, combo.Tile.Color, combo.Tile.Power)));

        board.Swap(1, 3, 1, 4);
        board.Swap(5, 3, 5, 4);
        board.Swap(6, 3, 6, 4);
        board.EndTurn();

        board.Swap(2, 0, 2, 1);
        board.Swap(3, 0, 3, 1);
        board.Swap(0, 0, 0, 1);
        Assert.Equal(7, BoardAttackHelper.CalculateCollectedTiles(board.EndTurn().States[0], 0).ComboLevel);
    }

    [Theory]
    [InlineData("R R B G P Y P", null)]
    [InlineData("R R B R G Y P", 0)]
    [InlineData("R R B R R Y P", 1)]
    [InlineData("R R B R R R P", 2)]
    [InlineData("R R B R R R R", 3)]
    public void Large_matches_leave_a_combo_tile_where_the_last_tile_came_in(string row, int? power)
    {
        var board = TestBoard.Create("G Y G Y G Y G", "Y P Y P Y P Y", "P G P G P G P", "B Y R Y B B Y", row);
        board.Swap(2, 1, 2, 0);
        var resolved = board.EndTurn();

        var combos = resolved.States[1].ComboTiles();
        if (power == null)
        {
            Assert.Empty(combos);
            return;
        }
        var (cell, combo) = Assert.Single(combos);
        Assert.Equal((new BoardCell(2, 0), TileColor.RED, power), (cell, combo.Color, combo.Power));
        Assert.DoesNotContain(cell, combo.SourcePositions);
        Assert.True(resolved.Changes[1].GetChanges(2, 0)?.Spawned);
    }

    [Fact]
    public void A_row_and_a_column_that_cross_make_one_combo_tile()
    {
        var board = TestBoard.Create("G Y G Y G Y G", "Y P Y P Y P Y", "P G R G P G P", "B Y R Y G B Y", "R R B R G Y P");
        board.TileGrid.SetTile(2, 0, new BasicTile(TileColor.BLUE), false);
        board.TileGrid.SetTile(3, 1, new BasicTile(TileColor.RED), false);
        board.TileGrid.SetTile(3, 0, new BasicTile(TileColor.YELLOW), false);
        board.Swap(2, 0, 3, 1);

        var group = Assert.Single(board.TileGrid.GetMergedBlocks());
        Assert.Equal(5, board.TileGrid.GetMergedTilePositions(group).Count);
        Assert.Equal([1], board.EndTurn().NewTilesPower[..1]);
    }

    [Fact]
    public void Lines_in_one_row_count_as_one_match_over_the_gap_which_is_not_collected()
    {
        var board = TestBoard.Create(TestBoard.Quiet);
        foreach (var x in (int[])[0, 1, 2, 4, 5, 6])
            board.TileGrid.SetTile(x, 0, new BasicTile(TileColor.RED), false);
        board.TileGrid.SetTile(3, 0, new BasicTile(TileColor.GREEN), false);
        new MatchSameColor(TestBoard.Config).MarkAllLines(board.TileGrid);

        Assert.Equal(6, board.TileGrid.CountActivatedTiles());
        Assert.False(board.TileGrid.IsTileActivated(3, 0));
        Assert.Equal(3, board.EndTurn().NewTilesPower[0]);
    }

    [Fact]
    public void Tiles_fall_by_the_number_of_collected_cells_below_them()
    {
        var board = TestBoard.Create(TestBoard.Quiet);
        var fallen = board.TileGrid.GetTile(0, 4);
        board.TileGrid.ActivateTile(0, 1);
        board.TileGrid.ActivateTile(0, 3);
        var resolved = board.EndTurn();

        Assert.Same(fallen, resolved.States[1].GetTile(0, 2));
        Assert.Equal([null, 2, 4, 5, 6], Enumerable.Range(0, 5).Select(y => resolved.Changes[1].GetChanges(0, y)?.MoveFrom.Y));
    }

    [Theory]
    [InlineData(2, 1, 3, 2, true)]
    [InlineData(2, 1, 4, 1, false)]
    [InlineData(2, 1, 2, 1, false)]
    [InlineData(0, 0, -1, 0, false)]
    [InlineData(0, 0, 0, 1, false)]
    public void Only_neighbours_that_are_not_matched_yet_can_be_swapped(int firstX, int firstY, int secondX, int secondY, bool expected)
    {
        var board = TestBoard.Create(TestBoard.Quiet);
        board.TileGrid.ActivateTile(0, 0);
        var before = board.TileGrid;
        board.PreviewSwap(new BoardCell(firstX, firstY), new BoardCell(secondX, secondY), out var swappable, out var valid, out var preview);

        Assert.Equal((expected, false), (swappable, valid));
        Assert.Equal(expected, preview != null);
        Assert.Same(before, board.TileGrid);
    }

    [Fact]
    public void A_scripted_board_that_always_matches_does_not_refill_for_ever()
    {
        var red = string.Join(" ", Enumerable.Repeat("R", 7));
        var board = new GameBoard(TestBoard.Config, new BattleRandom(1));
        board.GenerateNewGrid(new ScriptedBoard(TestBoard.Read(red, red, red, red, red), TestBoard.Read(red, red, red, red, red)));
        board.TileGrid.ActivateTile(0, 0);
        board.EndTurn();
        AssertSettled(board.TileGrid);
    }

    [Fact]
    public void After_a_turn_the_board_is_full_and_has_no_line() => Gen.Int.Sample(seed =>
    {
        var random = new BattleRandom(seed);
        var board = new GameBoard(TestBoard.Config, random);
        board.GenerateNewGrid(null);
        var rules = new AutoAttack(board, TestBoard.Config, random);
        for (var turn = 0; turn < 5; turn++)
        {
            for (var move = 0; move < 3; move++)
            {
                rules.EvaluateSwap(null, null, out var first, out var second, true, 1);
                board.SwapTiles(first, second);
            }
            board.EndTurn();
            AssertSettled(board.TileGrid);
        }
    });

    static void AssertSettled(TileGrid grid)
    {
        Assert.Equal(0, grid.CountActivatedTiles());
        var marked = grid.Clone();
        new MatchSameColor(TestBoard.Config).MarkAllLines(marked);
        Assert.Equal(0, marked.CountActivatedTiles());
        for (var x = 0; x < grid.Width; x++)
        {
            for (var y = 0; y < grid.Height; y++)
                Assert.True(grid.IsTileMovable(x, y));
        }
    }

    /// <summary>One grid for the start and for the refills of each turn.</summary>
    sealed class ScriptedBoard(params TileGrid[] grids) : ICustomBoardStrategy
    {
        int _step = -1;

        public bool BlockInput { get; set; }
        public bool Active => _step < grids.Length;
        public void UpdateStep() => _step++;
        public void Generate(TileGrid state, int x, int y) => state.SetTile(x, y, grids[_step].GetTile(x, y)!, false);
        public bool MoveAllowed(BoardCell first, BoardCell second) => true;
        public void AddRestrictedMove(BoardCell first, BoardCell second) { }
        public void ClearRestrictedMoves() { }
        public void AddRecommendedMove(BoardCell first, BoardCell second) { }
        public void ClearRecommendedMoves() { }

        public bool TryGetHintMove(out BoardCell first, out BoardCell second)
        {
            first = second = default;
            return false;
        }
    }
}
