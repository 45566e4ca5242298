using Thornvale.Battles.Tutorial;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Tutorial;

public sealed class TutorialCustomBoardTests
{
    static readonly BoardCell A = new(1, 3), B = new(0, 3), C = new(2, 2);

    [Fact]
    public void Grids_are_drawn_from_the_top_row_and_run_out()
    {
        var (board, dealt) = (new TutorialCustomBoard("RG\nBY"), new TileGrid(2, 2));
        board.UpdateStep();
        for (var cell = 0; cell < 4; cell++) board.Generate(dealt, cell % 2, cell / 2);
        Assert.Equal([TileColor.BLUE, TileColor.YELLOW, TileColor.RED, TileColor.GREEN], Enumerable.Range(0, 4).Select(cell => dealt.GetColor(cell % 2, cell / 2)));
        board.UpdateStep();
        Assert.False(board.Active);
    }

    [Fact]
    public void A_lesson_allows_its_own_swap_only_and_hints_at_what_it_recommends()
    {
        var board = new TutorialCustomBoard();
        Assert.True(board.MoveAllowed(A, C));
        Assert.False(board.TryGetHintMove(out _, out _));
        board.AddRestrictedMove(A, B);
        Assert.True(board.MoveAllowed(B, A));
        Assert.False(board.MoveAllowed(A, C));
        Assert.True(board.TryGetHintMove(out var first, out var second));
        Assert.Equal((A, B), (first, second));
        board.AddRecommendedMove(C, B);
        board.TryGetHintMove(out first, out _);
        Assert.Equal(C, first);
    }
}
