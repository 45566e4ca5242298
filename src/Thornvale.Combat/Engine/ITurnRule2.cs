namespace Thornvale.Combat.Engine;

/// <summary>The moves that the player makes on the board.</summary>
public interface ITurnRule2
{
    /// <summary>Whether the swap is allowed now, and the board after it.</summary>
    bool PreviewSwap(BoardCell first, BoardCell second, out TileGrid? preview);

    void SwapTiles(BoardCell first, BoardCell second);
}
