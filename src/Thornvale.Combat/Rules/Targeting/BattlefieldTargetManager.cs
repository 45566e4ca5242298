namespace Thornvale.Combat.Rules;

/// <summary>Knows whom each side aims at: the enemy that the player picked and the automatic choices of both sides.</summary>
public sealed class BattlefieldTargetManager(IBattleRandom random)
{
    public const int VALID_TARGET = 0;
    public const int INVALID_TARGET_BY_TAUNT = 1;
    public const int INVALID_TARGET_BY_PROVOKE = 2;

    CreatureTeam _heroTeam = new();
    CreatureTeam _enemyTeam = new();
    BattlefieldConfig _battlefieldConfig = new();
    CreatureBattleState? _attacker;
    CreatureBattleState? _autoTargetedEnemy;
    CreatureBattleState? _autoTargetedHero;
    bool _autoplay;

    /// <summary>Raised with the new target, or none, whenever the player's choice is set.</summary>
    public event Action<CreatureBattleState?>? OnManualTargetChanged;

    public CreatureBattleState? ManualTarget { get; private set; }

    /// <summary>The manager stands before the teams do.</summary>
    public void Setup(CreatureTeam heroTeam, CreatureTeam enemyTeam, BattlefieldConfig battlefieldConfig)
    {
        _heroTeam = heroTeam;
        _enemyTeam = enemyTeam;
        _battlefieldConfig = battlefieldConfig;
    }

    public void SetAutoPlay(bool autoplay) => _autoplay = autoplay;

    /// <summary>Tells whose turn it is.</summary>
    public void SetAttacker(CreatureBattleState? attacker) => _attacker = attacker;

    /// <summary>The player picks an enemy; picking it again takes the choice back.</summary>
    public void SetManualTarget(CreatureBattleState? target)
    {
        ManualTarget = ManualTarget == target ? null : target;
        if (IsValidTarget(ManualTarget) == VALID_TARGET)
            _autoTargetedEnemy = ManualTarget;
        OnManualTargetChanged?.Invoke(ManualTarget);
    }

    public int IsValidTarget(CreatureBattleState? target) => IsValidTarget(_attacker, target);

    /// <summary>Whether a hero may aim at the enemy, or what forbids it.</summary>
    public int IsValidTarget(CreatureBattleState? attacker, CreatureBattleState? target)
    {
        if (attacker is { IgnoreTauntAndProvoke: true })
            return VALID_TARGET;
        if (attacker is { Team: BattleTeam.HEROES, ProvokedBy: { Alive: true } provoker })
            return target == provoker ? VALID_TARGET : INVALID_TARGET_BY_PROVOKE;
        if (target is { Taunt: true } || !_enemyTeam.AllCreatures().Any(enemy => enemy is { Alive: true, Taunt: true }))
            return VALID_TARGET;
        return INVALID_TARGET_BY_TAUNT;
    }

    public bool CanUseManualTarget(CreatureBattleState? invoker) =>
        ManualTarget != null && IsValidTarget(invoker ?? _attacker, ManualTarget) == VALID_TARGET;

    /// <summary>Forgets the dead, and tells the screen when the player's choice no longer stands.</summary>
    public void ReevaluateTargets(List<IBattleFieldAction> actions)
    {
        _autoTargetedEnemy = Living(_autoTargetedEnemy);
        _autoTargetedHero = Living(_autoTargetedHero);
        ManualTarget = Living(ManualTarget);
        if (CanUseManualTarget(_attacker))
            return;
        ManualTarget = null;
        actions.Add(new TargetAction());
    }

    static CreatureBattleState? Living(CreatureBattleState? creature) => creature is { Alive: true } ? creature : null;

    public void ClearAutoTargets()
    {
        _autoTargetedEnemy = null;
        _autoTargetedHero = null;
    }

    /// <summary>Chooses the target of an automatic turn and remembers it for the turn's further moves.</summary>
    public CreatureBattleState FindAutoTarget(CreatureBattleState attacker, float optimalMoveChance)
    {
        if (attacker.Team == BattleTeam.ENEMIES)
            return _autoTargetedHero = GetBoardAttackTarget(attacker, optimalMoveChance, null);
        return _autoTargetedEnemy = CanUseManualTarget(attacker) ? ManualTarget! : GetBoardAttackTarget(attacker, optimalMoveChance, null);
    }

    /// <summary>Whom a creature or dragon aims at now, if anyone.</summary>
    public CreatureBattleState? GetSelectedTarget(SkillInvoker? invoker)
    {
        if (invoker == null)
            return null;
        if (invoker.Team == BattleTeam.ENEMIES)
            return _autoTargetedHero;
        if (CanUseManualTarget(invoker as CreatureBattleState))
            return ManualTarget;
        return _autoplay ? _autoTargetedEnemy : null;
    }

    public CreatureBattleState GetBoardAttackTarget(CreatureBattleState attacker, float optimalMoveChance) =>
        GetBoardAttackTarget(attacker, optimalMoveChance, GetSelectedTarget(attacker));

    /// <summary>The preferred target if it may be attacked; else the best one or, the less optimal the attacker plays, any.</summary>
    public CreatureBattleState GetBoardAttackTarget(CreatureBattleState attacker, float optimalMoveChance, CreatureBattleState? preferredTarget)
    {
        var allowed = BoardAttackHelper.GetAllowedTargets(attacker, attacker.Team == BattleTeam.ENEMIES ? _heroTeam : _enemyTeam);
        if (allowed.Count == 0)
            throw new InvalidOperationException("No available targets for attack.");
        if (preferredTarget != null && allowed.Contains(preferredTarget))
            return preferredTarget;
        if (random.NextFloat() <= attacker.OptimalTileTargetChance * optimalMoveChance)
            return allowed.MaxBy(target => FocusFire.CalculateScore(attacker, target, _battlefieldConfig))!;
        var suitable = allowed.Where(target => !attacker.CreatureColor.StrongerThan(target.CreatureColor)).ToArray();
        return suitable.Length > 0 ? suitable[random.Next(suitable.Length)] : allowed[random.Next(allowed.Count)];
    }
}
