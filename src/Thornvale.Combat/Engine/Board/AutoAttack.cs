using System.Numerics;

namespace Thornvale.Combat.Engine;

/// <summary>Chooses a swap for whoever does not play by hand: the best one or, by chance, a weaker one.</summary>
public sealed class AutoAttack(GameBoard board, BattlefieldConfig config, IBattleRandom random)
{
    readonly List<Candidate> _candidates = [];
    readonly SwapFinder _finder = new(config.MinCellCountToMatch);
    readonly TileGrid _preview = new(GameBoard.GRID_WIDTH, GameBoard.GRID_HEIGHT);

    /// <summary>A swap that matches nothing has a negative score.</summary>
    readonly record struct Candidate(int Score, BoardCell First, BoardCell Second);

    /// <summary>Without a target the swap that collects most tiles is the best. False when no swap is worth making.</summary>
    public bool EvaluateSwap(
        CreatureBattleState? attacker,
        CreatureBattleState? target,
        out BoardCell first,
        out BoardCell second,
        bool allowEmptyMove,
        float optimalMoveChance)
    {
        FindCandidates(attacker, target);
        if (_candidates.Count == 0)
        {
            (first, second) = (new BoardCell(0, 0), new BoardCell(1, 1));
            return false;
        }
        var chosen = Choose(optimalMoveChance);
        (first, second) = (chosen.First, chosen.Second);
        return chosen.Score > 0 || allowEmptyMove;
    }

    /// <summary>Whether any swap makes a match.</summary>
    public bool HasMatchingSwap()
    {
        _finder.Look(board.TileGrid);
        foreach (var (first, second) in Neighbours)
        {
            if (_finder.CanMove(first, second) && _finder.CountMatched(first, second) > 0 && board.IsMoveAllowed(first, second))
                return true;
        }
        return false;
    }

    void FindCandidates(CreatureBattleState? attacker, CreatureBattleState? target)
    {
        _candidates.Clear();
        _finder.Look(board.TileGrid);
        foreach (var (first, second) in Neighbours)
        {
            if (!_finder.CanMove(first, second) || !board.IsMoveAllowed(first, second))
                continue;
            var matched = _finder.CountMatched(first, second);
            var score = matched == 0 ? -1 : attacker == null || target == null ? matched : Preview(first, second, attacker, target);
            _candidates.Add(new Candidate(score, first, second));
        }
    }

    int Preview(BoardCell first, BoardCell second, CreatureBattleState attacker, CreatureBattleState target)
    {
        _preview.CopyFrom(board.TileGrid);
        board.Swap(_preview, first, second);
        return EvaluateScore(_preview, attacker, target);
    }

    Candidate Choose(float optimalMoveChance)
    {
        var best = _candidates[0];
        foreach (var candidate in _candidates)
        {
            if (candidate.Score > best.Score)
                best = candidate;
        }
        if (random.NextFloat() <= optimalMoveChance)
            return best.Score > 0 ? best : Draw(_ => true) ?? best;
        return Draw(candidate => candidate.Score >= 1 && candidate.Score < best.Score) ?? Draw(candidate => candidate.Score > 0) ?? Draw(_ => true) ?? best;
    }

    Candidate? Draw(Predicate<Candidate> condition)
    {
        var pool = _candidates.FindAll(condition);
        return pool.Count == 0 ? null : pool[random.Next(pool.Count)];
    }

    /// <summary>What the matched tiles of a board are worth to the attacker. What falls in later is not foreseen.</summary>
    public int EvaluateScore(TileGrid grid, CreatureBattleState attacker, CreatureBattleState target)
    {
        var score = config.ScorePerExtraTile * grid.CountMergedTilesBeyond(config.MinCellCountToMatch);
        for (var cells = grid.ActivatedCells; cells != 0; cells &= cells - 1)
        {
            if (grid.GetTile(BitOperations.TrailingZeroCount(cells)) is { ReadyToDestroy: true } tile)
                score += ScoreTile(tile, attacker, target);
        }
        return score;
    }

    int ScoreTile(ITile tile, CreatureBattleState attacker, CreatureBattleState target)
    {
        var color = attacker.AttackWithTile(tile.Color);
        var score = color.AffinityTo(target.DefenseFromTileColor) switch
        {
            > 0 => config.ScoreStrongerColor,
            < 0 => config.ScoreWeakerColor,
            _ => config.ScoreNeutralColor,
        };
        if (attacker.CreatureColor == color)
            score += config.ScoreAttackerColor;
        return tile is BattleComboTile combo ? score + config.ScorePerExtraTile * (combo.Power + 1) : score;
    }

    /// <summary>Every pair of neighbouring cells once.</summary>
    static readonly (BoardCell First, BoardCell Second)[] Neighbours = [.. ListNeighbours()];

    static IEnumerable<(BoardCell First, BoardCell Second)> ListNeighbours()
    {
        for (var x = 0; x < GameBoard.GRID_WIDTH; x++)
        {
            for (var y = 0; y < GameBoard.GRID_HEIGHT; y++)
            {
                var cell = new BoardCell(x, y);
                BoardCell[] neighbours = [new(x + 1, y), new(x, y + 1), new(x + 1, y + 1), new(x + 1, y - 1)];
                foreach (var other in neighbours)
                {
                    if (other.X < GameBoard.GRID_WIDTH && other.Y is >= 0 and < GameBoard.GRID_HEIGHT)
                        yield return (cell, other);
                }
            }
        }
    }
}
