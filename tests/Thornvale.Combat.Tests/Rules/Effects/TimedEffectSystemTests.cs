using static Thornvale.Combat.Engine.TimedEffectChangeType;
using static Thornvale.Core.Model.Config.TimedEffectCategory;

namespace Thornvale.Combat.Tests.Rules;

public class TimedEffectSystemTests
{
    readonly TestBattle _battle = new();
    readonly CreatureBattleState _hero;
    readonly CreatureBattleState _enemy;

    public TimedEffectSystemTests()
    {
        _hero = _battle.Hero(color: TileColor.RED, change: hero => hero.Accuracy = 20);
        _enemy = _battle.Enemy(color: TileColor.RED, change: enemy => enemy.Resistance = 60);
    }

    /// <summary>With 60 resistance against 20 accuracy, rolls up to 40 are resisted.</summary>
    [Theory]
    [InlineData(STUN, null, 0.41f, NEW)]
    [InlineData(STUN, null, 0.40f, RESISTED)]
    [InlineData(STUN, IMMUNITY, 1, RESISTED)]
    [InlineData(STUN, STATUS_BLOCK, 1, NEW)]
    [InlineData(STUN, SPELL_SHIELD, 1, RESISTED)]
    [InlineData(TAUNT, IMMUNITY, 0, NEW)]
    [InlineData(TAUNT, SPELL_SHIELD, 0, NEW)]
    [InlineData(TAUNT, STATUS_BLOCK, 0, BLOCKED)]
    public void An_effect_lands_or_not(TimedEffectCategory category, TimedEffectCategory? protection, float roll, TimedEffectChangeType expected)
    {
        if (protection is { } state)
            _battle.Affect(_enemy, new TimedEffectConfig { Category = state });
        Assert.Equal(expected, Apply(category, roll)[^1].ChangeType);
        Assert.Equal(expected == NEW, _enemy.TimedEffects.Exists(effect => effect.Category == category));
    }

    [Theory]
    [InlineData(TileColor.GREEN, 30)]
    [InlineData(TileColor.BLUE, 50)]
    [InlineData(TileColor.NEUTRAL, 40)]
    public void Colours_shift_the_resistance(TileColor target, int expected)
    {
        _enemy.CreatureColor = target;
        Assert.Equal(expected, TimedEffectSystem.CalculateTimedEffectResistanceWithColorAffinity(_hero, _enemy, _battle.Config, 0));
        Assert.Equal(15, TimedEffectSystem.CalculateTimedEffectResistanceWithColorAffinity(_hero, _enemy, _battle.Config, 100));
    }

    [Fact]
    public void A_spell_shield_stops_one_debuff_for_each_turn()
    {
        var shield = _battle.Affect(_enemy, new TimedEffectConfig { Category = SPELL_SHIELD });
        Assert.Equal([UPDATE, RESISTED], Apply(STUN, 1).Select(change => change.ChangeType));
        Assert.Equal([RESISTED], Apply(STUN, 1).Select(change => change.ChangeType));
        Assert.False(shield.Active);
        Assert.Equal(NEW, Apply(STUN, 1)[^1].ChangeType);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_longer_effect_replaces_the_same_one(int turns, bool replaces)
    {
        var old = _battle.Affect(_enemy, new TimedEffectConfig { Category = TAUNT });
        var change = Apply(TAUNT, 0, turns: turns).SingleOrDefault();
        Assert.Equal(replaces ? old : null, change?.Replaced);
        Assert.Equal(!replaces, _enemy.TimedEffects.Contains(old));
        Assert.Single(_enemy.TimedEffects);
    }

    /// <summary>A potion that gives the same for two turns is for whoever gains something by it. Creatures may always try.</summary>
    [Theory]
    [InlineData(TAUNT, 1, true)]
    [InlineData(TAUNT, 2, false)]
    [InlineData(STATUS_BLOCK, 1, false)]
    public void No_potion_is_wasted(TimedEffectCategory present, int turnsLeft, bool valid)
    {
        var potion = new TimedEffectSkillConfig { TimeEffectId = "taunt", TurnsLeft = 2, Scope = SkillScope.ATTACKER_TARGET };
        _battle.Effects.TimedEffects.Add(new() { Category = TAUNT, TimedEffectId = "taunt" });
        var booster = new Booster(new(), 1, BattleTeam.HEROES);
        Assert.True(_battle.Skill(booster, potion).ValidTarget(_hero));
        _battle.Affect(_hero, new TimedEffectConfig { Category = present }, turnsLeft);
        Assert.Equal(valid, _battle.Skill(booster, potion).ValidTarget(_hero));
        Assert.True(_battle.Skill(_enemy, potion).ValidTarget(_hero));
    }

    [Fact]
    public void There_is_room_for_ten_effects()
    {
        _battle.Affect(_enemy, new TimedEffectConfig { Category = TAUNT });
        for (var i = 1; i < TimedEffectSystem.TIMED_EFFECT_LIMIT; i++)
            _battle.Affect(_enemy, new TimedEffectConfig { Category = UNKILLABLE, Stackable = true });
        Assert.Equal(FULL, Apply(IMMUNITY, 0)[0].ChangeType);
        Assert.Equal(NEW_REPLACE, Apply(TAUNT, 0)[0].ChangeType);
    }

    [Fact]
    public void Effects_act_by_priority_count_their_turns_and_end()
    {
        _battle.Affect(_enemy, Poison(-300, priority: 2), turns: 2, id: "late");
        _battle.Affect(_enemy, Poison(-200, priority: 1), turns: 1, id: "early");
        _battle.Affect(_enemy, new TimedEffectConfig { Category = STUN, Trigger = TimedEffectTrigger.START_TURN }, turns: 1);

        var changes = Execute(TimedEffectTrigger.END_TURN);
        Assert.Equal([-200, -300], changes.HealthChanges.Select(change => change.ChangeValue));
        Assert.Equal([("late", UPDATE), ("early", EXPIRED)],
            changes.TimedEffectChanges.Select(change => (change.TimedEffect.Config.TimedEffectId, change.ChangeType)));
        Assert.False(_enemy.Awake);

        Execute(TimedEffectTrigger.START_TURN);
        Assert.True(_enemy.Awake);
        Execute(TimedEffectTrigger.END_TURN);
        Assert.Equal((200, 0), (_enemy.Health, _enemy.TimedEffects.Count));
    }

    [Fact]
    public void A_change_of_readiness_is_reported()
    {
        _enemy.Mana = 100;
        _enemy.Skill = _battle.Skill(_enemy, new AttackSkillConfig { Scope = SkillScope.DEFENDER_TARGET });
        Apply(SILENCE, 1);
        Assert.False(Assert.Single(_battle.Changes.StatusChanges).SkillReady);
    }

    [Fact]
    public void An_effect_can_be_shortened_to_its_end()
    {
        var effect = _battle.Affect(_enemy, new TimedEffectConfig { Category = TAUNT }, turns: 1);
        TimedEffectSystem.ChangeTurnLeft(_enemy, [effect], -2, _battle.Changes, UPDATE);
        Assert.Equal([(-1, UPDATE), (-1, EXPIRED)], _battle.Changes.TimedEffectChanges.Select(change => (effect.TurnsLeft, change.ChangeType)));
        Assert.False(_enemy.Taunt);
    }

    static NumberChangingTimedEffectConfig Poison(int change, int priority) => new() { Category = HEALTH_CHANGING, ChangeValue = change, Priority = priority };

    BattleActionChanges Execute(TimedEffectTrigger trigger)
    {
        var changes = new BattleActionChanges();
        TimedEffectSystem.ExecuteEffects(_enemy, changes, trigger);
        return changes;
    }

    List<TimedEffectChange> Apply(TimedEffectCategory category, float roll, int turns = 2)
    {
        var id = category.ToString().ToLowerInvariant();
        _battle.Effects.TimedEffects.Add(new TimedEffectConfig { Category = category, TimedEffectId = id });
        _battle.Draws.Script(0, 0, roll);
        _battle.Use(_hero, new TimedEffectSkillConfig { TimeEffectId = id, TurnsLeft = turns, Scope = SkillScope.DEFENDER_TARGET }, _enemy, ignoreTaunts: true);
        return _battle.Changes.TimedEffectChanges;
    }
}
