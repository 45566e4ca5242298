using Thornvale.Battles.Tutorial;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Battles.Tests.Tutorial;

public sealed class TutorialCustomBoardTests
{
    static readonly BoardCell A = new(1, 3), B = new(0, 3), C = new(2, 2);

    sealed class OneLayout : TutorialCustomBoard
    {
        protected override IReadOnlyList<TileColor[,]> TutorialDesiredBoards { get; } = [new TileColor[7, 5]];
    }

    [Fact]
    public void Scripted_layouts_run_out()
    {
        var board = new OneLayout();
        board.UpdateStep();
        Assert.True(board.Active);
        board.UpdateStep();
        Assert.False(board.Active);
    }

    [Fact]
    public void A_lesson_allows_its_own_swap_only_and_hints_at_what_it_recommends()
    {
        var board = new OneLayout();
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
