using Thornvale.Core.Model.Battle;

namespace Thornvale.Battles.Tutorial;

/// <summary>The board of a scripted battle: it deals the tiles that the lesson needs, and allows only the swaps that the lesson is about.</summary>
public abstract class TutorialCustomBoard : ICustomBoardStrategy
{
    readonly List<Move> _allowedMoves = [];
    readonly List<Move> _recommendedMoves = [];
    TileColor[,]? _desiredBoard;
    int _tutorialFightStep;

    readonly record struct Move(BoardCell First, BoardCell Second);

    /// <summary>One layout for each turn, by column and row. After the last one chance takes over.</summary>
    protected abstract IReadOnlyList<TileColor[,]> TutorialDesiredBoards { get; }

    public bool BlockInput { get; set; }
    public bool Active => _desiredBoard != null;

    public void UpdateStep() =>
        _desiredBoard = _tutorialFightStep < TutorialDesiredBoards.Count ? TutorialDesiredBoards[_tutorialFightStep++] : null;

    public void Generate(TileGrid state, int x, int y) => state.SetTile(x, y, new BasicTile(_desiredBoard![x, y]), false);

    /// <summary>Without restrictions every swap is allowed.</summary>
    public bool MoveAllowed(BoardCell first, BoardCell second) => _allowedMoves.Count == 0 || _allowedMoves.Contains(new(first, second));

    public void AddRestrictedMove(BoardCell first, BoardCell second)
    {
        _allowedMoves.Add(new(first, second));
        _allowedMoves.Add(new(second, first));
    }

    public void ClearRestrictedMoves() => _allowedMoves.Clear();
    public void AddRecommendedMove(BoardCell first, BoardCell second) => _recommendedMoves.Add(new(first, second));
    public void ClearRecommendedMoves() => _recommendedMoves.Clear();

    public bool TryGetHintMove(out BoardCell first, out BoardCell second)
    {
        var hint = _recommendedMoves.Concat(_allowedMoves).FirstOrDefault();
        (first, second) = (hint.First, hint.Second);
        return _recommendedMoves.Count + _allowedMoves.Count > 0;
    }
}
