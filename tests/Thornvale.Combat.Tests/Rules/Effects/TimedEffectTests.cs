using static Thornvale.Core.Model.Config.TimedEffectCategory;

namespace Thornvale.Combat.Tests.Rules;

public class TimedEffectTests
{
    readonly TestBattle _battle = new();
    readonly CreatureBattleState _hero;
    readonly CreatureBattleState _enemy;

    public TimedEffectTests()
    {
        _hero = _battle.Hero(500);
        _enemy = _battle.Enemy(change: enemy =>
        {
            enemy.Defense = enemy.Accuracy = enemy.Resistance = 100;
            enemy.SpeedGainFactor = enemy.CriticalChanceFactor = 1;
        });
    }

    /// <summary>Every statistic starts at 100 or 1.</summary>
    [Theory]
    [InlineData(MOD_ATTACK, 0.5f, 10, 160, true)]
    [InlineData(MOD_DEFENSE, -0.5f, 0, 50, false)]
    [InlineData(MOD_ACCURACY, -2, 0, 0, false)]
    [InlineData(MOD_RESISTANCE, 0.5f, 0, 150, true)]
    [InlineData(MOD_MANA_GAIN, 0.2f, 0, 1, true)]
    [InlineData(MOD_MANA_GAIN, 1, 0, 2, true)]
    [InlineData(MOD_SPEED, 0.25f, 0, 1.25, true)]
    [InlineData(MOD_CRITICAL_CHANCE, 0.25f, 0, 1.25, true)]
    [InlineData(MATCH_COUNT, 0, 2, 2, true)]
    [InlineData(MATCH_COUNT, 1, -1, -1, false)]
    [InlineData(ATTACK_DAMAGE_MODIFIER, -0.25f, 0, -0.25, true)]
    [InlineData(APPLY_MANA_MODIFIER, -3, 0, -1, false)]
    public void Statistics_change(TimedEffectCategory category, float factor, float value, double expected, bool beneficial)
    {
        var effect = _battle.Affect(_enemy, new ModNumberStatTimedEffectConfig { Category = category, ChangeFactor = factor, ChangeValue = value });
        Assert.Equal(beneficial, effect.Beneficial);
        var actual = category switch
        {
            MOD_ATTACK => _enemy.TotalAttack,
            MOD_DEFENSE => _enemy.Defense,
            MOD_ACCURACY => _enemy.Accuracy,
            MOD_RESISTANCE => _enemy.Resistance,
            MOD_MANA_GAIN => _enemy.ManaGainFactor,
            MOD_SPEED => _enemy.SpeedGainFactor,
            MOD_CRITICAL_CHANCE => _enemy.CriticalChance,
            MATCH_COUNT => _enemy.MovesLimit,
            ATTACK_DAMAGE_MODIFIER => _enemy.AttackDamageTakenModifier,
            _ => _enemy.ApplyManaModifier,
        };
        Assert.Equal((float)expected, actual);
    }

    [Fact]
    public void Every_category_has_an_effect()
    {
        TimedEffectConfig[] kinds =
        [
            new(), new ModNumberStatTimedEffectConfig(), new ModColorTimedEffectConfig(), new NumberChangingTimedEffectConfig(), new BombTimedEffectConfig(),
        ];
        foreach (var category in Enum.GetValues<TimedEffectCategory>())
        {
            var built = kinds.Count(config =>
            {
                config.Category = category;
                config.TimedEffectId = "test";
                return new TimedEffectsFactory(new TimedEffectsConfig { TimedEffects = [config] }, _battle).Create(_hero, "test", 1) != null;
            });
            Assert.Equal(category != UNDEFINED, built > 0);
        }
    }

    [Theory]
    [InlineData(REFLECT, 0.5f, 0, 450, 0)]
    [InlineData(LIFE_LEECH, 0.1f, 0, 600, 0)]
    [InlineData(MANA_LEECH, 0, 15, 500, 15)]
    public void A_hit_comes_back_to_the_attacker(TimedEffectCategory category, float factor, int value, int attackerHealth, int attackerMana)
    {
        _battle.Affect(_enemy, Numbers(category, factor, value));
        Strike(100);
        Assert.Equal((900, attackerHealth, attackerMana), (_enemy.Health, _hero.Health, _hero.Mana));
    }

    [Theory]
    [InlineData(ASSASSIN_MARK, 700)]
    [InlineData(PINATA, 1000)]
    public void A_mark_works_once(TimedEffectCategory category, int healthAfterHit)
    {
        _battle.Affect(_enemy, Numbers(category, 0.2f));
        Strike(100);
        Assert.Equal(healthAfterHit, _enemy.Health);
        Strike(100);
        Assert.Equal(healthAfterHit - 100, _enemy.Health);
    }

    [Fact]
    public void A_vampire_lives_on_its_victims()
    {
        _battle.Affect(_hero, Numbers(VAMPIRISM, 0.5f));
        Strike(100);
        Assert.Equal(550, _hero.Health);
    }

    [Theory]
    [InlineData(40, 60, 1000, true)]
    [InlineData(150, 0, 950, false)]
    public void A_shield_lasts_until_it_breaks(int damage, int shieldLeft, int health, bool remains)
    {
        _battle.Affect(_enemy, Numbers(SHIELD, 0.1f));
        Strike(damage);
        Assert.Equal((shieldLeft, health, remains), (_enemy.Shield, _enemy.Health, _enemy.TimedEffects.Count > 0));
    }

    /// <summary>The first one takes 100 damage, and lasts for two turns.</summary>
    [Theory]
    [InlineData(0.1f, 1, 0, false)]
    [InlineData(0.1f, 2, 0, true)]
    [InlineData(0.1f, 1, 40, true)]
    [InlineData(0.05f, 3, 0, false)]
    public void A_shield_gives_way_to_a_better_one(float factor, int turns, int damage, bool replaced)
    {
        var first = _battle.Affect(_enemy, Numbers(SHIELD, 0.1f));
        _battle.Hit(_hero, _enemy, damage);
        var second = Numbers(SHIELD, factor);
        (second.TimedEffectId, second.ExclusiveCategory) = ("second", true);
        _battle.Effects.TimedEffects.Add(second);
        _battle.Use(_enemy, new TimedEffectSkillConfig { TimeEffectId = "second", TurnsLeft = turns, Scope = SkillScope.SELF });
        Assert.Equal(replaced, !_enemy.TimedEffects.Contains(first));
    }

    [Fact]
    public void A_shield_dies_with_its_creature()
    {
        _battle.Affect(_enemy, Numbers(SHIELD, 0.1f));
        _enemy.SetHealth(0);
        ReapSystem.ReapCreatures([_enemy], _battle.Changes, [], false, 0);
        HealSystem.Resurrect(_enemy, 100, 1, _battle.Changes);
        Assert.Equal((0, 0), (_enemy.Shield, _enemy.MaxShield));
    }

    [Fact]
    public void A_bomb_explodes_on_its_last_turn()
    {
        _battle.Affect(_enemy, new BombTimedEffectConfig { Category = BOMB, Stat = BaseSourceType.INVOKER_ATTACK, ChangeFactor = -3 }, turns: 2, by: _hero);
        EndTurn();
        Assert.Equal(1000, _enemy.Health);
        EndTurn();
        Assert.Equal((700, 0), (_enemy.Health, _enemy.TimedEffects.Count));
    }

    [Fact]
    public void A_curse_ends_a_buff()
    {
        _battle.Affect(_enemy, new TimedEffectConfig { Category = TAUNT });
        _battle.Affect(_enemy, new TimedEffectConfig { Category = IMMUNITY });
        _battle.Affect(_enemy, new TimedEffectConfig { Category = CURSE, Priority = 1 });
        _battle.Draws.Script(0.9f);
        EndTurn();
        Assert.Equal((true, false), (_enemy.Taunt, _enemy.Immune));
    }

    [Fact]
    public void Damage_wakes_a_sleeper()
    {
        _battle.Affect(_enemy, new TimedEffectConfig { Category = SLEEP });
        Assert.False(_enemy.Awake);
        Strike(1);
        Assert.True(_enemy.Awake);
    }

    [Fact]
    public void A_provocation_ends_with_the_provoker()
    {
        _battle.Affect(_enemy, new TimedEffectConfig { Category = PROVOKE }, by: _hero);
        Assert.Equal(_hero, _enemy.ProvokedBy);
        _hero.Alive = false;
        TimedEffectSystem.RefreshEffects(_enemy, _battle.Changes);
        Assert.Null(_enemy.ProvokedBy);
        Assert.Empty(_enemy.TimedEffects);
    }

    [Fact]
    public void What_is_not_configured_is_reported_and_skipped()
    {
        _battle.Use(_hero, new TimedEffectSkillConfig { TimeEffectId = "nothing", TurnsLeft = 2, Scope = SkillScope.SELF });
        Assert.Equal(["Config not found! TimedEffectId: nothing | owner: "], _battle.Errors);
        Assert.Empty(_hero.TimedEffects);
    }

    static NumberChangingTimedEffectConfig Numbers(TimedEffectCategory category, float factor, int value = 0) =>
        new() { Category = category, ChangeFactor = factor, ChangeValue = value };

    void EndTurn() => TimedEffectSystem.ExecuteEffects(_enemy, _battle.Changes, TimedEffectTrigger.END_TURN);

    /// <summary>The hero's skill hits the enemy, and everything that waits for it reacts.</summary>
    void Strike(int damage)
    {
        var skill = new AttackSkillConfig { AddedDamage = damage, TrueDamage = true, Scope = SkillScope.DEFENDER_TARGET };
        var targets = _battle.Use(_hero, skill, _enemy);
        SkillHelper.SkillHitEffects(_hero, targets, _battle.Changes);
        TimedEffectSystem.RefreshEffects(_enemy, _battle.Changes);
    }
}
