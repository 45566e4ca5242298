namespace Thornvale.Combat.Rules;

/// <summary>What every skill is built over, whatever its kind.</summary>
sealed record SkillSetup(
    SkillInvoker Owner,
    IBattleSituation Battlefield,
    BattlefieldConfig BattlefieldConfig,
    PredicateActivationCondition ActivationCondition,
    PredicateSkillCondition TargetCondition);

/// <summary>A skill that does something itself instead of consisting of others. A kind says whom it can affect and whom it prefers.</summary>
abstract class SkillBase(BaseSkillConfig config, SkillSetup setup) : ISkill
{
    public BattleTeam OwnerTeam => Owner.Team;
    public BaseSkillConfig Config => config;
    public bool RequireAttackerTarget => SkillTargetingHandler.RequireSelectingAlly(this);
    public bool RequireDefenderTarget => SkillTargetingHandler.RequireSelectingOpponent(this);

    protected SkillInvoker Owner => setup.Owner;

    /// <summary>The owner, unless it is a dragon or a booster.</summary>
    protected CreatureBattleState? OwnerCreature { get; } = setup.Owner as CreatureBattleState;
    protected BattleSkillData BattleSkillData { get; } = new(setup.Owner.BattleSkillData);
    protected BattlefieldConfig BattlefieldConfig => setup.BattlefieldConfig;
    protected BattleParameters Parameters => setup.Battlefield.Parameters;
    protected IBattleRandom Random => setup.Battlefield.Random;
    protected IBattleLog Log => setup.Battlefield.Log;

    public abstract bool ValidTarget(CreatureBattleState target);

    protected abstract ulong TargetScore(CreatureBattleState target);

    public abstract IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes);

    public virtual IReadOnlyList<CreatureBattleState> ValidateTargetsGroup(IReadOnlyList<CreatureBattleState> targets) => targets;

    public IReadOnlyList<TargetScore> CalculateTargetsScores(IReadOnlyList<CreatureBattleState> targets) =>
        TargetScoreHandler.CalculateTargetsScores(this, TargetScore, targets, Parameters.IsLowestHpOnStartTurnFixFeatureActive);

    public void ResetActivations(bool wave, bool turn, bool round) => BattleSkillData.ResetCounter(wave, turn, round);

    /// <summary>The conditions speak of a creature that acts, so they do not hold back dragons and boosters.</summary>
    protected bool IsActivated(List<SkillTarget> picked) => OwnerCreature == null ||
        setup.ActivationCondition([.. picked.Select(target => target.CreatureBattleState)], BattleSkillData, ActionResults.Empty);

    protected bool Applies(SkillTarget target) => OwnerCreature == null ||
        setup.TargetCondition(target.CreatureBattleState, BattleSkillData, ActionResults.Empty);

    protected bool IsOpponent(CreatureBattleState target) => OwnerCreature != null && target.Team != OwnerCreature.Team;

    protected uint FocusFireScore(CreatureBattleState target) => FocusFire.CalculateScore(OwnerCreature, target, BattlefieldConfig);

    protected uint Score(CreatureBattleState target, SkillTargetProperty property, RuleDirection direction) =>
        TargetScoreHandler.CalculateScore(target, property, direction, Parameters.IsLowestHpOnStartTurnFixFeatureActive);
}
