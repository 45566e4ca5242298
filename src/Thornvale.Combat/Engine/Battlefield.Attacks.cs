using Thornvale.Combat.Rules;
using Thornvale.Core.Model.Battle;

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
            ManaSystem.ApplyDiminishingManaPerCollectedTile(
                turn.Creature,
                turn.Allies,
                tiles,
                _config.PassiveManaGainFactor,
                _config.PassiveManaDiminishingFactor,
                action.Changes,
                _config.ClampTileManaModMinimumPercentValue);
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
        _triggersHandler.OnBoardAttack(attacker, results, target, actions, _context);
        _triggersHandler.OnLifeConsumed(action.Changes, actions);
        _triggersHandler.WhenAttackedFromBoard(attacker, target, results, actions, _context);
        _triggersHandler.OnDeath(dead, actions, _context);
    }

    float OptimalMoveChance(CreatureBattleState creature) =>
        creature.Team == BattleTeam.HEROES ? Parameters.AutoPlayHeroesOptimalMoveChance : Parameters.AutoPlayEnemiesOptimalMoveChance;

    /// <summary>One strike for each colour, all at the one target, also after it has fallen.</summary>
    void Strike(BoardAttackBattlefieldAction action, BoardAttackTiles tiles)
    {
        var (attacker, target) = (action.Attacker, action.Target);
        var targetTeam = _context.GetTeam(target.Team);
        var useHeroFormula = !_context.GetTeam(attacker.Team).IsMonstersTeam;
        var mod = EffectTrigger.EvaluateMods<BoardAttackMod>(attacker, target);
        for (var color = 0; color < tiles.ColorTiles.Length; color++)
        {
            if (tiles.ColorTiles[color] == 0)
                continue;
            var critical = !mod.RestrainCriticalHits && !attacker.RestrainAttackCriticalHits &&
                CriticalHitSystem.IsCriticalHit(attacker, target, _config, Random);
            var criticalFactor = CriticalHitSystem.CalculateCriticalDamageFactor(attacker, target, _config);
            var strike = BoardAttackHelper.CalculateDamage(
                attacker, target, (TileColor)color, tiles.ColorTiles[color], tiles.ComboLevel, critical, criticalFactor, mod, _config, useHeroFormula);
            action.Strikes.Add(strike);
            strike.Index = action.Strikes.Count;
            DamageSystem.DealDamage(
                target,
                targetTeam,
                strike.Damage,
                attacker.Id,
                HealthChangeType.BLOCK_ATTACK,
                strike.AttackPower,
                critical,
                strike.Index,
                BlockAttack,
                action.Changes);
            Stats.OnProcessBlockAttack(attacker, tiles.TilesCount, strike.AttackPower, tiles.ComboLevel);
        }
        BoardAttackHelper.AttackHitEffects(attacker, target, targetTeam, action.Changes);
        RefreshCreaturesEffects(action.Changes);
    }

    /// <summary>Uses the invoker's own skill and publishes at once what it does.</summary>
    void ProcessActiveSkill(SkillInvoker invoker, CreatureBattleState? targetedAlly, CreatureBattleState? targetedOpponent, float optimalTargetChance)
    {
        var actions = new List<IBattleFieldAction>();
        var targets = ProcessSkill(
            new SkillUse(invoker)
            {
                AllyTarget = targetedAlly,
                OpponentTarget = targetedOpponent,
                OptimalTargetChance = optimalTargetChance,
                CanReact = true,
            },
            actions,
            out var results);
        Stats.OnActiveSkillUsed(invoker);
        invoker.BattleSkillData.IncreaseCounter();
        invoker.RecastCounter = 0;
        if (invoker is CreatureBattleState creature)
            _triggersHandler.Recast(creature, targets, results, actions, true, _context);
        Publish(actions);
        invoker.RecastCounter = 0;
    }

    /// <summary>How a skill is used. Without a skill of its own it is the invoker's active one, which costs mana or a charge.</summary>
    sealed record SkillUse(SkillInvoker Invoker)
    {
        public ISkill? Skill { get; init; }
        public CreatureBattleState? AllyTarget { get; init; }
        public CreatureBattleState? OpponentTarget { get; init; }
        public float OptimalTargetChance { get; init; } = 1;
        public bool IgnoreTaunts { get; init; }

        /// <summary>Passive effects may answer the skill.</summary>
        public bool CanReact { get; init; }
        public bool DisplayAsActiveSkill { get; init; }
        public bool Reaction { get; init; }

        /// <summary>The skill finds its own target instead of the selected one.</summary>
        public bool ClearTarget { get; init; }
        public bool Recast { get; init; }
    }

    IReadOnlyList<SkillTarget> ProcessSkill(SkillUse use, List<IBattleFieldAction> actions, out ActionResults results)
    {
        var invoker = use.Invoker;
        var attacker = invoker as CreatureBattleState;
        var (allies, opponents) = _context.GetTeams(invoker.Team);
        var opponentTarget = use.OpponentTarget;
        if (opponentTarget == null && invoker.Team == BattleTeam.HEROES && !use.Reaction && !use.ClearTarget)
            opponentTarget = TargetManager.GetSelectedTarget(invoker);
        if (invoker is Booster booster)
            _onBoosterUsed?.Invoke(_battleId, booster.BoosterId);

        var action = new SkillAction { Source = invoker, Reaction = use.Reaction, Recast = use.Recast };
        actions.Add(action);
        action.Skill = use.Skill ?? invoker.Skill;
        action.ActiveSkill = use.Skill == null || use.DisplayAsActiveSkill;
        var changes = action.Changes;
        var targets = action.Targets = use.Skill == null
            ? invoker.InvokeSkill(allies, use.AllyTarget, opponents, opponentTarget, changes, use.OptimalTargetChance, use.IgnoreTaunts)
            : use.Skill.Activate(allies, use.AllyTarget, opponents, opponentTarget, changes, use.OptimalTargetChance, use.IgnoreTaunts);
        if (invoker.Team == BattleTeam.ENEMIES)
            actions.Add(new TargetAction { Target = targets.FirstOrDefault(target => target.Selected)?.CreatureBattleState });

        SkillHelper.SkillHitEffects(attacker, targets, changes, HeroTeam, EnemyTeam);
        RefreshCreaturesEffects(changes);
        var dead = ReapCreatures(changes, actions);
        action.MovesLeft = _context.CurrentTurn?.MovesLeft ?? 0;
        RefreshCreaturesEffects(changes);
        TargetManager.ReevaluateTargets(actions);
        action.CreatureQueue = GetCreatureQueue();

        results = changes.GetActionResults(attacker);
        Stats.ProcessSkillActionChanges(changes, attacker);
        var canReact = use.CanReact && attacker != null;
        if (canReact)
            _triggersHandler.OnSkillAttack(attacker!, targets, results, actions, _context);
        _triggersHandler.OnLifeConsumed(changes, actions);
        if (canReact)
            _triggersHandler.WhenAttackedBySkill(attacker!, targets, results, actions, _context);
        _triggersHandler.OnDeath(dead, actions, _context);
        return targets;
    }
}
