using Thornvale.Battles.Result;
using Thornvale.Battles.Window;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Battles.Tests.Window;

public sealed class BattleTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(7)]
    public void A_battle_that_plays_by_itself_ends_on_its_result(int battle)
    {
        _game.Start(battle);
        _game.Battle.ToggleAutoPlay(true);
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 1200);
        _game.Until(() => _game.Panels.ActivePanel == _game.Choice, limit: 20);
    }

    [Fact]
    public void A_battle_can_be_won_by_dragging_tiles()
    {
        _game.Start(0);
        for (var swaps = 0; _game.Panels.ActivePanel is GenericBattlefieldPanel battle; swaps++)
        {
            Assert.True(swaps < 100, "The swaps lead nowhere");
            _game.Until(() => battle.GameInput.Active || _game.Panels.ActivePanel != battle);
            if (_game.Panels.ActivePanel != battle) break;
            var (first, second) = battle.GetTilesToHint();
            _game.Drag(first, second);
            Assert.False(battle.GameInput.Active);
        }
        Assert.Equal(BattleStatus.WON, Assert.IsType<BattleResultPanel>(_game.Panels.ActivePanel).BattleResult);
    }
}
