using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

namespace Thornvale.Combat.Rules;

/// <summary>What every skill is built over, whatever its kind.</summary>
sealed record SkillSetup(
    SkillInvoker Owner,
    IBattleSituation Battlefield,
    BattlefieldConfig BattlefieldConfig,
    PredicateActivationCondition ActivationCondition,
    PredicateSkillCondition TargetCondition);

/// <summary>A skill that does one thing to each of its targets. A kind says whom it can affect, whom it prefers and what it does to one target.</summary>
abstract class SingleSkill(BaseSkillConfig config, SkillSetup setup) : ISkill
{
    readonly BattleSkillData _battleSkillData = new(setup.Owner.BattleSkillData);

    public BattleTeam OwnerTeam => Owner.Team;
    public BaseSkillConfig Config => config;
    public bool RequireAttackerTarget => SkillTargetingHandler.RequireSelectingAlly(this);
    public bool RequireDefenderTarget => SkillTargetingHandler.RequireSelectingOpponent(this);

    protected SkillInvoker Owner => setup.Owner;

    /// <summary>The owner, unless it is a dragon or a booster.</summary>
    protected CreatureBattleState? OwnerCreature { get; } = setup.Owner as CreatureBattleState;
    protected BattlefieldConfig BattlefieldConfig => setup.BattlefieldConfig;
    protected BattleParameters Parameters => setup.Battlefield.Parameters;
    protected IBattleRandom Random => setup.Battlefield.Random;
    protected IBattleLog Log => setup.Battlefield.Log;

    public abstract bool ValidTarget(CreatureBattleState target);

    protected abstract void Execute(SkillTarget selection, int order, BattleActionChanges changes);

    protected abstract ulong TargetScore(CreatureBattleState target);

    public IReadOnlyList<CreatureBattleState> ValidateTargetsGroup(IReadOnlyList<CreatureBattleState> targets) => targets;

    public IReadOnlyList<TargetScore> CalculateTargetsScores(IReadOnlyList<CreatureBattleState> targets) =>
        TargetScoreHandler.CalculateTargetsScores(this, TargetScore, targets, Parameters.IsLowestHpOnStartTurnFixFeatureActive);

    public void ResetActivations(bool wave, bool turn, bool round) => _battleSkillData.ResetCounter(wave, turn, round);

    public IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes)
    {
        var picked = SkillTargetingHandler.GetTargets(Owner, this, aim, Random);
        if (!IsActivated(picked))
            return [];
        var result = new List<SkillTarget>(picked.Count);
        var groupSuccess = SkillHelper.CheckGroupSuccess(this, Random.NextFloat());
        var isChain = SkillRangeHelper.IsChain(config.Scope);
        for (var pass = 0; pass <= Math.Max(config.RepeatCount, 0); pass++)
        {
            var order = isChain ? pass * picked.Count : pass;
            foreach (var target in picked)
            {
                if (!Applies(target))
                    continue;
                if (!result.Contains(target))
                    result.Add(target);
                if (!groupSuccess || !SkillHelper.CheckSoloSuccess(this, Random.NextFloat()))
                {
                    target.Failed = true;
                    continue;
                }
                target.Success = true;
                target.AddHitOrder(order);
                Execute(target, order, changes);
                if (isChain)
                {
                    target.Chain = true;
                    order++;
                }
            }
        }
        _battleSkillData.IncreaseCounter();
        return result;
    }

    /// <summary>The conditions speak of a creature that acts, so they do not hold back dragons and boosters.</summary>
    bool IsActivated(List<SkillTarget> picked) => OwnerCreature == null ||
        setup.ActivationCondition([.. picked.Select(target => target.CreatureBattleState)], _battleSkillData, ActionResults.Empty);

    bool Applies(SkillTarget target) => OwnerCreature == null ||
        setup.TargetCondition(target.CreatureBattleState, _battleSkillData, ActionResults.Empty);

    protected bool IsOpponent(CreatureBattleState target) => OwnerCreature != null && target.Team != OwnerCreature.Team;

    protected uint FocusFireScore(CreatureBattleState target) => FocusFire.CalculateScore(OwnerCreature, target, BattlefieldConfig);

    protected uint Score(CreatureBattleState target, SkillTargetProperty property, RuleDirection direction) =>
        TargetScoreHandler.CalculateScore(target, property, direction, Parameters.IsLowestHpOnStartTurnFixFeatureActive);

    /// <summary>Names the effect that the screen plays on the target, unless the configuration named one.</summary>
    protected void SetAutoCommonEffect(SkillTarget target, string effect)
    {
        if (Parameters.UseAutoCommonEffects && string.IsNullOrEmpty(target.CommonEffectCategory))
            target.CommonEffectCategory = effect;
    }
}
