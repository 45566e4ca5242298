using System.Numerics;
using Autofac;
using Thornvale.Battles.Board;
using Thornvale.Battles.Tests.Window;
using Thornvale.Battles.Tutorial;
using Thornvale.Combat.Engine;

namespace Thornvale.Battles.Tests.Tutorial;

public sealed class BattleHighlightTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly TestMediator _mode = new();

    public void Dispose() => _game.Dispose();

    SceneObject Widget(string name) => _game.App.Scope.Container.ResolveNamed<WidgetLayer>("WidgetOverlay").GetWidget(name)!;

    [Fact]
    public void A_lesson_opens_its_tiles_only_and_a_hand_drags_between_them()
    {
        _game.Start(_mode);
        var board = _game.Get<GameBoardPresenter3>();
        var hand = Widget(TutorialHandPointerHelper.DRAGGER);
        _game.Do(() => _mode.BattlefieldHighlights.Add("match_gem_1"));
        Assert.InRange(Vector2.Distance(board.PositionOf(new(3, 1)), hand.Rect.Position), 0, 10);
        _game.Run(.8);
        Assert.InRange(Vector2.Distance(board.PositionOf(new(3, 2)), hand.Rect.Position), 0, 10);
        Assert.Equal(TutorialSwap.All["match_gem_1"].Tiles.ToHashSet(), Open());
        _game.Do(() => _mode.BattlefieldHighlights.Remove("match_gem_1"));
        Assert.False(hand.Active);
        Assert.Equal(GameBoard.GRID_WIDTH * GameBoard.GRID_HEIGHT, Open().Count);

        HashSet<BoardCell> Open()
        {
            _game.Game.Collect();
            return Enumerable.Range(0, GameBoard.GRID_WIDTH * GameBoard.GRID_HEIGHT)
                .Select(i => new BoardCell(i % GameBoard.GRID_WIDTH, i / GameBoard.GRID_WIDTH))
                .Where(cell => _game.Game.Input.ObjectAt(board.PositionOf(cell)) == board.Object).ToHashSet();
        }
    }

    [Theory]
    [InlineData("hero_turn")]
    [InlineData("moves_counter")]
    [InlineData("player_dragon")]
    [InlineData("top_bar_color_affinity")]
    [InlineData("top_bar_attack_queue")]
    [InlineData("middle_enemy")]
    [InlineData("hero_with_highest_mana_not_full")]
    [InlineData("combo_panel")]
    [InlineData("autoplay")]
    public void A_part_of_the_screen_stands_out_until_the_battle_ends(string key)
    {
        var battle = _game.Start(_mode);
        _game.Do(() => _mode.BattlefieldHighlights.Add(key));
        var lifted = Assert.Single(_game.App.Get<ObjectHighlighter2>().GetHighlightedObjects());
        var pointer = new[] { TutorialArrowHelper.ARROW, TutorialHandPointerHelper.POINTER }.Select(Widget).Single(widget => widget.Active);
        Assert.InRange(Vector2.Distance(pointer.Rect.Position, lifted.Rect.WorldBox.Center), 0, 200);
        _game.Do(() => battle.FinishBattle(Core.Model.Battle.BattleStatus.LOSS));
        _game.Until(() => _mode.Finished);
        _game.Do(() => _game.Panels.SwitchTo(null).Forget());
        _game.Until(() => !pointer.Active, 5);
        Assert.False(_game.App.Get<ObjectHighlighter2>().IsHighlighted(lifted));
    }
}
