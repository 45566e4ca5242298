namespace Thornvale.Combat.Engine;

/// <summary>Scripts the board of a tutorial: its tiles and the swaps that the player may make.</summary>
public interface ICustomBoardStrategy : ITileGenerator
{
    bool BlockInput { get; set; }

    /// <summary>The strategy fills the board; otherwise chance does.</summary>
    bool Active { get; }

    /// <summary>Called before the board is filled, and at the end of every turn.</summary>
    void UpdateStep();

    bool MoveAllowed(BoardCell first, BoardCell second);
    void AddRecommendedMove(BoardCell first, BoardCell second);
    void ClearRecommendedMoves();
    bool TryGetHintMove(out BoardCell first, out BoardCell second);
}
