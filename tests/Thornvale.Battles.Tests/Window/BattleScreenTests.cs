using System.Numerics;
using Autofac;
using Thornvale.Battles.Units;
using Thornvale.Battles.Window;
using Thornvale.Battles.Window.Windows;
using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Tests.Window;

/// <summary>What the battle screen does when something goes wrong, or when the player is quicker than it.</summary>
public sealed class BattleScreenTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly TestMediator _mode = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_battle_survives_animations_that_fail()
    {
        _mode.Before = action =>
        {
            if (action is not StartTurnAction) throw new InvalidOperationException("no picture");
        };
        var battle = _game.Start(_mode);
        _game.Do(() => battle.ToggleAutoPlay(true));
        _game.Until(() => _mode.Finished, limit: 600);
        Assert.Equal(BattleStatus.WON, _mode.Result);
        Assert.Contains("EndGameAction could not be shown", _game.TakeErrors());
    }

    [Fact]
    public void A_result_that_cannot_be_submitted_shows_the_error()
    {
        _mode.Submit = () => throw new IOException("no line");
        var battle = _game.Start(_mode);
        _game.Do(() => battle.FinishBattle(BattleStatus.LOSS));
        _game.Until(() => _game.Panels.ActivePanel is ErrorPanel);
        Assert.NotEmpty(_game.TakeErrors());
        _game.Do(((ErrorPanel)_game.Panels.ActivePanel!).ContinueAction);
        Assert.True(_mode.Finished);
    }

    [Fact]
    public void Nobody_moves_any_more_when_the_battle_has_ended()
    {
        var battle = _game.Start(_mode);
        var couldMove = true;
        _mode.Submit = () =>
        {
            couldMove = battle.GameInput.Active;
            return Task.CompletedTask;
        };
        battle.Battlefield.Interrupt(new TryForceFinishBattle(BattleStatus.LOSS));
        _game.Until(() => _mode.Finished);
        Assert.False(couldMove);
    }

    [Fact]
    public void The_choice_of_a_target_ends_with_the_last_move()
    {
        var battle = _game.Start(_mode);
        _game.Do(() => battle.SelectBooster(battle.Battlefield.HeroTeam.Boosters[0]));
        Assert.True(battle.PlayerSkillSelector.ConfirmSelectionMode);
        battle.Battlefield.DebugSkipTurn();
        _game.Until(() => !battle.PlayerSkillSelector.ConfirmSelectionMode, limit: 5);
    }

    [Fact]
    public void The_hero_glows_at_whom_an_enemy_aims()
    {
        var battle = _game.Start(_mode, "battle03.5");
        var glow = _game.Game.Scene("BattlefieldScene")!.Scope!.Container.ResolveNamed<Image>("AttackedHero").Object;
        _game.Do(() => battle.ToggleAutoPlay(true));
        _game.Until(() => glow.Active);
        var field = battle.Battlefield;
        Assert.Equal(_game.Get<CreaturePresentersManager>().GetPresenter(field.TargetManager.GetSelectedTarget(field.CurrentTurnCreature)!)!.GetPosition(), glow.Rect.Position);
        _game.Until(() => !glow.Active, limit: 10);
    }

    [Fact]
    public void Autoplay_that_the_mode_refuses_is_not_remembered()
    {
        _mode.PanelSettings.Value.BlockAutoplay = true;
        var battle = _game.Start(_mode);
        _game.Click("Auto");
        Assert.False(battle.AutoPlay);
        Assert.False(_game.App.Get<PlayerBattleSettingsService>().GetAutoplay(battle.BattleType, battle.HexMapId));
    }

    [Fact]
    public void A_paused_battle_stands_still()
    {
        var battle = _game.Start(_mode);
        _game.Do(() => battle.ToggleAutoPlay(true));
        _game.Do(() => battle.ShowSettingsAction());
        _game.Run(3);
        var turn = battle.Battlefield.TurnIndex;
        _game.Run(20);
        Assert.Equal(turn, battle.Battlefield.TurnIndex);
    }

    [Fact]
    public void The_clock_of_the_stars_rests_while_a_window_covers_the_battle()
    {
        var battle = _game.Start(_mode);
        _game.Run(5);
        foreach (var open in new Action[] { battle.ShowSettingsAction, battle.OpenColorAffinityAction, () => battle.QuitBattleRequest() })
        {
            _game.Do(open);
            _game.Run(30);
            _game.Do(() => _game.Windows.Pop().Forget());
            _game.Run(1);
        }
        _game.Do(() => battle.FinishBattle(BattleStatus.LOSS));
        _game.Until(() => _mode.Finished);
        Assert.InRange(_mode.Seconds, 5, 15);
    }

    [Fact]
    public void A_battle_with_a_time_limit_is_lost_when_the_time_is_up()
    {
        _mode.Rules = new() { TimeLimit = new(_game.App.Get<IServerClock>().CurrentServerTime + 30) };
        var battle = _game.Start(_mode);
        _game.Do(() => battle.CheckTimeLimit(battle.Rules.TimeLimit.EndBattleTimestamp + 3600)); // the computer's clock was wrong for a moment
        _game.Until(() => _game.Texts().Contains("0:10"));
        Assert.Null(_mode.Result);
        _game.Do(battle.ShowSettingsAction);
        _game.Until(() => _mode.Result == BattleStatus.LOSS, limit: 12);
    }

    [Fact]
    public void A_time_limit_that_passes_without_the_server_may_still_move()
    {
        var (signals, limit) = (_game.App.Get<SignalBus>(), _game.App.Get<IServerClock>().CurrentServerTime + 30);
        _mode.Rules = new() { TimeLimit = new(limit) };
        _game.Start(_mode);
        _game.Do(() => signals.Fire(new OnConnectionStateChangedSignal(OnConnectionStateChangedSignal.StateType.RECONNECTING)));
        _game.Run(60);
        _game.Do(() => signals.Fire(new OnConnectionStateChangedSignal(OnConnectionStateChangedSignal.StateType.READY)));
        _game.Run(2);
        _mode.Rules.TimeLimit = new(limit + 60);
        _game.Run(10);
        Assert.Null(_mode.Result);
        _game.Until(() => _mode.Result == BattleStatus.LOSS, limit: 30);
    }

    [Fact]
    public void A_battle_waits_for_the_connection()
    {
        var battle = _game.Start(_mode);
        var signals = _game.App.Get<SignalBus>();
        _game.Do(() => signals.Fire(new OnConnectionStateChangedSignal(OnConnectionStateChangedSignal.StateType.RECONNECTING)));
        Assert.True(battle.Paused);
        _game.Do(() => signals.Fire(new OnConnectionStateChangedSignal(OnConnectionStateChangedSignal.StateType.READY)));
        Assert.False(battle.Paused);
    }

    [Fact]
    public void A_window_lies_with_its_curtain_over_the_battle()
    {
        var settings = new Vector2(60, 1860);
        _game.Start(_mode);
        _game.ClickAt(settings);
        _game.Run(1);
        Assert.IsType<GameplaySettingsWindow>(_game.Windows.TopModel);
        _game.ClickAt(settings); // the curtain, and no longer the button
        _game.Run(1);
        Assert.Null(_game.Windows.TopModel);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Wild_clicking_and_dragging_breaks_nothing(int seed)
    {
        var random = new Random(seed);
        _game.Start(_mode);
        for (var i = 0; i < 200; i++)
        {
            var place = new Vector2(random.Next(1080), random.Next(1920));
            if (i % 3 == 0) _game.ClickAt(place);
            else _game.Drag(place, place + new Vector2(random.Next(-1, 2), random.Next(-1, 2)) * 128);
            if (i % 20 == 0) _game.Do(_game.Game.Input.GoBack);
            _game.Run(random.NextDouble() * .3);
        }
    }
}
