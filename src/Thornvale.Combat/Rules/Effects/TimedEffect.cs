namespace Thornvale.Combat.Rules;

/// <summary>
/// A buff or debuff that stays on a creature for some turns. What it does to the statistics is recomputed from scratch at every change. An effect that
/// ends itself sets its turns to 0 and is removed at the next refresh.
/// </summary>
public abstract class TimedEffect(TimedEffectConfig config, int turnsLeft, SkillInvoker source)
{
    const int LongerThanBattles = 40;

    /// <summary>Whether so many turns mean that the effect stays for good, so that nobody wants to hear the number.</summary>
    public static bool IsEndless(int turnsLeft) => turnsLeft >= LongerThanBattles;

    /// <summary>The creature that applied the effect; none for a dragon or booster.</summary>
    public CreatureBattleState? Attacker { get; } = source as CreatureBattleState;

    /// <summary>The id of whoever applied the effect; all that the effect does counts as theirs.</summary>
    public int SourceId { get; } = source.Id;

    public int TurnsLeft { get; set; } = turnsLeft;
    public TimedEffectConfig Config { get; } = config;
    public TimedEffectCategory Category => Config.Category;
    public bool Stackable => Config.Stackable;
    public string Icon => Config.TimedEffectIcon;

    /// <summary>Effects with a lower priority act first.</summary>
    public int Priority => Config.Priority;
    public bool Active => TurnsLeft > 0;

    /// <summary>A buff, not a debuff.</summary>
    public bool Beneficial { get; } = TimedEffectSystem.IsBeneficial(config);

    /// <summary>The effect may end itself here, before ended effects are removed.</summary>
    public virtual void ValidateState() { }

    public virtual void ModifyStats(CreatureBattleState target) { }

    /// <summary>What the effect does each turn, before the turn is counted.</summary>
    public virtual void ExecuteEffectAction(CreatureBattleState target, BattleActionChanges changes) { }

    public virtual void OnAdd(CreatureBattleState target, BattleActionChanges changes) { }

    /// <summary>Called when the effect expires or is removed, also by its creature's death, but not when a newer one replaces it.</summary>
    public virtual void OnRemove(CreatureBattleState target, BattleActionChanges changes) { }

    /// <summary>The creature was damaged.</summary>
    public virtual void AttackedAction(CreatureBattleState target) { }

    public virtual bool CanBeReplaced(CreatureBattleState target, TimedEffect other) => other.TurnsLeft >= TurnsLeft;

    protected void Heal(CreatureBattleState target, int healing, BattleActionChanges changes, int order = 0) =>
        HealSystem.ApplyHeal(target, healing, GetCause(order), changes);

    protected void Hurt(CreatureBattleState target, int damage, BattleActionChanges changes, int order = 0) =>
        DamageSystem.DealDamage(target, damage, GetCause(order), changes);

    HealthChangeCause GetCause(int order) => new(SourceId, HealthChangeType.TIMED_EFFECT) { ChangeId = Config.TimedEffectId, Order = order };
}
