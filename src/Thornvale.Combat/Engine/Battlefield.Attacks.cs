namespace Thornvale.Combat.Engine;

/// <summary>How a turn's tiles are collected and hit, and how skills are used.</summary>
public sealed partial class Battlefield
{
    const string BlockAttack = "BLOCK_ATTACK";

    /// <summary>Every state that collects tiles gives mana; all of them together make one attack.</summary>
    BoardAttackTiles CollectAttackTiles(TurnContext turn, List<IBattleFieldAction> actions)
    {
        var total = new BoardAttackTiles();
        for (var i = 0; i < turn.States.Count; i++)
        {
            var action = new BoardAction
            {
                Active = turn.CanAct,
                Grid = turn.States[i],
                GridChanges = turn.Changes[i],
                MovesLeft = turn.MovesLeft,
            };
            actions.Add(action);
            if (turn.Changes[i].Reason != TileGridChanges.ChangeReason.CollectTiles)
                continue;
            var tiles = BoardAttackHelper.CalculateCollectedTiles(turn.States[i], total.ComboLevel);
            action.ComboLevel = tiles.ComboLevel;
            action.AttackBonus = BoardAttackHelper.CalculateComboAttackBonus(tiles.ComboLevel, _config.DamagePerComboLevel);
            ManaSystem.ApplyDiminishingManaPerCollectedTile(turn.Creature, tiles, _config, action.Changes);
            ManaSystem.CollectDragonManaFromTiles(turn.Allies.Dragon, tiles, action.Changes);
            Stats.OnTileMatches(turn.Creature, tiles.ColorTiles);
            total.Add(tiles);
        }
        return total;
    }

    void ProcessBoardAttack(CreatureBattleState attacker, BoardAttackTiles tiles, List<IBattleFieldAction> actions)
    {
        var target = TargetManager.GetBoardAttackTarget(attacker, OptimalMoveChance(attacker));
        var action = new BoardAttackBattlefieldAction { Attacker = attacker, Target = target };
        Strike(action, tiles);
        actions.Add(action);
        var dead = ReapCreatures(action.Changes, actions);
        RefreshCreaturesEffects(action.Changes);
        TargetManager.ReevaluateTargets(actions);

        var results = action.Changes.GetActionResults(attacker) with { AttackColors = tiles.GetAttackColors() };
        _triggersHandler.OnBoardAttack(attacker, target, results, actions);
        _triggersHandler.OnLifeConsumed(action.Changes, actions);
        _triggersHandler.WhenAttackedFromBoard(attacker, target, results, actions);
        _triggersHandler.OnDeath(dead, actions);
    }

    float OptimalMoveChance(CreatureBattleState creature) =>
        creature.Team == BattleTeam.HEROES ? Parameters.AutoPlayHeroesOptimalMoveChance : Parameters.AutoPlayEnemiesOptimalMoveChance;

    /// <summary>One strike for each colour, all at the one target, also after it has fallen.</summary>
    void Strike(BoardAttackBattlefieldAction action, BoardAttackTiles tiles)
    {
        var (attacker, target) = (action.Attacker, action.Target);
        var mod = EffectTrigger.EvaluateMods<BoardAttackMod>(attacker, target);
        for (var color = 0; color < tiles.ColorTiles.Length; color++)
        {
            if (tiles.ColorTiles[color] == 0)
                continue;
            var critical = !mod.RestrainCriticalHits && !attacker.RestrainAttackCriticalHits &&
                CriticalHitSystem.IsCriticalHit(attacker, target, _config, Random);
            var strike = BoardAttackHelper.CalculateDamage(
                attacker, target, (TileColor)color, tiles.ColorTiles[color], tiles.ComboLevel, critical, mod, _config);
            action.Strikes.Add(strike);
            strike.Index = action.Strikes.Count;
            var cause = new HealthChangeCause(attacker.Id, HealthChangeType.BLOCK_ATTACK)
            {
                ChangeId = BlockAttack,
                Order = strike.Index,
                Power = strike.AttackPower,
                Critical = critical,
            };
            DamageSystem.DealDamage(target, strike.Damage, cause, action.Changes);
            Stats.OnProcessBlockAttack(attacker, tiles.TilesCount, strike.AttackPower, tiles.ComboLevel);
        }
        BoardAttackHelper.AttackHitEffects(attacker, target, action.Changes);
        RefreshCreaturesEffects(action.Changes);
    }

    /// <summary>Uses the invoker's own skill and publishes at once what it does.</summary>
    void ProcessActiveSkill(SkillInvoker invoker, CreatureBattleState? targetedAlly, CreatureBattleState? targetedOpponent, float optimalTargetChance)
    {
        if (invoker.Skill is not { } skill)
            return;
        var request = new InvokeSkillRequest
        {
            Skill = skill,
            Invoker = invoker,
            AllyTarget = targetedAlly,
            OpponentTarget = targetedOpponent,
            OptimalTargetChance = optimalTargetChance,
            DisplayAsActiveSkill = true,
        };
        var actions = new List<IBattleFieldAction>();
        var targets = ProcessSkill(request, isActive: true, actions, out var results);
        Stats.OnActiveSkillUsed(invoker);
        invoker.BattleSkillData.IncreaseCounter();
        invoker.RecastCounter = 0;
        _triggersHandler.Recast(invoker, targets, results, actions, mainPhase: true);
        Publish(actions);
        invoker.RecastCounter = 0;
    }

    /// <summary>An active skill costs mana or a charge, and passive effects may answer it.</summary>
    IReadOnlyList<SkillTarget> ProcessSkill(InvokeSkillRequest request, bool isActive, List<IBattleFieldAction> actions, out ActionResults results)
    {
        var invoker = request.Invoker;
        if (invoker is Booster booster)
            _onBoosterUsed?.Invoke(_battleId, booster.BoosterId);

        var action = new SkillAction
        {
            Source = invoker,
            Skill = request.Skill,
            ActiveSkill = request.DisplayAsActiveSkill,
            Reaction = request.Reaction,
            Recast = request.Recast,
        };
        actions.Add(action);
        var changes = action.Changes;
        var aim = Aim(request);
        var targets = action.Targets = isActive ? invoker.InvokeSkill(aim, changes) : request.Skill.Activate(aim, changes);
        if (invoker.Team == BattleTeam.ENEMIES)
            actions.Add(new TargetAction { Target = targets.FirstOrDefault(target => target.Selected)?.CreatureBattleState });

        var attacker = invoker as CreatureBattleState;
        SkillHelper.SkillHitEffects(attacker, targets, changes);
        RefreshCreaturesEffects(changes);
        var dead = ReapCreatures(changes, actions);
        action.MovesLeft = _context.CurrentTurn?.MovesLeft ?? 0;
        RefreshCreaturesEffects(changes);
        TargetManager.ReevaluateTargets(actions);
        action.CreatureQueue = GetCreatureQueue();

        results = changes.GetActionResults(attacker);
        Stats.ProcessSkillActionChanges(changes, attacker);
        if (isActive && attacker != null)
            _triggersHandler.OnSkillAttack(attacker, targets, results, actions);
        _triggersHandler.OnLifeConsumed(changes, actions);
        if (isActive && attacker != null)
            _triggersHandler.WhenAttackedBySkill(attacker, targets, results, actions);
        _triggersHandler.OnDeath(dead, actions);
        return targets;
    }

    /// <summary>Unless the request says otherwise, heroes aim at their side's selected target.</summary>
    SkillAim Aim(InvokeSkillRequest request)
    {
        var (allies, opponents) = _context.GetTeams(request.Invoker.Team);
        var followsSelection = request.Invoker.Team == BattleTeam.HEROES && !request.Reaction && !request.ClearTarget;
        return new SkillAim(allies, opponents)
        {
            AllyTarget = request.AllyTarget,
            OpponentTarget = request.OpponentTarget ?? (followsSelection ? TargetManager.GetSelectedTarget(request.Invoker) : null),
            OptimalTargetChance = request.OptimalTargetChance,
            IgnoreTaunts = !request.AllowTaunts,
        };
    }
}
