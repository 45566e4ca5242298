using Thornvale.Combat.Tests.Rules;
using static Thornvale.Combat.Engine.HealthChangeType;

namespace Thornvale.Combat.Tests.Engine;

public class BattlefieldStatsTests
{
    readonly TestBattle _battle = new();
    readonly CreatureBattleState _hero;
    readonly CreatureBattleState _companion;
    readonly CreatureBattleState _enemy;
    readonly BattlefieldStats _stats;

    public BattlefieldStatsTests()
    {
        (_hero, _companion) = (_battle.Hero(), _battle.Hero(500));
        _enemy = _battle.Enemy(change: enemy => enemy.Size = CreatureSize.TITAN);
        _stats = new BattlefieldStats(_battle.HeroTeam, _battle.EnemyTeam, _battle.Log);
    }

    [Theory]
    [InlineData(-1, 1, -30, SKILL_ATTACK, "ReceiveDamage ReceiveDamageBySkill")]
    [InlineData(-1, 1, -30, BLOCK_ATTACK, "ReceiveDamage ReceiveDamageByBlock")]
    [InlineData(-1, 1, -30, REFLECT, "ReceiveDamage ReceiveDamageByStatus")]
    [InlineData(1, 2, -30, SKILL_ATTACK, "")]
    [InlineData(1, 2, 30, HEAL, "ReceiveHeal ReceiveHealBySkill")]
    [InlineData(1, -1, 30, REVIVE, "ReceiveHeal")]
    [InlineData(-1, 1, -30, DEBUG, "")]
    [InlineData(-1, -9000, -30, SKILL_ATTACK, "")]
    public void Healing_always_counts_but_damage_only_between_opponents(int target, int source, int change, HealthChangeType type, string expected)
    {
        _stats.CreaturesStats.LogHealthChange(target, change, source, type);
        var stats = _stats.CreaturesStats.GetCreatureStats(target);
        var counted = typeof(CreatureFightStats).GetProperties().Where(counter => counter.GetValue(stats) is 30u).Select(counter => counter.Name);
        Assert.Equal(expected, string.Join(" ", counted));
    }

    [Fact]
    public void Counters_stop_at_their_limit()
    {
        for (var hit = 0; hit < 2; hit++)
            _stats.CreaturesStats.LogHealthChange(-1, int.MinValue, 1, SKILL_ATTACK);
        Assert.Equal(858_993_459u, _stats.CreaturesStats.Creatures[-1].GetTotalReceiveDamage());
    }

    [Fact]
    public void The_score_counts_turns_health_and_the_points_of_the_heroes_board_attacks()
    {
        for (var turn = 0; turn < 3; turn++)
            _stats.OnCreatureTurnStarted(true, turn > 1, _battle.HeroTeam.AllCreatures());
        Assert.False(_stats.Autoplay);
        _companion.SetHealth(0);
        _stats.OnCreatureTurnStarted(true, true, _battle.HeroTeam.AllCreatures());
        Assert.True(_stats.Autoplay);
        _stats.OnCreatureTurnStarted(false, true, _battle.HeroTeam.AllCreatures());
        _stats.OnProcessBlockAttack(_hero, 10, HealthChangePower.STRONG, 2);
        _stats.OnProcessBlockAttack(_hero, 10, HealthChangePower.NORMAL, 2);
        _stats.OnProcessBlockAttack(_enemy, 10, HealthChangePower.NORMAL, 2);

        var score = _stats.GetBattleScore();
        Assert.Equal((4, 1, 0.65, 25.3), (score.movesHeroes, score.movesEnemies, score.avgHPheroes, score.avgBlockPoints));
    }

    [Fact]
    public void Mana_from_boosters_is_kept_apart()
    {
        _stats.CreaturesStats.LogManaChangeAdvanced(1, 10, Booster.BOOSTER_ID, ManaChangeType.SKILL);
        _stats.CreaturesStats.LogManaChangeAdvanced(1, 10, Booster.BOOSTER_ID, ManaChangeType.SKILL);
        _stats.CreaturesStats.LogManaChangeAdvanced(1, 5, 2, ManaChangeType.SKILL);
        _stats.CreaturesStats.LogManaChangeAdvanced(-1, 5, -1, ManaChangeType.SKILL);
        Assert.Equal(
            [(ManaChangeType.BOOSTER, 20), (ManaChangeType.SKILL, 5)],
            _stats.CreaturesStats.Creatures[1].ManaAddedBySourceTypes.Select(added => (added.SourceType, added.Amount)));
        Assert.Empty(_stats.CreaturesStats.Creatures[-1].ManaAddedBySourceTypes);
    }

    [Fact]
    public void An_actions_results_are_those_of_its_attacker()
    {
        var changes = new BattleActionChanges();
        void Change(CreatureBattleState target, int value, HealthChangeType type, bool critical = false, bool shared = false) => changes.HealthChanges.Add(
            new HealthChange
            {
                Creature = target, SourceId = _hero.Id, RawChangeValue = value, ChangeValue = value, ChangeType = type,
                Critical = critical, SharedDamage = shared,
            });
        Change(_companion, 10, HEAL);
        Change(_enemy, -10, SKILL_ATTACK, critical: true);
        Change(_companion, 10, HEAL);
        Change(_enemy, -10, SKILL_ATTACK, shared: true);
        Change(_enemy, -10, LIFE_BALANCE);
        Change(_hero, 10, LIFE_STEAL);
        changes.StatusChanges.Add(new StatusChange { Creature = _enemy, Died = true });
        changes.StatusChanges.Add(new StatusChange { Creature = _companion, Died = true });

        var results = changes.GetActionResults(_hero);
        Assert.Equal((1, 1, 1, 2), (results.Kills, results.Hits, results.CriticalHits, results.Heals));
        Assert.Equal([(2, 0, 2), (-1, 1, 0)], results.Targets!.Select(target => (target.Id, target.Hits, target.Healed)));
        Assert.Equal(ActionResults.Empty, changes.GetActionResults(null));
    }
}
