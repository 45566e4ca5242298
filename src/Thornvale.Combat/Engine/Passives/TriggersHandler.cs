namespace Thornvale.Combat.Engine;

/// <summary>
/// Tells the passive effects what happens in the battle. It finds the triggers in a fixed order, lets them turn the event into requests, and has these
/// served. A served request may raise further events.
/// </summary>
public sealed class TriggersHandler(BattlefieldContext context, IBattleFieldRequestProcessor requestProcessor)
{
    public void OnWaveStart(List<IBattleFieldAction> actions)
    {
        ResetCounters(wave: true, turn: false, null);
        FireInGroups(context.GetAliveCreatures(), new BattleEvent(BattleEventKind.WAVE_START, actions), stop: context.IsWaveDefeated);
    }

    public void OnPreTurn(CreatureBattleState creature, List<IBattleFieldAction> actions)
    {
        ResetCounters(wave: false, turn: true, creature);
        FireInGroups(context.GetAliveCreatures(), new BattleEvent(BattleEventKind.PRE_TURN, actions) { Creature = creature });
    }

    public void OnStartTurn(CreatureBattleState creature, List<IBattleFieldAction> actions) =>
        FireInGroups(context.GetAliveCreatures(), new BattleEvent(BattleEventKind.START_TURN, actions) { Creature = creature });

    public void OnEndTurn(CreatureBattleState creature, List<IBattleFieldAction> actions)
    {
        // A rage is the same for all, so it also grows in those who may come back to life.
        foreach (var rage in context.GetAllCreatures().Where(fallen => !fallen.Alive).SelectMany(fallen => fallen.GetPassiveTriggers<RageEffectTrigger>()))
            rage.CountTurn();
        FireInGroups(context.GetAliveCreatures(), new BattleEvent(BattleEventKind.END_TURN, actions) { Creature = creature });
    }

    public void OnBoardAttack(CreatureBattleState attacker, CreatureBattleState target, ActionResults results, List<IBattleFieldAction> actions)
    {
        Fire(attacker, new BattleEvent(BattleEventKind.BOARD_ATTACK, actions) { Creature = target, Results = results });
        FireAllies(attacker, new BattleEvent(BattleEventKind.ALLY_ATTACKING_BY_BLOCKS, actions) { Creature = attacker, Other = target, Results = results });
    }

    public void WhenAttackedFromBoard(CreatureBattleState attacker, CreatureBattleState target, ActionResults results, List<IBattleFieldAction> actions)
    {
        if (target.Alive)
            Fire(target, new BattleEvent(BattleEventKind.ATTACKED_FROM_BOARD, actions) { Creature = attacker, Results = results });
        FireAllies(target, new BattleEvent(BattleEventKind.ALLY_ATTACKED, actions) { Creature = target, Other = attacker, Results = results });
    }

    public void OnSkillAttack(
        CreatureBattleState attacker, IReadOnlyList<SkillTarget> skillTargets, ActionResults results, List<IBattleFieldAction> actions)
    {
        var targets = GetCreatures(skillTargets);
        Fire(attacker, new BattleEvent(BattleEventKind.SKILL_ATTACK, actions) { Targets = targets, Results = results });
        FireAllies(attacker, new BattleEvent(BattleEventKind.ALLY_ATTACKING_BY_SKILL, actions) { Creature = attacker, Targets = targets, Results = results });
    }

    /// <summary>Four passes over the targets, each complete before the next.</summary>
    public void WhenAttackedBySkill(
        CreatureBattleState attacker, IReadOnlyList<SkillTarget> skillTargets, ActionResults results, List<IBattleFieldAction> actions)
    {
        var targets = GetCreatures(skillTargets);
        var attacked = GetCreatures(skillTargets.Where(target => target.AttackSkill));
        foreach (var target in attacked)
        {
            if (target.Alive && target.Team != attacker.Team)
                Fire(target, new BattleEvent(BattleEventKind.ATTACKED_BY_SKILL, actions) { Creature = attacker, Results = results });
        }
        foreach (var target in targets)
        {
            if (target.Alive)
                Fire(target, new BattleEvent(BattleEventKind.AFFECTED_BY_SKILL, actions) { Creature = attacker, Results = results });
        }
        foreach (var target in attacked)
            FireAllies(target, new BattleEvent(BattleEventKind.ALLY_ATTACKED, actions) { Creature = target, Other = attacker, Results = results });
        foreach (var target in targets)
            FireAllies(target, new BattleEvent(BattleEventKind.ALLY_AFFECTED_BY_SKILL, actions) { Creature = target, Other = attacker, Results = results });
    }

    /// <summary>For the creatures that used up an extra life.</summary>
    public void OnLifeConsumed(BattleActionChanges changes, List<IBattleFieldAction> actions)
    {
        foreach (var creature in changes.GetLifeConsumers())
            Fire(creature, new BattleEvent(BattleEventKind.LIFE_CONSUMED, actions) { Creature = creature });
    }

    public void OnDeath(IReadOnlyList<CreatureBattleState> reaped, List<IBattleFieldAction> actions)
    {
        if (reaped.Count == 0)
            return;
        FireInGroups(reaped, new BattleEvent(BattleEventKind.DEATH, actions), allowDead: true, stop: () => context.IsBattleEnded(out _));
        foreach (var dead in reaped)
            FireInGroups(context.GetTeams(dead.Team).Team.AliveCreatures(), new BattleEvent(BattleEventKind.ALLY_DEATH, actions) { Creature = dead });
        foreach (var dead in reaped)
            FireInGroups(context.GetTeams(dead.Team).Other.AliveCreatures(), new BattleEvent(BattleEventKind.ENEMY_DEATH, actions) { Creature = dead });
    }

    /// <summary>Lets a creature repeat its skill. Dragons and boosters never do.</summary>
    public void Recast(
        SkillInvoker invoker, IReadOnlyList<SkillTarget> skillTargets, ActionResults results, List<IBattleFieldAction> actions, bool mainPhase)
    {
        if (invoker is not CreatureBattleState { Alive: true } creature || context.IsWaveDefeated())
            return;
        Fire(creature, new BattleEvent(BattleEventKind.RECAST, actions) { Targets = GetCreatures(skillTargets), Results = results, MainPhase = mainPhase });
    }

    static CreatureBattleState[] GetCreatures(IEnumerable<SkillTarget> targets) => [.. targets.Select(target => target.CreatureBattleState)];

    /// <summary>Tells one creature about an event and serves its requests afterwards.</summary>
    void Fire(CreatureBattleState holder, BattleEvent battleEvent)
    {
        foreach (var trigger in holder.GetEventTriggers(battleEvent.Kind))
            trigger.OnEvent(battleEvent);
        Flush(battleEvent);
    }

    /// <summary>Tells the living companions of a creature, and serves the requests of them all afterwards.</summary>
    void FireAllies(CreatureBattleState creature, BattleEvent battleEvent)
    {
        foreach (var ally in creature.Side.AllCreatures())
        {
            if (!ally.Alive || ally.Id == creature.Id)
                continue;
            foreach (var trigger in ally.GetEventTriggers(battleEvent.Kind))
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
    void FireInGroups(IReadOnlyList<CreatureBattleState> holders, BattleEvent battleEvent, bool allowDead = false, Func<bool>? stop = null)
    {
        List<(CreatureBattleState Holder, IEventTrigger Trigger)>? waiting = null;
        foreach (var holder in holders)
        {
            foreach (var trigger in holder.GetEventTriggers(battleEvent.Kind))
                (waiting ??= []).Add((holder, trigger));
        }
        if (waiting == null)
            return;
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
    void ResetCounters(bool wave, bool turn, CreatureBattleState? turnCreature)
    {
        Reset(context.HeroTeam);
        Reset(context.EnemyTeam);
        foreach (var booster in context.HeroTeam.Boosters)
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
