using static Thornvale.Combat.Rules.BattlefieldTargetManager;

namespace Thornvale.Combat.Tests.Rules;

public class BattlefieldTargetManagerTests
{
    readonly TestBattle _battle = new();
    readonly BattlefieldTargetManager _manager;
    readonly CreatureBattleState _hero;
    readonly CreatureBattleState _strong;
    readonly CreatureBattleState _weak;

    public BattlefieldTargetManagerTests()
    {
        _hero = _battle.Hero(color: TileColor.RED);
        _strong = _battle.Enemy(color: TileColor.GREEN);
        _weak = _battle.Enemy(200, TileColor.YELLOW);
        _manager = new BattlefieldTargetManager(_battle.Random);
        _manager.Setup(_battle.HeroTeam, _battle.EnemyTeam, _battle.Config);
        _manager.SetAttacker(_hero);
    }

    [Fact]
    public void Picking_the_same_enemy_again_takes_it_back()
    {
        var raised = new List<CreatureBattleState?>();
        _manager.OnManualTargetChanged += raised.Add;
        _manager.SetManualTarget(_strong);
        Assert.Equal(_strong, _manager.GetSelectedTarget(_hero));
        _manager.SetManualTarget(_strong);
        Assert.Equal([_strong, null], raised);
        Assert.Null(_manager.GetSelectedTarget(_hero));
    }

    [Fact]
    public void Taunt_and_provoke_forbid_targets()
    {
        _weak.Taunt = true;
        Assert.Equal((INVALID_TARGET_BY_TAUNT, VALID_TARGET), (_manager.IsValidTarget(_strong), _manager.IsValidTarget(_weak)));
        _hero.ProvokedBy = _strong;
        Assert.Equal((VALID_TARGET, INVALID_TARGET_BY_PROVOKE), (_manager.IsValidTarget(_strong), _manager.IsValidTarget(_weak)));
        _strong.Alive = false;
        Assert.Equal(VALID_TARGET, _manager.IsValidTarget(_weak));
        _hero.IgnoreTauntAndProvoke = true;
        Assert.Equal(VALID_TARGET, _manager.IsValidTarget(_strong));
    }

    [Fact]
    public void A_dead_target_is_forgotten_and_the_screen_told()
    {
        _manager.SetManualTarget(_strong);
        var actions = new List<IBattleFieldAction>();
        _manager.ReevaluateTargets(actions);
        Assert.Empty(actions);
        _strong.Alive = false;
        _manager.ReevaluateTargets(actions);
        Assert.Null(Assert.IsType<TargetAction>(Assert.Single(actions)).Target);
        Assert.Null(_manager.ManualTarget);
    }

    /// <summary>An optimal attacker takes whoever falls first; any other avoids nobody but those that it is strong against.</summary>
    [Theory]
    [InlineData(1, 0.9f, true)]
    [InlineData(0, 0.1f, true)]
    public void An_automatic_turn_chooses_a_target(float optimalMoveChance, float draw, bool weak)
    {
        _battle.Draws.Script(draw, 0.9f);
        _manager.SetAutoPlay(true);
        var target = _manager.FindAutoTarget(_hero, optimalMoveChance);
        Assert.Equal(weak ? _weak : _strong, target);
        Assert.Equal(target, _manager.GetSelectedTarget(_hero));
        _manager.ClearAutoTargets();
        Assert.Null(_manager.GetSelectedTarget(_hero));
    }

    [Fact]
    public void The_chosen_target_is_attacked_while_it_may_be()
    {
        _manager.SetManualTarget(_strong);
        Assert.Equal(_strong, _manager.GetBoardAttackTarget(_hero, 1));
        _weak.Taunt = true;
        Assert.Equal(_weak, _manager.GetBoardAttackTarget(_hero, 1));
    }
}
