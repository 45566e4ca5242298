/*
 * Checks which swap AutoAttack picks, on random boards against a full search and on boards laid
 * out by hand. The random test makes several swaps in a row on one board, and FindMostMatched
 * supplies the expected count before each. The other tests cover a board without a match and a
 * target whose colour outweighs the number of tiles.
 */
using CsCheck;

namespace Thornvale.Combat.Tests.Engine;

public class AutoAttackTests
{
    /// <summary>The quick look at the board must say what trying every swap out would say.</summary>
    [Fact]
    public void The_best_swap_without_a_target_collects_most_tiles() => Gen.Int.Sample(seed =>
    {
        var random = new BattleRandom(seed);
        var board = new GameBoard(TestBoard.Config, random);
        board.GenerateNewGrid(null);
        var rules = new AutoAttack(board, TestBoard.Config, random);
        for (var move = 0; move < 4; move++)
        {
            var best = FindMostMatched(board);
            Assert.Equal(best > 0, rules.HasMatchingSwap());
            Assert.Equal(best > 0, rules.EvaluateSwap(null, null, out var first, out var second, false, 1));
            // Really moves the tiles, so the next round judges a changed board.
            board.SwapTiles(first, second);
            if (best > 0)
                Assert.Equal(best, board.TileGrid.CountTilesReadyToDestroy());
        }
    });

    static int FindMostMatched(GameBoard board)
    {
        var best = 0;
        // One number encodes an ordered pair of the 35 cells, and each cell splits into 0 to 6 and
        // 0 to 4. For 41 the pair is 1 and 6, the cells (0, 1) and (1, 1). PreviewSwap sorts out
        // the pairs that aren't allowed.
        for (var cell = 0; cell < 35 * 35; cell++)
        {
            var (a, b) = (cell / 35, cell % 35);
            board.PreviewSwap(new BoardCell(a / 5, a % 5), new BoardCell(b / 5, b % 5), out _, out var valid, out var preview);
            if (valid)
                best = Math.Max(best, preview!.CountTilesReadyToDestroy());
        }
        return best;
    }

    [Fact]
    public void A_board_without_a_match_has_no_swap_to_offer()
    {
        var board = TestBoard.Create(TestBoard.Quiet);
        var rules = new AutoAttack(board, TestBoard.Config, new BattleRandom(1));
        // The last call differs only in its fifth argument, and with true a swap is reported even
        // though nothing matches.
        Assert.False(rules.HasMatchingSwap());
        Assert.False(rules.EvaluateSwap(null, null, out _, out _, false, 1));
        Assert.True(rules.EvaluateSwap(null, null, out _, out _, true, 1));
    }

    [Fact]
    public void The_colour_that_hurts_the_target_counts_more_than_the_number_of_tiles()
    {
        // Swapping the G with the B below it lines up four blues, while the R in the fourth row
        // completes only three reds. Red is strong against the green target, so the smaller match
        // has to win.
        var board = TestBoard.Create("B B G B Y P Y", "Y P B Y P Y P", "P Y P Y P Y P", "Y P R P Y P Y", "R R Y P Y P Y");
        var config =
            new BattlefieldConfig { MinCellCountToMatch = 3, ScoreStrongerColor = 10, ScoreNeutralColor = 3, ScoreWeakerColor = 1, ScorePerExtraTile = 1 };
        var rules = new AutoAttack(board, config, new BattleRandom(1));
        var battle = new Rules.TestBattle();

        rules.EvaluateSwap(battle.Hero(), battle.Enemy(color: TileColor.GREEN), out var first, out var second, false, 1);

        board.SwapTiles(first, second);
        Assert.Equal(3, BoardAttackHelper.CalculateCollectedTiles(board.TileGrid, 0).ColorTiles[(int)TileColor.RED]);
    }
}
