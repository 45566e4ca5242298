using Thornvale.Combat.Engine;
using Thornvale.Combat.Rules;

namespace Thornvale.DevTools;

/// <summary>What a creature is worth as a target.</summary>
/// <param name="Words">In place of the score, where all targets are alike.</param>
public readonly record struct TargetVerdict(bool Possible, bool Best, string Words);

/// <summary>
/// Whom the automatic choice would take, for one creature's skill or for its tiles. It draws from a random source of its own, or looking would change the battle.
/// </summary>
public sealed class TargetScores(IBattlefield battlefield, BattlefieldConfig config)
{
    readonly BattleRandom _random = new();
    readonly Dictionary<CreatureBattleState, TargetVerdict> _verdicts = [];

    /// <summary>Whose skill counts, before any tiles.</summary>
    public CreatureBattleState? Caster { get; set; }
    public CreatureBattleState? Attacker { get; set; }

    public TargetVerdict Of(CreatureBattleState creature) => _verdicts.GetValueOrDefault(creature, new(false, false, "NO TARGET"));

    public void Refresh()
    {
        _verdicts.Clear();
        if (Caster is not { Alive: true }) Caster = null;
        if (Attacker is not { Alive: true }) Attacker = null;
        if (Caster is { Skill: { } skill }) ScoreSkill(Caster, skill);
        else if (Attacker != null) ScoreTiles(Attacker);
    }

    (CreatureTeam Allies, CreatureTeam Opponents) SidesOf(CreatureBattleState creature) =>
        creature.Team == BattleTeam.HEROES ? (battlefield.HeroTeam, battlefield.EnemyTeam) : (battlefield.EnemyTeam, battlefield.HeroTeam);

    void ScoreSkill(CreatureBattleState caster, ISkill skill)
    {
        var (allies, opponents) = SidesOf(caster);
        var scope = skill.Config.Scope;
        CreatureBattleState[] targets = [.. SkillTargetingHandler.GetTargets(caster, skill, new(allies, opponents), _random).Select(target => target.CreatureBattleState)];
        var scores = SkillRangeHelper.IsSingleTarget(scope) ? skill.CalculateTargetsScores(targets) : [];
        foreach (var target in targets)
            _verdicts[target] = SkillRangeHelper.IsAreaOfEffect(scope) ? new(true, true, "ALL")
                : TargetScopeHelper.TargetSelf(scope) ? new(true, true, "SELF")
                : scores.FirstOrDefault(score => score.Target == target) is { Score: > 0 } score ? new(true, scores[0].Target == target, $"S:{score.Score}")
                : new(true, false, "POSSIBLE");
    }

    void ScoreTiles(CreatureBattleState attacker)
    {
        var targets = SidesOf(attacker).Opponents.AliveCreatures().ConvertAll(target => (Target: target, Score: FocusFire.CalculateScore(attacker, target, config)));
        var best = targets.OrderByDescending(target => target.Score).FirstOrDefault().Target;
        foreach (var (target, score) in targets)
            _verdicts[target] = new(true, target == best, score > 0 ? $"S:{score}" : target == best ? "BEST" : "POSSIBLE");
    }
}
