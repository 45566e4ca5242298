using System.Text.RegularExpressions;

namespace Thornvale.Combat.Tests.Rules;

public class BattleSkillContextTests
{
    readonly TestBattle _battle = new();
    readonly CreatureBattleState _invoker;
    readonly CreatureBattleState _target;
    readonly BattleSkillData _skill = new();
    readonly ActionResults _results = new()
    {
        Kills = 1,
        PositiveEffectsCount = 2,
        NegativeEffectsCount = 3,
        Targets =
        [
            new ActionResults.TargetData { Team = BattleTeam.HEROES, Id = 1, Healed = 2 },
            new ActionResults.TargetData { Team = BattleTeam.ENEMIES, Id = -1, Hits = 1, CriticalHits = 1 },
        ],
        AttackColors = new ActionResults.BoardAttackColors { Red = 3, Purple = 4 },
    };

    /// <summary>A red hero with a dead companion against a wounded, stunned blue enemy and a healthy green one.</summary>
    public BattleSkillContextTests()
    {
        _invoker = _battle.Hero(color: TileColor.RED, change: hero => hero.CreatureConfigId = "Knight_1");
        _battle.Hero(0, TileColor.RED).Alive = false;
        _target = _battle.Enemy(400, TileColor.BLUE, enemy => enemy.Size = CreatureSize.SEMI_BOSS);
        _battle.Enemy(color: TileColor.GREEN);
        _battle.Affect(_target, new TimedEffectConfig { Category = TimedEffectCategory.STUN }, id: "Big_Stun");
        _battle.Affect(_target, new ModNumberStatTimedEffectConfig { Category = TimedEffectCategory.MOD_ATTACK, ChangeValue = 20 });
        _battle.CurrentTurnCreature = _invoker;
        _battle.EnemyTeam.Leader = _target;
        _skill.SetValue("counter", 4);
        _skill.SetValue("souls", 9);
        _skill.IncreaseCounter();
        _target.SetCustomCounter("marks", 2);
    }

    [Theory]
    [InlineData("target.health", 400)]
    [InlineData("target.remaining_health", 0.4)]
    [InlineData("target.missing_health", 0.6)]
    [InlineData("target.attack", 120)]
    [InlineData("target.alive AND NOT target.awake", 1)]
    [InlineData("target.is_leader", 0)]
    [InlineData("target.team.enemies AND target.team.opponents AND NOT target.team.invoker", 1)]
    [InlineData("target.color.red.blue", 1)]
    [InlineData("target.color.BLUE", 0)]
    [InlineData("target.color", 0)]
    [InlineData("target.size.semi_boss", 1)]
    [InlineData("target.creature_counter.marks + target.creature_counter.other", 2)]
    [InlineData("target.timed_effects.count + 10 * target.timed_effects.buff_count", 12)]
    [InlineData("target.timed_effects_category.stun.sleep", 1)]
    [InlineData("target.timed_effects_category_count.stun.mod_attack", 2)]
    [InlineData("target.timed_effects_id.big_stun", 1)]
    [InlineData("invoker.creature_id.Knight_1", 1)]
    [InlineData("owner.id", 1)]
    [InlineData("skill.counter", 4)]
    [InlineData("skill.counter.souls + skill.souls", 18)]
    [InlineData("skill.threshold", 0)]
    [InlineData("skill.root.souls", 9)]
    [InlineData("skill.once_per.turn", 0)]
    [InlineData("skill.activations_count.battle", 1)]
    [InlineData("skill.c_random.100.0", 1)]
    [InlineData("battle.turn_count", 7)]
    [InlineData("battle.alive_count.heroes + 10 * battle.dead_count.invoker + 100 * battle.alive_count.target", 211)]
    [InlineData("battle.leader_is_alive.enemies", 1)]
    [InlineData("battle.leader_is_alive.heroes", 0)]
    [InlineData("battle.turn_team.invoker AND NOT battle.turn_team.target", 1)]
    [InlineData("battle.turn_attacker.invoker", 1)]
    [InlineData("battle.first_hero_with_passive.any", 0)]
    [InlineData("battle.mode.pvp.hex_map", 1)]
    [InlineData("action_results.kills + action_results.effects_count", 6)]
    [InlineData("action_results.heals_received + 10 * action_results.target_hits", 12)]
    [InlineData("action_results.hits_targets.any + action_results.hits_targets.allies + action_results.heals_targets.allies", 2)]
    [InlineData("action_results.tiles.total", 7)]
    [InlineData("creatures.allies_alive.color.red + 10 * creatures.allies_dead.color.red + 100 * creatures.any_alive.color.red.blue.green", 311)]
    [InlineData("creatures.anything.color.red", 0)]
    [InlineData("TOTAL:heroes_alive(5) + TOTAL:heroes_all(5)", 15)]
    [InlineData("TOTAL:opponents_alive(creature.health)", 1400)]
    [InlineData("TOTAL(creature.health)", 400)]
    public void Reads(string formula, double expected)
    {
        Assert.Equal((float)expected, Calculate(formula));
        Assert.Empty(_battle.Errors);
    }

    [Theory]
    [InlineData("target.team.xyz", "Unsupported variable: target.team.xyz")]
    [InlineData("health", "Unsupported variable: health")]
    [InlineData("skill.c_random.50", "Unsupported variable: skill.c_random.50")]
    [InlineData("skill.once_per.hour", "Unsupported variable: skill.once_per.hour")]
    [InlineData("skill.counter.missing", "Unsupported variable: skill.counter.missing")]
    [InlineData("action_results.hits_targets.nobody", "Context error: method not found for action_results.hits_targets.nobody")]
    [InlineData("creature.alive", "No creature to read: creature.alive")]
    public void An_error_is_reported_and_counts_as_nothing(string formula, string error)
    {
        Assert.Equal(0, Calculate($"1 + {formula}"));
        Assert.Equal([$"[BATTLE][DSL] Id: test | {error}"], _battle.Errors);
    }

    [Fact]
    public void Reading_an_empty_enumeration_is_an_error()
    {
        _invoker.Alive = false;
        Assert.Equal(0, Calculate("ANY:heroes_alive(creature.alive)"));
        Assert.Single(_battle.Errors);
    }

    [Fact]
    public void Without_text_everything_holds_unchanged()
    {
        var context = new BattleSkillContext(_battle);
        Assert.True(BattleSkillContextHelper.GetActivationCondition("test", "", context)([], null, _results));
        Assert.True(BattleSkillContextHelper.GetTargetCondition("test", null, context)(null, null, _results));
        Assert.Equal(1, BattleSkillContextHelper.GetModFormula("test", "", context)(null, null, _results));
    }

    [Fact]
    public void A_dragon_owns_its_abilities()
    {
        var dragon = new TeamCommander(new DragonData { Color = TileColor.PURPLE, Attack = 300 }, true) { Mana = 50 };
        Assert.Equal(1, Calculate("owner.color.purple AND owner.attack == 300 AND owner.mana_percentage == 50% AND owner.team.heroes", dragon));
        Assert.Equal(0, Calculate("owner.health", dragon));
    }

    [Fact]
    public void The_examples_for_designers_work()
    {
        var page = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "formulas.md"));
        var examples = Regex.Match(page, "```\n(.*?)\n```", RegexOptions.Singleline).Groups[1].Value.Split('\n');
        Assert.NotEmpty(examples);
        foreach (var example in examples)
        {
            Assert.True(ThornvaleScript.Parse(example).Complete, example);
            Calculate(example);
        }
        Assert.Empty(_battle.Errors);
    }

    float Calculate(string formula, SkillInvoker? owner = null)
    {
        var context = new BattleSkillContext(_battle, _invoker, owner ?? _invoker);
        return BattleSkillContextHelper.GetModFormula("test", formula, context)(_target, _skill, _results);
    }
}
