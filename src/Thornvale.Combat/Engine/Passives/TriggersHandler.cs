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
        Fire(attacker, BattleEventKind.BOARD_ATTACK, kind => new BattleEvent(kind, actions) { Creature = target, Results = actionResults });
        FireAllies(attacker, battlefieldContext, BattleEventKind.ALLY_ATTACKING_BY_BLOCKS, kind => new BattleEvent(kind, actions)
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
            Fire(target, BattleEventKind.ATTACKED_FROM_BOARD, kind => new BattleEvent(kind, actions) { Creature = attacker, Results = actionResults });
        FireAllyAttacked(attacker, target, actionResults, actions, battlefieldContext);
    }

    void FireAllyAttacked(
        CreatureBattleState attacker, CreatureBattleState target, ActionResults results, List<IBattleFieldAction> actions, BattlefieldContext context) =>
        FireAllies(target, context, BattleEventKind.ALLY_ATTACKED, kind => new BattleEvent(kind, actions)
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
        Fire(attacker, BattleEventKind.SKILL_ATTACK, kind => new BattleEvent(kind, actions)
        {
            Targets = GetCreatures(skillTargets),
            Results = actionResults,
        });
        FireAllies(attacker, battlefieldContext, BattleEventKind.ALLY_ATTACKING_BY_SKILL, kind => new BattleEvent(kind, actions)
        {
            Creature = attacker,
            Targets = GetCreatures(skillTargets),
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
                Fire(creature, BattleEventKind.ATTACKED_BY_SKILL, kind => new BattleEvent(kind, actions) { Creature = attacker, Results = actionResults });
        }
        foreach (var target in targets)
        {
            if (target.CreatureBattleState is { Alive: true } creature)
                Fire(creature, BattleEventKind.AFFECTED_BY_SKILL, kind => new BattleEvent(kind, actions) { Creature = attacker, Results = actionResults });
        }
        foreach (var target in targets)
        {
            if (target.AttackSkill)
                FireAllyAttacked(attacker, target.CreatureBattleState, actionResults, actions, battlefieldContext);
        }
        foreach (var target in targets)
        {
            FireAllies(target.CreatureBattleState, battlefieldContext, BattleEventKind.ALLY_AFFECTED_BY_SKILL, kind => new BattleEvent(kind, actions)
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
            Fire(creature, BattleEventKind.LIFE_CONSUMED, kind => new BattleEvent(kind, actions) { Creature = creature });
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
        if (!invoker.Alive || battlefieldContext.IsWaveDefeated())
            return;
        Fire(invoker, BattleEventKind.RECAST, kind => new BattleEvent(kind, actions)
        {
            Targets = GetCreatures(targets),
            Results = results,
            MainPhase = mainPhase,
        });
    }

    static CreatureBattleState[] GetCreatures(IReadOnlyList<SkillTarget> targets) => [.. targets.Select(target => target.CreatureBattleState)];

    /// <summary>Tells one creature about an event, if it listens, and serves its requests afterwards.</summary>
    void Fire(CreatureBattleState holder, BattleEventKind kind, Func<BattleEventKind, BattleEvent> createEvent)
    {
        var triggers = holder.GetEventTriggers(kind);
        if (triggers.Length == 0)
            return;
        var battleEvent = createEvent(kind);
        foreach (var trigger in triggers)
            trigger.OnEvent(battleEvent);
        Flush(battleEvent);
    }

    /// <summary>Tells the living companions of a creature, and serves the requests of them all afterwards.</summary>
    void FireAllies(
        CreatureBattleState creature, BattlefieldContext battlefieldContext, BattleEventKind kind, Func<BattleEventKind, BattleEvent> createEvent)
    {
        BattleEvent? battleEvent = null;
        foreach (var ally in battlefieldContext.GetTeam(creature.Team).AllCreatures())
        {
            if (!ally.Alive || ally.Id == creature.Id)
                continue;
            foreach (var trigger in ally.GetEventTriggers(kind))
                trigger.OnEvent(battleEvent ??= createEvent(kind));
        }
        if (battleEvent != null)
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
        var battleEvent = new BattleEvent(kind, actions) { Creature = creature };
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
                creature.ResetPassiveCounters(wave, turn, round);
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
