using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Config;

namespace Thornvale.Combat.Rules;

/// <summary>Evens out the health of a group in one step: the healthier give, the weaker receive.</summary>
sealed class LifeBalanceSkill(LifeBalanceSkillConfig config, SkillSetup setup) : ISkill
{
    readonly BattleSkillData _battleSkillData = new(setup.Owner.BattleSkillData);
    readonly CreatureBattleState? _owner = setup.Owner as CreatureBattleState;

    public BattleTeam OwnerTeam => setup.Owner.Team;
    public BaseSkillConfig Config => config;
    public bool RequireAttackerTarget => SkillTargetingHandler.RequireAllyTarget(config.Scope);
    public bool RequireDefenderTarget => SkillTargetingHandler.RequireOpponentTarget(config.Scope);

    bool ScoreFullHealth => setup.Battlefield.Parameters.IsLowestHpOnStartTurnFixFeatureActive;

    public bool ValidTarget(CreatureBattleState target)
    {
        if (!target.Alive || LifeBalanceSystem.IsResistant(target))
            return false;
        if (_owner == null || !SkillRangeHelper.IsSingleTarget(config.Scope))
            return true;
        if (target.Team != _owner.Team)
            return LifeBalanceSystem.EvaluateChangeHealth(_owner, target)[0] > 0;
        return target != _owner && !SimilarHealthLevel(target);
    }

    /// <summary>Nothing would move between the owner and the target.</summary>
    bool SimilarHealthLevel(CreatureBattleState target) =>
        _owner != null && LifeBalanceSystem.EvaluateChangeHealth(_owner, target) is [0, 0];

    public IReadOnlyList<CreatureBattleState> ValidateTargetsGroup(IReadOnlyList<CreatureBattleState> targets)
    {
        var isBalanced = SkillRangeHelper.IsAreaOfEffect(config.Scope) && targets.Count > 0 &&
            Array.TrueForAll(LifeBalanceSystem.EvaluateChangeHealth(targets), change => change == 0);
        return isBalanced ? [] : targets;
    }

    ulong TargetScore(CreatureBattleState target)
    {
        if (_owner != null && target.Team != _owner.Team)
            return FocusFire.CalculateScore(_owner, target, setup.BattlefieldConfig);
        return SimilarHealthLevel(target)
            ? 0
            : TargetScoreHandler.CalculateScore(target, SkillTargetProperty.HEALTH, RuleDirection.LOWEST, ScoreFullHealth);
    }

    public IReadOnlyList<TargetScore> CalculateTargetsScores(IReadOnlyList<CreatureBattleState> targets) =>
        TargetScoreHandler.CalculateTargetsScores(this, TargetScore, targets, ScoreFullHealth);

    public void ResetActivations(bool wave, bool turn, bool round) => _battleSkillData.ResetCounter(wave, turn, round);

    public IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes)
    {
        var random = setup.Battlefield.Random;
        var picked = SkillTargetingHandler.GetTargets(setup.Owner, this, aim, random);
        var result = new List<SkillTarget>();
        if (_owner != null)
        {
            if (!setup.ActivationCondition([.. picked.Select(target => target.CreatureBattleState)], _battleSkillData, ActionResults.Empty))
                return [];
            result.AddRange(picked.Where(target => setup.TargetCondition(target.CreatureBattleState, _battleSkillData, ActionResults.Empty)));
            var ownerIsPicked = picked.Exists(target => target.CreatureBattleState == _owner);
            if (result.Count == 1 && SkillRangeHelper.IsSingleTarget(config.Scope) && !ownerIsPicked)
                result.Add(new SkillTarget(_owner, config));
        }
        var success = SkillHelper.CheckSoloSuccess(this, random.NextFloat());
        if (success && result.Count > 0)
            Balance(result, changes);
        else
            result.ForEach(target => target.Failed = true);
        _battleSkillData.IncreaseCounter();
        return result;
    }

    void Balance(List<SkillTarget> targets, BattleActionChanges changes)
    {
        var healthChanges = LifeBalanceSystem.EvaluateChangeHealth([.. targets.Select(target => target.CreatureBattleState)]);
        for (var i = 0; i < targets.Count; i++)
        {
            targets[i].Success = true;
            LifeBalanceSystem.ApplyChangeHealth(targets[i].CreatureBattleState, healthChanges[i], setup.Owner.Id, changes);
        }
    }
}
