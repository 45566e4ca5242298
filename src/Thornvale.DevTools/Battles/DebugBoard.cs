using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Combat.Engine;

namespace Thornvale.DevTools;

/// <summary>The board in small: a click on a cell, then one on the gem that it gets.</summary>
public sealed class DebugBoard : PanelBase<BattlefieldDebugPanel>, IUpdate
{
    const int Powers = 4;
    static readonly TileColor[] Colours = [TileColor.RED, TileColor.GREEN, TileColor.BLUE, TileColor.YELLOW, TileColor.PURPLE];

    [SceneField] SceneObject _cells = null!, _gems = null!;
    [SceneField] Template _tile = null!;
    readonly Dictionary<BoardCell, DebugTileButton> _tiles = [];
    BoardCell? _chosen;
    TileGrid? _shown;

    public override void Initialize()
    {
        for (var y = GameBoard.GRID_HEIGHT - 1; y >= 0; y--)
            for (var x = 0; x < GameBoard.GRID_WIDTH; x++)
            {
                BoardCell cell = new(x, y);
                (_tiles[cell] = _tile.Instantiate<DebugTileButton>(_cells)).Subscribe(() => Choose(cell));
            }
        for (var power = 0; power <= Powers; power++)
            foreach (var colour in Colours)
            {
                var (gem, strength) = (_tile.Instantiate<DebugTileButton>(_gems), power);
                gem.Set(BattlefieldDebugPanel.CreateTile(colour, power));
                gem.Subscribe(() => Change(colour, strength));
            }
    }

    protected override void BindModel()
    {
        Model.TileChanged += Redraw;
        DisposeOnUnbind(new GenericDisposable(() => Model.TileChanged -= Redraw));
        _shown = null;
    }

    void Choose(BoardCell? cell)
    {
        _chosen = cell;
        foreach (var (place, tile) in _tiles) tile.Chosen = place == cell;
    }

    void Change(TileColor colour, int power)
    {
        if (_chosen is { } cell) Model.ChangeTile(cell, colour, power);
        Choose(null);
    }

    /// <summary>The battle's own board follows no change from outside.</summary>
    void Redraw(BoardCell cell) => Game.Scene("BattlefieldScene")!.Scope!.Container.Resolve<GameBoardPresenter3>().Redraw(cell);

    public void Update(float dt)
    {
        if (!HasModel || _shown == Model.Board) return;
        _shown = Model.Board;
        foreach (var (cell, tile) in _tiles) tile.Set(_shown.GetTile(cell.X, cell.Y));
    }
}
