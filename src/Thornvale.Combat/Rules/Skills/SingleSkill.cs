namespace Thornvale.Combat.Rules;

/// <summary>A skill that does one thing to each of its targets.</summary>
abstract class SingleSkill(BaseSkillConfig config, SkillSetup setup) : SkillBase(config, setup)
{
    protected abstract void Execute(SkillTarget selection, int order, BattleActionChanges changes);

    public sealed override IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes)
    {
        var picked = SkillTargetingHandler.GetTargets(Owner, this, aim, Random);
        if (!IsActivated(picked))
            return [];
        var result = new List<SkillTarget>(picked.Count);
        var groupSuccess = SkillHelper.CheckGroupSuccess(this, Random.NextFloat());
        var isChain = SkillRangeHelper.IsChain(Config.Scope);
        for (var pass = 0; pass <= Math.Max(Config.RepeatCount, 0); pass++)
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
        BattleSkillData.IncreaseCounter();
        return result;
    }

    /// <summary>Names the effect that the screen plays on the target, unless the configuration named one.</summary>
    protected void SetAutoCommonEffect(SkillTarget target, string effect)
    {
        if (Parameters.UseAutoCommonEffects && string.IsNullOrEmpty(target.CommonEffectCategory))
            target.CommonEffectCategory = effect;
    }
}
