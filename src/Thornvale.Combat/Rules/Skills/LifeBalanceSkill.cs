namespace Thornvale.Combat.Rules;

/// <summary>Evens out the health of a group in one step: the healthier give, the weaker receive.</summary>
sealed class LifeBalanceSkill(LifeBalanceSkillConfig config, SkillSetup setup) : SkillBase(config, setup)
{
    public override bool ValidTarget(CreatureBattleState target)
    {
        if (!target.Alive || LifeBalanceSystem.IsResistant(target))
            return false;
        if (OwnerCreature == null || !SkillRangeHelper.IsSingleTarget(Config.Scope))
            return true;
        if (IsOpponent(target))
            return LifeBalanceSystem.EvaluateChangeHealth(OwnerCreature, target)[0] > 0;
        return target != OwnerCreature && !SimilarHealthLevel(target);
    }

    /// <summary>Nothing would move between the owner and the target.</summary>
    bool SimilarHealthLevel(CreatureBattleState target) =>
        OwnerCreature != null && LifeBalanceSystem.EvaluateChangeHealth(OwnerCreature, target) is [0, 0];

    public override IReadOnlyList<CreatureBattleState> ValidateTargetsGroup(IReadOnlyList<CreatureBattleState> targets)
    {
        var isBalanced = SkillRangeHelper.IsAreaOfEffect(Config.Scope) && targets.Count > 0 &&
            Array.TrueForAll(LifeBalanceSystem.EvaluateChangeHealth(targets), change => change == 0);
        return isBalanced ? [] : targets;
    }

    protected override ulong TargetScore(CreatureBattleState target)
    {
        if (IsOpponent(target))
            return FocusFireScore(target);
        return SimilarHealthLevel(target) ? 0 : Score(target, SkillTargetProperty.HEALTH, RuleDirection.LOWEST);
    }

    public override IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes)
    {
        var picked = SkillTargetingHandler.GetTargets(Owner, this, aim, Random);
        if (!IsActivated(picked))
            return [];
        var result = picked.FindAll(Applies);
        if (OwnerCreature != null)
        {
            var ownerIsPicked = picked.Exists(target => target.CreatureBattleState == OwnerCreature);
            if (result.Count == 1 && SkillRangeHelper.IsSingleTarget(Config.Scope) && !ownerIsPicked)
                result.Add(new SkillTarget(OwnerCreature, Config));
        }
        if (SkillHelper.CheckSoloSuccess(this, Random.NextFloat()) && result.Count > 0)
            Balance(result, changes);
        else
            result.ForEach(target => target.Failed = true);
        BattleSkillData.IncreaseCounter();
        return result;
    }

    void Balance(List<SkillTarget> targets, BattleActionChanges changes)
    {
        var healthChanges = LifeBalanceSystem.EvaluateChangeHealth([.. targets.Select(target => target.CreatureBattleState)]);
        for (var i = 0; i < targets.Count; i++)
        {
            targets[i].Success = true;
            LifeBalanceSystem.ApplyChangeHealth(targets[i].CreatureBattleState, healthChanges[i], Owner.Id, changes);
        }
    }
}
