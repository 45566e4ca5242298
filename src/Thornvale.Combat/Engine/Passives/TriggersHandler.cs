using Thornvale.Combat.Rules;

namespace Thornvale.Combat.Engine;

/// <summary>Serves what triggers ask of the battlefield and appends what comes of it to the actions of the step.</summary>
public interface IBattleFieldRequestProcessor
{
    void ProcessRequests(List<IBattleFieldRequest> requests, List<IBattleFieldAction> actions);
}

/// <summary>
/// Tells the passive effects what happens in the battle. It finds the triggers in a fixed order, lets them turn the event into requests, and has these
/// served. A served request may raise further events.
/// </summary>
public sealed class TriggersHandler(IBattleFieldRequestProcessor requestProcessor)
{
    public void OnWaveStart(BattlefieldContext battlefieldContext, List<IBattleFieldAction> actions)
    {
        ResetCounters(battlefieldContext, wave: true, turn: false, null);
        FireInGroups(battlefieldContext.GetAliveCreatures(), BattleEventKind.WAVE_START, null, actions, stop: battlefieldContext.IsWaveDefeated);
    }

    public void OnPreTurn(CreatureBattleState creature, BattlefieldContext battlefieldContext, List<IBattleFieldAction> actions)
    {
        ResetCounters(battlefieldContext, wave: false, turn: true, creature);
        FireInGroups(battlefieldContext.GetAliveCreatures(), BattleEventKind.PRE_TURN, creature, actions);
    }

    public void OnStartTurn(CreatureBattleState creature, BattlefieldContext battlefieldContext, List<IBattleFieldAction> actions) =>
        FireInGroups(battlefieldContext.GetAliveCreatures(), BattleEventKind.START_TURN, creature, actions);

    public void OnEndTurn(CreatureBattleState creature, BattlefieldContext battlefieldContext, List<IBattleFieldAction> actions) =>
        FireInGroups(battlefieldContext.GetAliveCreatures(), BattleEventKind.END_TURN, creature, actions);

    public void OnBoardAttack(
        CreatureBattleState attacker,
        ActionResults actionResults,
        CreatureBattleState target,
        List<IBattleFieldAction> actions,
        BattlefieldContext battlefieldContext)
    {
        Fire([attacker], new BattleEvent(BattleEventKind.BOARD_ATTACK, [], actions) { Creature = target, Results = actionResults });
        Fire(AlliesOf(attacker, battlefieldContext), new BattleEvent(BattleEventKind.ALLY_ATTACKING_BY_BLOCKS, [], actions)
        {
            Creature = attacker,
            Other = target,
            Results = actionResults,
        });
    }

    public void WhenAttackedFromBoard(
        CreatureBattleState attacker,
        CreatureBattleState target,
        ActionResults actionResults,
        List<IBattleFieldAction> actions,
        BattlefieldContext battlefieldContext)
    {
        if (target.Alive)
            Fire([target], new BattleEvent(BattleEventKind.ATTACKED_FROM_BOARD, [], actions) { Creature = attacker, Results = actionResults });
        FireAllyAttacked(attacker, target, actionResults, actions, battlefieldContext);
    }

    void FireAllyAttacked(
        CreatureBattleState attacker, CreatureBattleState target, ActionResults results, List<IBattleFieldAction> actions, BattlefieldContext context) =>
        Fire(AlliesOf(target, context), new BattleEvent(BattleEventKind.ALLY_ATTACKED, [], actions)
        {
            Creature = target,
            Other = attacker,
            Results = results,
        });

    public void OnSkillAttack(
        CreatureBattleState attacker,
        IReadOnlyList<SkillTarget> skillTargets,
        ActionResults actionResults,
        List<IBattleFieldAction> actions,
        BattlefieldContext battlefieldContext)
    {
        var targets = GetCreatures(skillTargets);
        Fire([attacker], new BattleEvent(BattleEventKind.SKILL_ATTACK, [], actions) { Targets = targets, Results = actionResults });
        Fire(AlliesOf(attacker, battlefieldContext), new BattleEvent(BattleEventKind.ALLY_ATTACKING_BY_SKILL, [], actions)
        {
            Creature = attacker,
            Targets = targets,
            Results = actionResults,
        });
    }

    /// <summary>Four passes over the targets, each complete before the next.</summary>
    public void WhenAttackedBySkill(
        CreatureBattleState attacker,
        IReadOnlyList<SkillTarget> targets,
        ActionResults actionResults,
        List<IBattleFieldAction> actions,
        BattlefieldContext battlefieldContext)
    {
        foreach (var target in targets)
        {
            var creature = target.CreatureBattleState;
            if (target.AttackSkill && creature.Alive && creature.Team != attacker.Team)
                Fire([creature], new BattleEvent(BattleEventKind.ATTACKED_BY_SKILL, [], actions) { Creature = attacker, Results = actionResults });
        }
        foreach (var target in targets)
        {
            if (target.CreatureBattleState is { Alive: true } creature)
                Fire([creature], new BattleEvent(BattleEventKind.AFFECTED_BY_SKILL, [], actions) { Creature = attacker, Results = actionResults });
        }
        foreach (var target in targets)
        {
            if (target.AttackSkill)
                FireAllyAttacked(attacker, target.CreatureBattleState, actionResults, actions, battlefieldContext);
        }
        foreach (var target in targets)
        {
            Fire(AlliesOf(target.CreatureBattleState, battlefieldContext), new BattleEvent(BattleEventKind.ALLY_AFFECTED_BY_SKILL, [], actions)
            {
                Creature = target.CreatureBattleState,
                Other = attacker,
                Results = actionResults,
            });
        }
    }

    /// <summary>For the creatures that used up an extra life.</summary>
    public void OnLifeConsumed(BattleActionChanges changes, List<IBattleFieldAction> actions)
    {
        foreach (var creature in changes.GetLifeConsumers())
            Fire([creature], new BattleEvent(BattleEventKind.LIFE_CONSUMED, [], actions) { Creature = creature });
    }

    public void OnDeath(IReadOnlyList<CreatureBattleState> reaped, List<IBattleFieldAction> actions, BattlefieldContext battlefieldContext)
    {
        if (reaped.Count == 0)
            return;
        FireInGroups(reaped, BattleEventKind.DEATH, null, actions, allowDead: true, stop: () => battlefieldContext.IsBattleEnded(out _));
        foreach (var dead in reaped)
            FireInGroups(battlefieldContext.GetTeams(dead.Team).Team.AliveCreatures(), BattleEventKind.ALLY_DEATH, dead, actions);
        foreach (var dead in reaped)
            FireInGroups(battlefieldContext.GetTeams(dead.Team).Other.AliveCreatures(), BattleEventKind.ENEMY_DEATH, dead, actions);
    }

    /// <summary>Lets the invoker repeat its skill.</summary>
    public void Recast(
        CreatureBattleState invoker,
        IReadOnlyList<SkillTarget> targets,
        ActionResults results,
        List<IBattleFieldAction> actions,
        bool mainPhase,
        BattlefieldContext battlefieldContext)
    {
        if (invoker.Alive && !battlefieldContext.IsWaveDefeated() && invoker.GetEventTriggers(BattleEventKind.RECAST).Count > 0)
        {
            Fire([invoker], new BattleEvent(BattleEventKind.RECAST, [], actions)
            {
                Targets = GetCreatures(targets),
                Results = results,
                MainPhase = mainPhase,
            });
        }
    }

    static CreatureBattleState[] GetCreatures(IReadOnlyList<SkillTarget> targets) => [.. targets.Select(target => target.CreatureBattleState)];

    static List<CreatureBattleState> AlliesOf(CreatureBattleState creature, BattlefieldContext battlefieldContext)
    {
        var allies = battlefieldContext.GetTeam(creature.Team).AliveCreatures();
        allies.RemoveAll(ally => ally.Id == creature.Id);
        return allies;
    }

    /// <summary>Tells all holders about an event, and serves their requests afterwards.</summary>
    void Fire(IReadOnlyList<CreatureBattleState> holders, BattleEvent battleEvent)
    {
        foreach (var holder in holders)
        {
            foreach (var trigger in holder.GetEventTriggers(battleEvent.Kind))
                trigger.OnEvent(battleEvent);
        }
        Flush(battleEvent);
    }

    void Flush(BattleEvent battleEvent)
    {
        if (battleEvent.Requests.Count == 0)
            return;
        requestProcessor.ProcessRequests(battleEvent.Requests, battleEvent.Actions);
        battleEvent.Requests.Clear();
    }

    /// <summary>
    /// Tells the holders in the order of their triggers' priorities and serves the requests after every trigger. Who is alive and who is fastest counts at the
    /// moment when a group of equal priority has its turn.
    /// </summary>
    void FireInGroups(
        IReadOnlyList<CreatureBattleState> holders,
        BattleEventKind kind,
        CreatureBattleState? creature,
        List<IBattleFieldAction> actions,
        bool allowDead = false,
        Func<bool>? stop = null)
    {
        List<(CreatureBattleState Holder, IEventTrigger Trigger)>? waiting = null;
        foreach (var holder in holders)
        {
            foreach (var trigger in holder.GetEventTriggers(kind))
                (waiting ??= []).Add((holder, trigger));
        }
        if (waiting == null)
            return;
        var battleEvent = new BattleEvent(kind, [], actions) { Creature = creature };
        foreach (var group in waiting.GroupBy(entry => entry.Trigger.Priority).OrderBy(group => group.Key))
        {
            var triggers = group
                .OrderDescending(CreatureBattleStateTriggerComparer.Instance)
                .Where(entry => allowDead || entry.Holder.Alive)
                .Select(entry => entry.Trigger)
                .ToArray();
            foreach (var trigger in triggers)
            {
                trigger.OnEvent(battleEvent);
                if (!allowDead)
                    Flush(battleEvent);
            }
            Flush(battleEvent);
            if (triggers.Length > 0 && stop?.Invoke() == true)
                return;
        }
    }

    /// <summary>Conditions such as "once per turn" look at these counters.</summary>
    static void ResetCounters(BattlefieldContext battlefieldContext, bool wave, bool turn, CreatureBattleState? turnCreature)
    {
        Reset(battlefieldContext.HeroTeam);
        Reset(battlefieldContext.EnemyTeam);
        foreach (var booster in battlefieldContext.HeroTeam.Boosters)
            booster.ResetActivations(wave, turn, false);

        void Reset(CreatureTeam team)
        {
            foreach (var creature in team.AllCreatures())
            {
                var round = creature == turnCreature;
                foreach (var effect in creature.PassiveEffects)
                    effect.ResetCounter(wave, turn, round);
                creature.ResetActivations(wave, turn, round);
            }
            team.Dragon?.ResetActivations(wave, turn, false);
        }
    }
}

/// <summary>Heroes after enemies, the faster after the slower, lower slots after higher ones: the last fires first.</summary>
sealed class CreatureBattleStateTriggerComparer : IComparer<(CreatureBattleState Holder, IEventTrigger Trigger)>
{
    public static readonly CreatureBattleStateTriggerComparer Instance = new();

    public int Compare((CreatureBattleState Holder, IEventTrigger Trigger) x, (CreatureBattleState Holder, IEventTrigger Trigger) y)
    {
        var (l, r) = (x.Holder, y.Holder);
        if (l.Team != r.Team)
            return r.Team - l.Team;
        var speed = l.SpeedGainFactor.CompareTo(r.SpeedGainFactor);
        return speed != 0 ? speed : r.Position.CompareTo(l.Position);
    }
}
