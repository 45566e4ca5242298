using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Engine;

/// <summary>Puts new tiles on the board.</summary>
public interface ITileGenerator
{
    void Generate(TileGrid state, int x, int y);
}

/// <summary>Scripts the board of a tutorial: its tiles and the swaps that the player may make.</summary>
public interface ICustomBoardStrategy : ITileGenerator
{
    bool BlockInput { get; set; }

    /// <summary>The strategy fills the board; otherwise chance does.</summary>
    bool Active { get; }

    /// <summary>Called before the board is filled, and at the end of every turn.</summary>
    void UpdateStep();

    bool MoveAllowed(BoardCell first, BoardCell second);
    void AddRestrictedMove(BoardCell first, BoardCell second);
    void ClearRestrictedMoves();
    void AddRecommendedMove(BoardCell first, BoardCell second);
    void ClearRecommendedMoves();
    bool TryGetHintMove(out BoardCell first, out BoardCell second);
}

/// <summary>Draws a colour that completes no line, if there is one.</summary>
public sealed class ConstrainedRandomGenerator(MatchSameColor matchRule, IBattleRandom random) : ITileGenerator
{
    static readonly TileColor[] AllowedColors = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];

    // One for each colour, shared by all cells and battles.
    static readonly BasicTile[] Tiles = [.. AllowedColors.Select(color => new BasicTile(color))];

    public void Generate(TileGrid state, int x, int y)
    {
        Span<int> candidates = [0, 1, 2, 3, 4];
        while (candidates.Length > 0)
        {
            var draw = random.Next(candidates.Length);
            state.SetTile(x, y, Tiles[candidates[draw]], false);
            if (!matchRule.DetectMatches(state, x, y))
                return;
            candidates[(draw + 1)..].CopyTo(candidates[draw..]);
            candidates = candidates[..^1];
        }
        state.SetTile(x, y, Tiles[random.Next(Tiles.Length)], false);
    }
}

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
