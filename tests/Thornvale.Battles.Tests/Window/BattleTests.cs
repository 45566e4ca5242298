namespace Thornvale.Battles.Tests.Window;

public sealed class BattleTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly TestMediator _mode = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("battle01.1")]
    [InlineData("battle02.4")]
    [InlineData("battle03.4")]
    public void A_battle_that_plays_by_itself_comes_to_its_end(string battle)
    {
        _game.Start(_mode, battle);
        _game.Do(() => _game.Battle.ToggleAutoPlay(true));
        _game.Until(() => _mode.Finished, limit: 1200);
    }

    [Fact]
    public void A_battle_can_be_won_by_dragging_tiles()
    {
        var battle = _game.Start(_mode);
        for (var swaps = 0; !_mode.Finished; swaps++)
        {
            Assert.True(swaps < 100, "The swaps lead nowhere");
            _game.Until(() => battle.GameInput.Active || _mode.Finished);
            if (_mode.Finished) break;
            var (first, second) = battle.GetTilesToHint();
            _game.Drag(first, second);
            Assert.False(battle.GameInput.Active);
        }
        Assert.Equal(BattleStatus.WON, _mode.Result);
    }

    [Fact]
    public void A_battle_stands_still_until_the_player_has_decided_to_surrender()
    {
        var battle = _game.Start(_mode);
        _game.Do(() => battle.ShowSettingsAction());
        _game.Run(1);
        Assert.True(battle.Paused);
        _game.Click("Surrender");
        _game.Run(1);
        Assert.DoesNotContain("Settings", _game.Texts());
        _game.Click("Cancel");
        _game.Run(1);
        Assert.False(battle.Paused);
        _game.Do(_game.Game.Input.GoBack);
        _game.Run(1);
        _game.Click("Leave");
        _game.Until(() => _mode.Finished);
        Assert.Equal(BattleStatus.LOSS, _mode.Result);
    }
}
