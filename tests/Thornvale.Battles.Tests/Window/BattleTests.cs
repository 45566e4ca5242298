using Thornvale.Battles.Result;
using Thornvale.Battles.Window;
using Thornvale.Battles.Window.Windows;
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
        _game.Do(() => _game.Battle.ToggleAutoPlay(true));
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
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel { BattleResult: BattleStatus.WON });
    }

    [Theory]
    [InlineData(true, BattleStatus.WON)]
    [InlineData(false, BattleStatus.LOSS)]
    public void Defeated_heroes_may_get_up_again(bool revive, BattleStatus result)
    {
        _game.Start(0);
        var battle = _game.Battle;
        _game.Until(() => battle.GameInput.Active);
        foreach (var hero in battle.Battlefield.HeroTeam.AllCreatures()) hero.SetHealth(0);
        battle.Battlefield.DebugReapCreatures(new());
        _game.Until(() => _game.Windows is { TopModel: ResumeAfterDefeatWindow, TransitionInProgress: false });
        _game.Click(revive ? "Revive" : "Give up");
        if (revive)
        {
            _game.Until(() => battle.Battlefield.HeroTeam.HasAliveCreature());
            _game.Run(1); // getting up ends autoplay
            _game.Do(() => battle.ToggleAutoPlay(true));
        }
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel, limit: 600);
        Assert.Equal(result, ((BattleResultPanel)_game.Panels.ActivePanel!).BattleResult);
    }

    [Fact]
    public void A_battle_stands_still_until_the_player_has_decided_to_surrender()
    {
        _game.Start(0);
        var battle = _game.Battle;
        _game.Until(() => battle.GameInput.Active);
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
        _game.Until(() => _game.Panels.ActivePanel is BattleResultPanel { BattleResult: BattleStatus.LOSS });
    }
}
