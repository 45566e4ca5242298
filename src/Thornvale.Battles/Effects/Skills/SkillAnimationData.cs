using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Effects.Skills;

/// <summary>Plans how the use of a skill looks: it finds the look for each target and sets the times.</summary>
public sealed class SkillAnimationData(SkillEffectSets sets, SkillInvokerPositionHelper positionHelper, ILog log)
{
    const string Fallback = "default_skill_animation";

    /// <summary>The look that belongs to the skill or to its invoker, else that of the kind of skill, else the one for all.</summary>
    public SkillEffectPrefabsSet GetSkillAnimation(string invokerAppearanceId, SkillTarget target)
    {
        var name = target.SkillEffect.Length > 0 ? target.SkillEffect : invokerAppearanceId + "_skill_animation";
        if (sets.FindSkill(name) is { } own) return own;
        if (sets.FindSkill(target.EffectCategory) is { } ofKind) return ofKind;
        log.Debug($"[SkillsOverlayPresenter] Missing SkillEffectPrefabsSet for: {name} with EffectCategory: {target.EffectCategory ?? "null"}. " +
            $"Will fallback to {Fallback}");
        return sets.FindSkill(Fallback) ?? throw new KeyNotFoundException($"There is no {Fallback}.");
    }

    /// <param name="invokerCreature">Nothing for a dragon or a booster.</param>
    /// <param name="onHit">Called for each hit with its target and number.</param>
    public SkillEffectData GetSkillEffectData(
        RectTransform heroContainer,
        RectTransform enemyContainer,
        CreatureBattleState? invokerCreature,
        string invokerAppearanceId,
        BattleTeam sourceTeam,
        IReadOnlyList<SkillTarget> targets,
        Action<SkillTarget, int> onHit,
        ChainSettings defaultChainSettings)
    {
        var plan = new SkillEffectData();
        var pairs = targets.Select(target => (Set: GetSkillAnimation(invokerAppearanceId, target), Target: target)).ToArray();
        foreach (var target in targets) plan.OnTargetHitDelays[target.CreatureBattleState.Id] = 0;
        if (targets.Any(target => target.Chain) && Array.Find(pairs, pair => pair.Set is { ChainAnimation: true, ChainEffect: not null }).Set is { } chain)
            PlanChain(plan, chain, targets, defaultChainSettings);
        PlanTeamEffect(plan, pairs, BattleTeam.ENEMIES, sourceTeam, enemyContainer.ToWorld(enemyContainer.Local.Center));
        PlanTeamEffect(plan, pairs, BattleTeam.HEROES, sourceTeam, heroContainer.ToWorld(heroContainer.Local.Center));
        foreach (var (set, target) in pairs)
        {
            var id = target.CreatureBattleState.Id;
            if (ChooseEffect(set, target, invokerCreature, sourceTeam) is { } effect)
                plan.OnTargetSkillEffects.Add(new(set, target, effect, IsTop(target) ? set.TopEffectSound : set.BottomEffectSound));
            plan.OnHitsData.Add(new(id, set.DelayHitTime,
                [.. target.Hits.Select(hit => new HitEventData(set.GetMultihitDelayTime(hit), () => onHit(target, hit)))]));
            plan.SkillShakeAnimations.Add(PlanShake(set, target));
            if (set.HeadEffectSound is { } sound) plan.HeadSoundEffects.Add(sound);
        }
        return plan;
    }

    /// <summary>The effect travels from one creature to the next in the order in which they are hit.</summary>
    void PlanChain(SkillEffectData plan, SkillEffectPrefabsSet chain, IReadOnlyList<SkillTarget> targets, ChainSettings defaultChainSettings)
    {
        var links = targets.Where(target => target.Chain).OrderBy(target => target.Hits.Count == 0 ? int.MaxValue : target.Hits[0])
            .Select(target => target.CreatureBattleState).ToArray();
        var steps = new List<ChainAnimationStep>();
        var sum = 0f;
        for (var i = 0; i + 1 < links.Length; i++)
        {
            var duration = chain.ChainDuration * Math.Abs(links[i + 1].Position - links[i].Position);
            steps.Add(new(positionHelper.GetCurvePath(links[i], links[i + 1], i, chain.Path ?? defaultChainSettings), sum + chain.DelayStartTime, duration));
            sum += duration;
            plan.OnTargetHitDelays[links[i + 1].Id] = sum;
        }
        plan.ChainAnimationData = new(chain, steps);
    }

    /// <summary>One effect covers a whole side, however many of it are hit.</summary>
    static void PlanTeamEffect(SkillEffectData plan, (SkillEffectPrefabsSet Set, SkillTarget Target)[] pairs, BattleTeam side, BattleTeam sourceTeam,
        System.Numerics.Vector2 position)
    {
        foreach (var (set, target) in pairs)
        {
            if (target.CreatureBattleState.Team != side) continue;
            var (ally, top) = (side == sourceTeam, side == BattleTeam.ENEMIES);
            var effect = top ? ally ? set.AllTopAllyEffect : set.AllTopEnemyffect : ally ? set.AllBottomAllyffect : set.AllBottomEnemyEffect;
            if (effect == null) continue;
            plan.TeamSkillEffects.Add(new(set, target.CreatureBattleState.Id, effect, top ? set.TopEffectSound : set.BottomEffectSound, position));
            return;
        }
    }

    static ParticleEffect? ChooseEffect(SkillEffectPrefabsSet set, SkillTarget target, CreatureBattleState? invoker, BattleTeam sourceTeam)
    {
        var (main, plain) = (IsTop(target), target.CreatureBattleState == invoker, target.CreatureBattleState.Team == sourceTeam) switch
        {
            (true, true, _) => (set.MainTopSelfTargetEffect, set.TopSelfTargetEffect),
            (true, _, true) => (set.MainTopAllyTargetEffect, set.TopAllyTargetEffect),
            (true, _, _) => (set.MainTopEnemyTargetEffect, set.TopEnemyTargetEffect),
            (_, true, _) => (set.MainBottomSelfTargetEffect, set.BottomSelfTargetEffect),
            (_, _, true) => (set.MainBottomAllyTargetEffect, set.BottomAllyTargetEffect),
            _ => (set.MainBottomEnemyTargetEffect, set.BottomEnemyTargetEffect),
        };
        return target.MainTarget ? main ?? plain : plain;
    }

    static SkillShakeAnimationData PlanShake(SkillEffectPrefabsSet set, SkillTarget target)
    {
        var type = !set.Shake ? ShakeType.NONE
            : set.IndependentShakeMultiHit && set.Multihits.Count > 0 ? ShakeType.INDEPENDENT_MULTI_HIT
            : set.ChainAnimation && set.ShakeEveryHit || set.Multihits.Count > 0 ? ShakeType.EVERY_HIT
            : ShakeType.ONCE;
        var orders = type == ShakeType.INDEPENDENT_MULTI_HIT ? Enumerable.Range(0, set.Multihits.Count) : target.Hits;
        return new(target.CreatureBattleState.Id, type, set.DelayHitTime,
            [.. orders.Select(order => new ShakeData(set.GetMultihitDelayTime(order), set.GetShakeStrength(order)))]);
    }

    static bool IsTop(SkillTarget target) => target.CreatureBattleState.Team == BattleTeam.ENEMIES;
}
