using System.Numerics;
using Thornvale.Battles.Board;
using Thornvale.Battles.Tests.Window;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Board;

public sealed class BoardInputTests : IDisposable
{
    readonly RunningGame _game = new();

    public BoardInputTests()
    {
        _game.Start(new TestMediator());
    }

    public void Dispose() => _game.Dispose();

    GameBoardPresenter3 Board => _game.Get<GameBoardPresenter3>();
    TileGrid Tiles => _game.Battle.Battlefield.GameBoard.TileGrid;

    [Fact]
    public void Two_taps_swap_neighbours()
    {
        var (first, second) = _game.Battle.GetTilesToHint();
        var color = Tiles.GetColor(first.X, first.Y);
        _game.ClickAt(Board.PositionOf(first));
        Assert.True(_game.Battle.GameInput.Active);
        _game.ClickAt(Board.PositionOf(second));
        Assert.Equal(color, Tiles.GetColor(second.X, second.Y));
        Assert.False(_game.Battle.GameInput.Active);
    }

    [Fact]
    public void A_short_drag_and_one_that_somebody_breaks_off_change_nothing()
    {
        var (first, second) = _game.Battle.GetTilesToHint();
        var before = Tiles.ToString();
        var (from, to) = (Board.PositionOf(first), Board.PositionOf(second));
        _game.Drag(from, from + Vector2.Normalize(to - from) * 30);
        Assert.Equal(before, Tiles.ToString());
        _game.Drag(from, to, release: false);
        _game.Do(() => _game.Battle.GameInput.Block(this));
        _game.Do(() => _game.Battle.GameInput.Unblock(this));
        _game.Game.Input.Up();
        Assert.Equal(before, Tiles.ToString());
        _game.Drag(from, to, release: false);
        _game.Do(_game.Game.Input.GoBack);
        Assert.Equal(before, Tiles.ToString());
    }
}
