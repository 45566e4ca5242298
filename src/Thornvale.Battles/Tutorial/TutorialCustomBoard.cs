namespace Thornvale.Battles.Tutorial;

/// <summary>The board of a scripted battle: it deals the tiles that the lesson needs, and allows only the swaps that the lesson is about.</summary>
/// <param name="grids">
/// One for each turn, in the first letters of the colours, the top row first. Only tiles that are new then take their colours from it. After
/// the last one chance takes over.
/// </param>
public sealed class TutorialCustomBoard(params IEnumerable<string> grids) : ICustomBoardStrategy
{
    readonly Queue<string[]> _grids = new(grids.Select(grid => grid.Split('\n', StringSplitOptions.TrimEntries)));
    readonly List<Move> _allowedMoves = [];
    readonly List<Move> _recommendedMoves = [];
    string[]? _desiredBoard;

    readonly record struct Move(BoardCell First, BoardCell Second);

    public bool BlockInput { get; set; }
    public bool Active => _desiredBoard != null;

    public void UpdateStep() => _grids.TryDequeue(out _desiredBoard);

    public void Generate(TileGrid state, int x, int y) => state.SetTile(x, y, new BasicTile(ColorOf(_desiredBoard![^(y + 1)][x])), false);

    static TileColor ColorOf(char letter) => letter switch
    {
        'R' => TileColor.RED,
        'G' => TileColor.GREEN,
        'B' => TileColor.BLUE,
        'Y' => TileColor.YELLOW,
        _ => TileColor.PURPLE,
    };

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
