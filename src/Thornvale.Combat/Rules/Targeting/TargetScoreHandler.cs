namespace Thornvale.Combat.Rules;

/// <summary>Ranks the targets of a skill that nobody aimed: first by the rule in its configuration, then by the skill's own opinion.</summary>
public static class TargetScoreHandler
{
    /// <summary>Half of what an unsigned score can hold.</summary>
    const float Half = 2147483648;

    public static uint CalculateScore(CreatureBattleState target, SkillTargetProperty property, RuleDirection direction, bool scoreFullHealth)
    {
        var highest = direction == RuleDirection.HIGHEST;
        return property switch
        {
            SkillTargetProperty.UNDEFINED => 0,
            SkillTargetProperty.HEALTH when highest => Round(target.GetRemainingHealth() * Half),
            SkillTargetProperty.HEALTH => Round(target.GetMissingHealth() * Half + (scoreFullHealth ? 1 : 0)),
            SkillTargetProperty.MANA => highest ? Percent(target.Mana) + 2 : (uint)Half - Percent(target.Mana),
            SkillTargetProperty.ATTACK => ByValue(target.TotalAttack),
            SkillTargetProperty.DEFENSE => ByValue(target.Defense),
            SkillTargetProperty.CRIT_DAMAGE => ByValue(target.CriticalDamageFactor),
            SkillTargetProperty.CRIT_CHANCE => ByValue(target.CriticalChance),
            SkillTargetProperty.SPEED => ByValue(target.SpeedGainFactor),
            SkillTargetProperty.MANA_REGEN => ByValue(target.ManaGainFactor),
            SkillTargetProperty.RESISTANCE => ByValue(target.Resistance),
            SkillTargetProperty.ACCURACY => ByValue(target.Accuracy),
            SkillTargetProperty.QUEUE => ByCount(target.QueuePlace),
            SkillTargetProperty.BUFF => ByCount(target.TimedEffects.Count(effect => effect.Beneficial)),
            SkillTargetProperty.DEBUFF => ByCount(target.TimedEffects.Count(effect => !effect.Beneficial)),
            SkillTargetProperty.SHIELD => ByShield(target, highest),
            SkillTargetProperty.POSITION => highest ? (uint)target.Position + 1 : int.MaxValue - 1 - (uint)target.Position,
            _ => throw new ArgumentOutOfRangeException(nameof(property), property, null),
        };

        uint ByValue(float value) => highest ? Percent(value) + 1 : int.MaxValue - Percent(value);
        uint ByCount(int count) => highest ? (uint)count : int.MaxValue - (uint)count;
    }

    /// <summary>By how often the target has one effect, up to ten times.</summary>
    public static uint CalculateScore(CreatureBattleState target, string timedEffectId, RuleDirection direction)
    {
        var share = Math.Clamp(target.TimedEffects.Count(effect => effect.Config.TimedEffectId == timedEffectId) / 10f, 0, 1);
        return Round((direction == RuleDirection.HIGHEST ? share : 1 - share) * Half);
    }

    /// <summary>The share of the shield decides, the share of health only between equals.</summary>
    static uint ByShield(CreatureBattleState target, bool highest)
    {
        const float ShieldWeight = 2000000000;
        const float HealthWeight = 147483648;
        var shield = target.MaxShield < 1 ? 0 : Math.Clamp((float)target.Shield / target.MaxHealth, 0, 1);
        return highest
            ? Round(shield * ShieldWeight) + (uint)(target.GetRemainingHealth() * HealthWeight) + 1
            : Round((1 - shield) * ShieldWeight) + (uint)(target.GetMissingHealth() * HealthWeight) + 1;
    }

    static uint Round(float value) => (uint)Rounding.ToIntSaturating(value);

    static uint Percent(float value) => Round(value * 100);

    /// <summary>The ranking of a single skill.</summary>
    public static List<TargetScore> CalculateTargetsScores(
        ISkill skill, TargetScoreEvaluator evaluator, IReadOnlyList<CreatureBattleState> targets, bool scoreFullHealth)
    {
        if (skill.Config.TargetRule is not { } rule)
            return Sort(Score(targets, Opinion));
        var ranking = ScoreByRule(rule, targets, scoreFullHealth);
        if (!IsTied(ranking))
            return ranking;
        var top = ranking[0].Score;
        for (var i = 0; i < ranking.Count; i++)
        {
            if (ranking[i].Score >= top)
                ranking[i] = ranking[i] with { Score = ranking[i].Score + Opinion(ranking[i].Target) };
        }
        return Sort(ranking);

        ulong Opinion(CreatureBattleState target) => skill.ValidTarget(target) ? evaluator(target) : 0;
    }

    /// <summary>The ranking of a skill that consists of others: the sum of their opinions.</summary>
    public static List<TargetScore> CalculateTargetsScores(
        ISkill skill, IReadOnlyList<ISkill> skills, IReadOnlyList<CreatureBattleState> targets, bool scoreFullHealth)
    {
        if (skills.Count == 0 || targets.Count == 0)
            return [];
        var byRule = new List<TargetScore>();
        if (skill.Config.TargetRule is { } rule)
        {
            byRule = ScoreByRule(rule, targets, scoreFullHealth);
            if (!IsTied(byRule))
                return byRule;
        }
        var totals = byRule.TakeWhile(entry => entry.Score >= byRule[0].Score).Select(entry => entry with { Score = 0 }).ToList();
        foreach (var part in Voters(skills))
        {
            var candidates = targets.Where(target => IsInScope(part, target, skill.OwnerTeam)).ToArray();
            foreach (var entry in part.CalculateTargetsScores(candidates))
                Add(totals, entry, enter: byRule.Count == 0);
        }
        foreach (var entry in byRule)
            Add(totals, entry, enter: true);
        return Sort(totals);
    }

    /// <summary>When one part attacks, only attacks have a say; when one resurrects, the other parts that need an ally have none.</summary>
    static IEnumerable<ISkill> Voters(IReadOnlyList<ISkill> skills)
    {
        var attacks = skills.Any(part => part.Config.Type == SkillType.ATTACK);
        var resurrects = skills.Any(part => part.Config.Type == SkillType.RESURRECT);
        return skills.Where(part =>
            !(attacks && part.Config.Type != SkillType.ATTACK) &&
            !(resurrects && part.Config.Type != SkillType.RESURRECT && part.RequireAttackerTarget));
    }

    static bool IsInScope(ISkill skill, CreatureBattleState target, BattleTeam ownerTeam)
    {
        if (TargetScopeHelper.TargetAllies(skill.Config.Scope))
            return target.Team == ownerTeam;
        return !TargetScopeHelper.TargetOpponents(skill.Config.Scope) || target.Team != ownerTeam;
    }

    static void Add(List<TargetScore> totals, TargetScore entry, bool enter)
    {
        var index = totals.FindIndex(total => total.Target == entry.Target);
        if (index >= 0)
            totals[index] = entry with { Score = totals[index].Score + entry.Score };
        else if (enter)
            totals.Add(entry);
    }

    /// <summary>The best target or, the lower the chance, one of the others.</summary>
    public static CreatureBattleState? FindBestTarget(
        ISkill skill, IReadOnlyList<CreatureBattleState> targets, float optimalTargetChance, IBattleRandom random)
    {
        var ranking = skill.CalculateTargetsScores(targets);
        if (ranking.Count == 0)
            return null;
        var best = ranking.Count == 1 || optimalTargetChance >= random.NextFloat();
        return ranking[best ? 0 : 1 + random.Next(ranking.Count - 1)].Target;
    }

    static List<TargetScore> ScoreByRule(TargetRule rule, IReadOnlyList<CreatureBattleState> targets, bool scoreFullHealth) =>
        Sort(Score(targets, target => CalculateScore(target, rule.SkillTargetProperty, rule.Direction, scoreFullHealth)));

    static List<TargetScore> Score(IReadOnlyList<CreatureBattleState> targets, TargetScoreEvaluator evaluator)
    {
        var scores = new List<TargetScore>(targets.Count);
        foreach (var target in targets)
        {
            if (evaluator(target) is > 0 and var score)
                scores.Add(new TargetScore(target, score));
        }
        return scores;
    }

    static bool IsTied(List<TargetScore> ranking) => ranking.Count > 1 && ranking[1].Score >= ranking[0].Score;

    /// <summary>Best first. How equal scores end up decides who is hit, so the way of sorting is part of the rules.</summary>
    static List<TargetScore> Sort(List<TargetScore> scores)
    {
        scores.Sort((left, right) => right.Score.CompareTo(left.Score));
        return scores;
    }
}
