namespace Thornvale.Combat.Engine;

/// <summary>The requests of passive effects, the ticking of timed effects, and death.</summary>
public sealed partial class Battlefield
{
    /// <summary>Passive effects can answer each other for ever; no real battle comes near these limits.</summary>
    const int DeepestReaction = 24;
    const int MostReactions = 250;

    int _reactionDepth;
    int _servedSkills;

    public void ProcessRequests(List<IBattleFieldRequest> requests, List<IBattleFieldAction> actions)
    {
        if (_reactionDepth == 0)
            _servedSkills = 0;
        _reactionDepth++;
        foreach (var request in requests)
        {
            switch (request)
            {
                case InvokeSkillRequest skill:
                    ProcessRequest(skill, actions);
                    break;
                case KillWaveRequest killWave:
                    ProcessRequest(killWave, actions);
                    break;
                case RestoreHealthRequest health:
                    ProcessRequest(health, actions);
                    break;
                case RestoreManaRequest mana:
                    ProcessRequest(mana, actions);
                    break;
            }
        }
        _reactionDepth--;
    }

    void ProcessRequest(InvokeSkillRequest request, List<IBattleFieldAction> actions)
    {
        var (skill, (allies, opponents)) = (request.Skill, _context.GetTeams(request.Invoker.Team));
        var meantFor = skill.RequireDefenderTarget ? request.OpponentTarget : skill.RequireAttackerTarget ? request.AllyTarget : null;
        // Whoever it is meant for may have fallen since, or have nothing to lose. Then nobody else stands in for him.
        if ((meantFor != null && !skill.ValidTarget(meantFor)) ||
            !SkillTargetingHandler.HasValidTargets(request.Invoker, skill, allies, opponents, ignoreTaunts: !request.AllowTaunts))
            return;
        if (_reactionDepth > DeepestReaction || _servedSkills >= MostReactions)
        {
            Log.Error($"[BATTLE] Endless reactions: {skill.Config.SkillId}", $"invoker: {request.Invoker}");
            return;
        }
        _servedSkills++;
        var targets = ProcessSkill(request, isActive: false, actions, out var results);
        _triggersHandler.Recast(request.Invoker, targets, results, actions, mainPhase: false);
    }

    void ProcessRequest(KillWaveRequest request, List<IBattleFieldAction> actions)
    {
        var action = new CreatureStatsChangeAction();
        actions.Add(action);
        foreach (var creature in _context.GetTeam(request.Team).AliveCreatures())
            BattleDebugSystem.ChangeHealth(creature, creature.Id, 0, action.Changes, HealthChangeType.UNDEFINED);
        var dead = ReapCreatures(action.Changes, actions);
        _triggersHandler.OnLifeConsumed(action.Changes, actions);
        _triggersHandler.OnDeath(dead, actions);
    }

    static void ProcessRequest(RestoreHealthRequest request, List<IBattleFieldAction> actions)
    {
        var action = new RestoreHealthAction { Reaction = true, IconId = request.IconId };
        HealSystem.ApplyHeal(request.Target, request.HealthValue, new HealthChangeCause(request.SourceId, request.ChangeType), action.Changes);
        actions.Add(action);
    }

    void ProcessRequest(RestoreManaRequest request, List<IBattleFieldAction> actions)
    {
        var action = actions.OfType<RestoreManaAction>().FirstOrDefault();
        if (action == null)
            actions.Add(action = new RestoreManaAction { Reaction = true, IconId = request.IconId });
        if (request.ChangeType == ManaChangeType.SKILL)
        {
            ManaSystem.ApplyManaFromSkill(request.Target, request.ManaValue, request.SourceId, action.Changes);
        }
        else if (request.ChangeType == ManaChangeType.COLLECT_TILE)
        {
            ManaSystem.ApplyManaFromCollectTile(request.Target, request.ManaValue, request.SourceId, _config, action.Changes);
        }
    }

    /// <summary>Effects count the turns of their holder's whole side. The other side only recomputes its statistics.</summary>
    void ExecuteTimedEffects(TurnContext turn, List<IBattleFieldAction> actions, TimedEffectTrigger trigger)
    {
        var action = new CreatureStatsChangeAction { Reaction = trigger == TimedEffectTrigger.START_TURN };
        foreach (var team in (ReadOnlySpan<CreatureTeam>)[EnemyTeam, HeroTeam])
        {
            foreach (var creature in team.AllCreatures())
            {
                if (team == turn.Allies)
                {
                    TimedEffectSystem.ExecuteEffects(creature, action.Changes, trigger);
                    continue;
                }
                creature.ApplyEffects();
                TimedEffectSystem.ReportGrowth(creature, action.Changes);
            }
        }
        actions.Add(action);
        var dead = ReapCreatures(action.Changes, actions);
        TargetManager.ReevaluateTargets(actions);
        _triggersHandler.OnLifeConsumed(action.Changes, actions);
        _triggersHandler.OnDeath(dead, actions);
    }

    /// <summary>Removes the effects that ended themselves.</summary>
    void RefreshCreaturesEffects(BattleActionChanges changes)
    {
        foreach (var hero in HeroTeam.AllCreatures())
            TimedEffectSystem.RefreshEffects(hero, changes);
        foreach (var enemy in EnemyTeam.AllCreatures())
            TimedEffectSystem.RefreshEffects(enemy, changes);
    }

    /// <summary>Only here do creatures die; until then one without health can still be healed. Returns the dead.</summary>
    List<CreatureBattleState> ReapCreatures(BattleActionChanges changes, List<IBattleFieldAction> actions)
    {
        var dead = ReapSystem.ReapCreatures(_context.GetAliveCreatures(), changes, actions, Parameters.KeepSpeedOnDead, -1);
        foreach (var creature in dead)
        {
            Stats.OnCreatureKills(creature.Id);
            if (creature == CurrentTurnCreature)
                _context.CurrentTurn!.HasDied = true;
        }
        Stats.UpdateTitanOverkillStatus(changes);
        return dead;
    }
}
