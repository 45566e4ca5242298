using static Thornvale.Core.Model.Config.SkillScope;

namespace Thornvale.Combat.Rules;

/// <summary>
/// Finds the creatures that a skill affects. Valid targets are those that the skill can do something to; pickable ones are what taunt and provoke leave
/// of them; from these the skill's range picks.
/// </summary>
public static class SkillTargetingHandler
{
    /// <summary>Asking who could be hit must not disturb the draws of the battle.</summary>
    static readonly IBattleRandom NoChance = new FirstChoice();

    sealed class FirstChoice : IBattleRandom
    {
        public float NextFloat() => 0;
        public int Next(int count) => 0;
    }

    public static bool RequireAllyTarget(SkillScope scope) =>
        scope is ATTACKER_TARGET or ATTACKER_TARGET_EXCLUDE_SELF or ATTACKER_TARGET_AVOID_SELF or ATTACKER_ALL_EXCLUDE_TARGET or ATTACKER_CHAIN;

    public static bool RequireSelectingAlly(ISkill skill) => RequireAllyTarget(skill.Config.Scope);

    public static bool RequireOpponentTarget(SkillScope scope) => scope is DEFENDER_TARGET or DEFENDER_CHAIN;

    public static bool RequireSelectingOpponent(ISkill skill) => RequireOpponentTarget(skill.Config.Scope);

    public static bool ExcludeInvokerFromSelection(ISkill skill) => skill.Config.Scope == ATTACKER_TARGET_EXCLUDE_SELF;

    public static bool ExcludeSelfFromValidTargets(ISkill skill) =>
        skill.Config.Scope is ATTACKER_TARGET_EXCLUDE_SELF or ATTACKER_RANDOM_EXCLUDE_SELF or ATTACKER_ALL_EXCLUDE_SELF;

    public static bool ExcludeSelectedFromValidTargets(ISkill skill) => skill.Config.Scope is ATTACKER_ALL_EXCLUDE_TARGET or DEFENDER_ALL_EXCLUDE_TARGET;

    /// <summary>The invoker takes itself only when there is nobody else.</summary>
    public static bool AvoidPickingSelf(ISkill skill) => skill.Config.Scope is ATTACKER_TARGET_AVOID_SELF or ATTACKER_RANDOM_AVOID_SELF;

    public static bool PickAtRandom(ISkill skill) =>
        skill.Config.Scope is ATTACKER_RANDOM or ATTACKER_RANDOM_EXCLUDE_SELF or ATTACKER_RANDOM_AVOID_SELF or DEFENDER_RANDOM;

    public static List<SkillTarget> GetTargets(SkillInvoker invoker, ISkill skill, SkillAim aim, IBattleRandom random) =>
        TargetScopeHelper.GetTargetScope(skill.Config.Scope) switch
        {
            TargetScope.SELF => PickSelf(invoker, skill),
            TargetScope.ALLIES => PickFromTeam(invoker, skill, aim.Allies, aim.AllyTarget, aim.OptimalTargetChance, true, random),
            TargetScope.OPPONENTS => PickFromTeam(invoker, skill, aim.Opponents, aim.OpponentTarget, aim.OptimalTargetChance, aim.IgnoreTaunts, random),
            _ => [],
        };

    /// <summary>The creatures that the player may tap for the skill.</summary>
    public static IReadOnlyList<CreatureBattleState> GetSelectableTargets(SkillInvoker invoker, ISkill skill, CreatureTeam allies, CreatureTeam opponents)
    {
        if (RequireSelectingAlly(skill))
            return [.. allies.AllCreatures().Where(ally => skill.ValidTarget(ally) && !(ExcludeInvokerFromSelection(skill) && ally == invoker))];
        if (RequireSelectingOpponent(skill))
        {
            var forced = invoker is CreatureBattleState creature ? GetPriorityTargets(creature, opponents) : [];
            return [.. (forced.Count > 0 ? forced : opponents.AllCreatures()).Where(skill.ValidTarget)];
        }
        if (invoker is not Booster booster)
            return [];
        var aim = new SkillAim(allies, opponents) { IgnoreTaunts = booster.IgnoreTaunt };
        return [.. GetTargets(invoker, skill, aim, NoChance).Select(target => target.CreatureBattleState)];
    }

    public static bool HasValidTargets(SkillInvoker invoker, CreatureTeam allies, CreatureTeam opponents) =>
        invoker.Skill != null && HasValidTargets(invoker, invoker.Skill, allies, opponents);

    public static bool HasValidTargets(SkillInvoker invoker, ISkill skill, CreatureTeam allies, CreatureTeam opponents, bool ignoreTaunts = false) =>
        GetTargets(invoker, skill, new SkillAim(allies, opponents) { IgnoreTaunts = ignoreTaunts }, NoChance).Count > 0;

    /// <summary>Nobody has to choose a target, and there is one.</summary>
    public static bool CastsAtOnce(SkillInvoker invoker, CreatureTeam allies, CreatureTeam opponents) =>
        invoker.Skill is { RequireAttackerTarget: false } && HasValidTargets(invoker, allies, opponents);

    /// <summary>The valid targets that may also be picked.</summary>
    public static IReadOnlyList<CreatureBattleState> GetValidTargets(SkillInvoker invoker, ISkill skill, CreatureTeam team, bool ignoreTaunts)
    {
        var valid = GetValidTargets(invoker, skill, team, null);
        return valid.Count == 0 ? valid : GetPickableTargets(invoker, skill, team, valid, ignoreTaunts);
    }

    public static IReadOnlyList<CreatureBattleState> GetValidTargets(
        SkillInvoker invoker, ISkill skill, CreatureTeam team, CreatureBattleState? preferredTarget)
    {
        var valid = new List<CreatureBattleState>();
        foreach (var creature in team.AllCreatures())
        {
            var excluded = (creature == invoker && ExcludeSelfFromValidTargets(skill)) ||
                (creature == preferredTarget && ExcludeSelectedFromValidTargets(skill));
            if (!excluded && skill.ValidTarget(creature))
                valid.Add(creature);
        }
        return skill.ValidateTargetsGroup(valid);
    }

    public static IReadOnlyList<CreatureBattleState> GetPickableTargets(
        SkillInvoker invoker, ISkill skill, CreatureTeam team, IReadOnlyList<CreatureBattleState> valid, bool ignoreTaunts)
    {
        if (invoker is not CreatureBattleState creature)
            return valid;
        if (!ignoreTaunts && !creature.IgnoreTauntAndProvoke && GetPriorityTargets(creature, team) is { Count: > 0 } forced)
            return [.. forced.Where(skill.ValidTarget)];
        return AvoidPickingSelf(skill) && valid.Count > 1 ? [.. valid.Where(target => target != creature)] : valid;
    }

    /// <summary>The living opponent that provoked the creature, or those that taunt; nobody when it is free to choose.</summary>
    public static IReadOnlyList<CreatureBattleState> GetPriorityTargets(CreatureBattleState creature, CreatureTeam opponents)
    {
        if (creature.ProvokedBy is { Alive: true } provoker && provoker.Team == opponents.TeamType)
            return [provoker];
        return [.. opponents.AllCreatures().Where(opponent => opponent is { Alive: true, Taunt: true })];
    }

    static List<SkillTarget> PickFromTeam(
        SkillInvoker invoker,
        ISkill skill,
        CreatureTeam team,
        CreatureBattleState? preferred,
        float optimalTargetChance,
        bool ignoreTaunts,
        IBattleRandom random)
    {
        var valid = GetValidTargets(invoker, skill, team, preferred);
        if (valid.Count == 0)
            return [];
        var range = SkillRangeHelper.GetRange(skill);
        // Taunts draw what is meant for one. What is meant for all reaches the others also where it can do nothing to whoever taunts.
        if (range == SkillRange.AREA_OF_EFFECT)
            return [.. valid.Select(target => new SkillTarget(target, skill.Config) { Selected = true })];
        var pickable = GetPickableTargets(invoker, skill, team, valid, ignoreTaunts);
        if (pickable.Count == 0)
            return [];
        return range switch
        {
            SkillRange.CHAIN => PickChain(skill, valid, FindFirst() ?? valid[0]),
            _ when PickAtRandom(skill) => [Main(pickable[random.Next(pickable.Count)], skill)],
            _ when FindFirst() is { } target => [new SkillTarget(target, skill.Config) { Selected = target == preferred, MainTarget = true }],
            _ => [],
        };

        CreatureBattleState? FindFirst() => preferred != null && pickable.Contains(preferred)
            ? preferred
            : TargetScoreHandler.FindBestTarget(skill, pickable, optimalTargetChance, random);
    }

    static List<SkillTarget> PickSelf(SkillInvoker invoker, ISkill skill) =>
        invoker is CreatureBattleState creature && skill.ValidTarget(creature) ? [Main(creature, skill)] : [];

    static SkillTarget Main(CreatureBattleState creature, ISkill skill) => new(creature, skill.Config) { Selected = true, MainTarget = true };

    /// <summary>Every valid target once, beginning with the first one and going around. The effect weakens along the way.</summary>
    static List<SkillTarget> PickChain(ISkill skill, IReadOnlyList<CreatureBattleState> valid, CreatureBattleState first)
    {
        var start = Math.Max(0, valid.ToList().IndexOf(first));
        return
        [
            .. Enumerable.Range(0, valid.Count).Select(link =>
            {
                var target = valid[(start + link) % valid.Count];
                return new SkillTarget(target, skill.Config) { Selected = target == first, MainTarget = target == first, Weight = 1 - 0.2f * link };
            }),
        ];
    }
}
