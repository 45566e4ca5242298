namespace Thornvale.Combat.Rules;

/// <summary>Runs several skills one after another on the same targets.</summary>
sealed class CompositeSkill(CompositeSkillConfig config, SkillInvoker owner, IBattleSituation battlefield, IReadOnlyList<ISkill> skills) : ISkill
{
    public IReadOnlyList<ISkill> SubSkills => skills;
    public BattleTeam OwnerTeam => owner.Team;
    public BaseSkillConfig Config => config;
    public bool RequireAttackerTarget { get; } = skills.Any(skill => skill.RequireAttackerTarget);
    public bool RequireDefenderTarget { get; } = skills.Any(skill => skill.RequireDefenderTarget);

    public bool ValidTarget(CreatureBattleState target) =>
        config.TargetRequireAll ? skills.All(skill => skill.ValidTarget(target)) : skills.Any(skill => skill.ValidTarget(target));

    public IReadOnlyList<CreatureBattleState> ValidateTargetsGroup(IReadOnlyList<CreatureBattleState> targets) => targets;

    public IReadOnlyList<TargetScore> CalculateTargetsScores(IReadOnlyList<CreatureBattleState> targets) =>
        TargetScoreHandler.CalculateTargetsScores(this, skills, targets, battlefield.Parameters.IsLowestHpOnStartTurnFixFeatureActive);

    public void ResetActivations(bool wave, bool turn, bool round)
    {
        foreach (var skill in skills)
            skill.ResetActivations(wave, turn, round);
    }

    public IReadOnlyList<SkillTarget> Activate(SkillAim aim, BattleActionChanges changes)
    {
        if (RequireDefenderTarget)
        {
            aim = aim with { OpponentTarget = ChooseTarget(aim.Opponents, aim.OpponentTarget, aim.OptimalTargetChance, aim.IgnoreTaunts) };
            if (aim.OpponentTarget == null)
                return [];
        }
        if (RequireAttackerTarget)
        {
            aim = aim with { AllyTarget = ChooseTarget(aim.Allies, aim.AllyTarget, aim.OptimalTargetChance, true) };
            if (aim.AllyTarget == null)
                return [];
        }
        var result = new List<SkillTarget>();
        foreach (var skill in skills)
        {
            if (!IsApplicable(skill, aim))
                continue;
            foreach (var target in skill.Activate(aim, changes))
            {
                if (result.Find(entry => entry.CreatureBattleState == target.CreatureBattleState) is { } entry)
                    entry.Combine(target);
                else
                    result.Add(target);
                // The next skill meets the creature as this one left it.
                target.CreatureBattleState.ApplyEffects();
            }
        }
        result.ForEach(FillEffectNames);
        return result;
    }

    CreatureBattleState? ChooseTarget(CreatureTeam team, CreatureBattleState? targeted, float optimalTargetChance, bool ignoreTaunts)
    {
        if (targeted != null && ValidTarget(targeted))
            return targeted;
        var candidates = SkillTargetingHandler.GetValidTargets(owner, this, team, ignoreTaunts);
        var best = TargetScoreHandler.FindBestTarget(this, candidates, optimalTargetChance, battlefield.Random);
        return best != null && ValidTarget(best) ? best : null;
    }

    static bool IsApplicable(ISkill skill, SkillAim aim) => !SkillRangeHelper.IsSingleTarget(skill.Config.Scope) ||
        ((!skill.RequireDefenderTarget || skill.ValidTarget(aim.OpponentTarget!)) && (!skill.RequireAttackerTarget || skill.ValidTarget(aim.AllyTarget!)));

    void FillEffectNames(SkillTarget target)
    {
        if (string.IsNullOrEmpty(target.EffectCategory))
            target.EffectCategory = config.EffectCategory;
        if (string.IsNullOrEmpty(target.CommonEffectCategory))
            target.CommonEffectCategory = config.CommonEffectCategory;
        if (string.IsNullOrEmpty(target.SkillEffect))
            target.SkillEffect = config.SkillAnimationOverwrite;
    }
}
