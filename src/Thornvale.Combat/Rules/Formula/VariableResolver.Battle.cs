/*
 * Maps paths about the battle, the action and groups of creatures to readers. Battle, ActionResult
 * and CreatureCount match the segments of a path once, when the formula is compiled; apart from
 * mode, which is fixed then, the functions they return read the context afresh at each evaluation.
 * A side is resolved in two steps: its word at compile time, its team when the value is read.
 * Count, Touched and CompareTurn report a missing team or creature through Missing, which fails
 * the evaluation and gives 0.
 */
using static Thornvale.Combat.Rules.ThornvaleScript;

namespace Thornvale.Combat.Rules;

/// <summary>The variables of the battle, of the action that caused the evaluation, and the counts of creatures.</summary>
sealed partial class VariableResolver
{
    /// <summary>
    /// Extra segments at the end are ignored. An unknown side word fails the when test, so the path
    /// falls through to null. first_hero_with_passive needs a creature as owner at compile time,
    /// and gives 0 when no hero is found, since a null position equals no number.
    /// </summary>
    Func<float>? Battle(string[] path) => path switch
    {
        ["turn_count", ..] => () => context.Battlefield.TurnIndex,
        ["alive_count", var word, ..] when Side(word) is { } side => () => Count(side(), creature => creature.Alive),
        ["dead_count", var word, ..] when Side(word) is { } side => () => Count(side(), creature => !creature.Alive),
        ["leader_is_alive", var word, ..] when Side(word) is { } side => () =>
            side() is { } team ? ToNumber(context.Team(team).Leader is { Alive: true }) : Missing(),
        ["turn_team", var word, ..] => () => CompareTurn(word, (turn, other) => turn.Team == other.Team),
        ["turn_attacker", var word, ..] => () => CompareTurn(word, (turn, other) => turn.Id == other.Id),
        ["first_hero_with_passive", var ability, ..] when context.Owner is CreatureBattleState owner => () =>
            ToNumber(context.Battlefield.GetFirstHeroInTeamWithThisPassive(ability, owner.Team)?.Position == owner.Position),
        ["mode", .. var names] => Mode(names),
        _ => null,
    };

    /// <summary>
    /// The word invoker picks the invoker; another word picks the target.
    /// </summary>
    float CompareTurn(string word, Func<CreatureBattleState, CreatureBattleState, bool> same)
    {
        // With no creature on turn the answer is 0 and no failure, even when the other creature is
        // missing too.
        if (context.Battlefield.CurrentTurnCreature is not { } turn)
            return 0;
        return (word == "invoker" ? context.Invoker : context.Target) is { } other ? ToNumber(same(turn, other)) : Missing();
    }

    float Count(BattleTeam? team, Predicate<CreatureBattleState> condition)
    {
        if (team == null)
            return Missing();
        var count = 0;
        foreach (var creature in context.Team(team.Value).AllCreatures())
        {
            if (condition(creature))
                count++;
        }
        return count;
    }

    /// <summary>
    /// A path that matches nothing, such as hits_targets with a side other than any, allies or
    /// enemies, gets null here and so no reader.
    /// </summary>
    Func<float>? ActionResult(string[] path) => path switch
    {
        ["kills", ..] => () => context.ActionResults.Kills,
        ["hits", ..] => () => context.ActionResults.Hits,
        ["critical_hits", ..] => () => context.ActionResults.CriticalHits,
        ["heals", ..] => () => context.ActionResults.Heals,
        ["buff_count", ..] => () => context.ActionResults.PositiveEffectsCount,
        ["debuff_count", ..] => () => context.ActionResults.NegativeEffectsCount,
        ["effects_count", ..] => () => context.ActionResults.EffectsCount,
        ["removed_buff_count", ..] => () => context.ActionResults.RemovedPositiveEffectsCount,
        ["removed_debuff_count", ..] => () => context.ActionResults.RemovedNegativeEffectsCount,
        ["removed_effects_count", ..] => () => context.ActionResults.RemoveEffectsCount,
        ["target_hits", ..] => () => Touched(context.Target, target => target.Hits),
        ["critical_hits_received", ..] => () => Touched(context.Invoker, target => target.CriticalHits),
        ["heals_received", ..] => () => Touched(context.Invoker, target => target.Healed),
        ["hits_targets", ("any" or "allies" or "enemies") and var side, ..] => () => TouchedTargets(side, target => target.Hits),
        ["heals_targets", ("any" or "allies" or "enemies") and var side, ..] => () => TouchedTargets(side, target => target.Healed),
        ["tiles", "red", ..] => () => context.ActionResults.AttackColors.Red,
        ["tiles", "green", ..] => () => context.ActionResults.AttackColors.Green,
        ["tiles", "blue", ..] => () => context.ActionResults.AttackColors.Blue,
        ["tiles", "yellow", ..] => () => context.ActionResults.AttackColors.Yellow,
        ["tiles", "purple", ..] => () => context.ActionResults.AttackColors.Purple,
        ["tiles", "total", ..] => () => context.ActionResults.AttackColors.GetTotal(),
        _ => null,
    };

    /// <summary>What the action did to one creature.</summary>
    float Touched(CreatureBattleState? creature, Func<ActionResults.TargetData, int> value)
    {
        if (creature == null)
            return Missing();
        foreach (var target in context.ActionResults.Targets ?? [])
        {
            if (target.Id == creature.Id)
                return value(target);
        }
        // A creature that is not among the action's targets reads as 0 without a failure, unlike a
        // missing creature.
        return 0;
    }

    float TouchedTargets(string side, Func<ActionResults.TargetData, int> value)
    {
        var count = 0;
        foreach (var target in context.ActionResults.Targets ?? [])
        {
            // The two team tests must agree: for a target on the invoker's team, true == true
            // counts it under allies and true == false leaves it out under enemies. Targets are
            // counted, not hits, so one that was hit three times adds 1.
            if (value(target) > 0 && (side == "any" || (target.Team == context.Invoker?.Team) == (side == "allies")))
                count++;
        }
        return count;
    }

    /// <summary>How many creatures of a group have one of the listed values.</summary>
    Func<float>? CreatureCount(string[] path)
    {
        // A group and an attribute must be there; with no values listed after them nothing
        // matches, and the count is 0.
        if (path is not [var group, var attribute, .. var listed])
            return null;
        // The "is var" test for color always holds; it names the colours so that they are looked
        // up once, at compile time, and not for each creature. Ids are compared exactly as
        // written.
        Predicate<CreatureBattleState>? matches = attribute switch
        {
            "creature_id" => creature => listed.Contains(creature.Creature.CreatureConfigId),
            "family_id" => creature => listed.Contains(creature.Creature.FamilyId),
            "color" => Listed<TileColor>(listed) is var colors ? creature => colors.Contains(creature.CreatureColor) : null,
            _ => null,
        };
        if (matches == null)
            return null;
        // An unknown group still gets a reader, which gives 0, whereas an unknown attribute gets
        // none. Side knows both words used here, so its result is not null; the team it reads is
        // null when there is no invoker, and Count then fails the evaluation.
        return group switch
        {
            "any_alive" => () => Count(BattleTeam.HEROES, IsAlive) + Count(BattleTeam.ENEMIES, IsAlive),
            "allies_alive" => () => Count(Side("invoker")!(), IsAlive),
            "enemies_alive" => () => Count(Side("opponents")!(), IsAlive),
            "allies_dead" => () => Count(Side("invoker")!(), IsDead),
            "enemies_dead" => () => Count(Side("opponents")!(), IsDead),
            _ => () => 0,
        };

        // Whether a creature lives is checked at each evaluation, so one that dies moves from the
        // alive counts to the dead ones.
        bool IsAlive(CreatureBattleState creature) => creature.Alive && matches(creature);
        bool IsDead(CreatureBattleState creature) => !creature.Alive && matches(creature);
    }
}
