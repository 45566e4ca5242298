using Thornvale.Battles.Effects.Skills;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Board.Attacks;

/// <summary>Plays the use of a skill: its user enters, then come the effects on the targets, and each hit is reported when it lands.</summary>
public sealed class SkillsOverlayPresenter : Component
{
    const float BetweenReactiveHits = .1f;
    [SceneField] RectTransform _heroContainer = null!, _enemyContainer = null!;
    [SceneField] SkillEnterAnimation _enter = null!;
    [SceneField] DragonFlight _dragonFlight = null!;
    [SceneField] ChainSettings _defaultChainSettings = null!;
    [Inject] SkillInvokerPositionHelper _positionHelper = null!;
    [Inject] SkillAnimationData _skillAnimationData = null!;
    [Inject] CommonEffectPrefabsSetManager _commonEffectPrefabsSetManager = null!;
    [Inject] ShakeEffect _shakeEffect = null!;
    [Inject] SoundsManager _soundsManager = null!;

    /// <summary>Boosters have nobody who could enter.</summary>
    public bool CanPlayEnterSkillAnimation(SkillInvoker source) => source is not Booster && source.GetAppearanceId().Length > 0;

    public void PerformEnterSkill(Sequence sequence, SkillInvoker source) => sequence.Append(_enter.Play(source));

    public void PerformSkill(Sequence sequence, SkillInvoker source, IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit)
    {
        var plan = _skillAnimationData.GetSkillEffectData(
            _heroContainer, _enemyContainer, source as CreatureBattleState, source.GetAppearanceId(), source.Team, targets,
            HitWithEffect, _defaultChainSettings);
        var start = sequence.Duration;
        if (source is TeamCommander dragon) PlanFlight(sequence, start, dragon, plan, targets);
        if (plan.ChainAnimationData is { } chain) PlanChain(sequence, start, chain);
        foreach (var effect in plan.TeamSkillEffects)
            sequence.Insert(start + effect.Fx.DelayStartTime + DelayOf(effect.TargetId), () => Play(effect.Fx, effect.FxEffect, effect.Position, effect.Sfx));
        foreach (var effect in plan.OnTargetSkillEffects)
        {
            var creature = effect.Target.CreatureBattleState;
            sequence.Insert(start + effect.Fx.DelayStartTime + DelayOf(creature.Id),
                () => Play(effect.Fx, effect.FxEffect, _positionHelper.GetAttackPosition(creature), effect.Sfx));
        }
        sequence.Insert(start, () =>
        {
            foreach (var sound in plan.HeadSoundEffects) _soundsManager.PlayGameplaySound(sound);
        });
        foreach (var hits in plan.OnHitsData)
        {
            foreach (var hit in hits.HitEventsData) sequence.Insert(start + hits.DelayHitTime + DelayOf(hits.TargetId) + hit.MultihitDelayTime, hit.OnHit);
        }
        PlanShakes(sequence, start, plan, DelayOf);

        float DelayOf(int creatureId) => plan.OnTargetHitDelays.GetValueOrDefault(creatureId);

        void HitWithEffect(SkillTarget target, int order)
        {
            onHit(target, order);
            if (!target.Failed) PerformOnHitEffect(target.CommonEffectCategory, target.CreatureBattleState);
        }
    }

    void Play(SkillEffectPrefabsSet set, ParticleEffect effect, System.Numerics.Vector2 position, GameplaySound? sound) =>
        _commonEffectPrefabsSetManager.Spawn(effect, position, sound, set.Duration, Object);

    /// <summary>Whoever the dragon reaches later is hit later.</summary>
    void PlanFlight(Sequence sequence, float start, TeamCommander dragon, SkillEffectData plan, IReadOnlyList<SkillTarget> targets)
    {
        plan.TeamSkillEffects.Clear(); // its breath takes their place
        var overEnemies = targets.Any(target => target.CreatureBattleState.Team == BattleTeam.ENEMIES);
        sequence.Insert(start, _dragonFlight.Fly(dragon, overEnemies ? _enemyContainer : _heroContainer));
        foreach (var target in targets.Select(target => target.CreatureBattleState))
            plan.OnTargetHitDelays[target.Id] = _dragonFlight.TimeTo(_positionHelper.GetAttackPosition(target), dragon.PlayerDragon);
    }

    /// <summary>The start and the end of a chain are both delayed.</summary>
    void PlanChain(Sequence sequence, float start, ChainAnimationData chain)
    {
        foreach (var step in chain.ChainAnimationSteps)
        {
            sequence.Insert(start + step.StartTime, () =>
            {
                var life = step.Duration + chain.Fx.ChainDelayEffectKill;
                _commonEffectPrefabsSetManager.SpawnMoving(chain.Fx.ChainEffect!, step.Path, step.Duration, life, Object);
            });
        }
    }

    void PlanShakes(Sequence sequence, float start, SkillEffectData plan, Func<int, float> delayOf)
    {
        var shaken = false;
        foreach (var animation in plan.SkillShakeAnimations)
        {
            if (animation.ShakeType == ShakeType.NONE || animation.ShakeType == ShakeType.ONCE && shaken) continue;
            shaken = true;
            var count = animation.ShakeType == ShakeType.ONCE ? 1 : animation.ShakesData.Count;
            foreach (var shake in animation.ShakesData.Take(count).Where(shake => shake.ShakeStrength > 0))
                sequence.Insert(start + animation.DelayHitTime + delayOf(animation.TargetId) + shake.MultihitDelayTime,
                    () => _shakeEffect.Shake(shake.ShakeStrength));
        }
    }

    /// <summary>The hits of a reactive skill, without an entrance.</summary>
    public Sequence PerformOnHitEffect(IReadOnlyList<SkillTarget> targets, Action<SkillTarget, int> onHit)
    {
        var sequence = new Sequence();
        foreach (var target in targets)
        {
            foreach (var order in target.Hits) sequence.Insert(order * BetweenReactiveHits, () => onHit(target, order));
            if (target.Success && PerformOnHitEffect(target.CommonEffectCategory, target.CreatureBattleState) is { } effect) sequence.Join(effect);
        }
        return sequence;
    }

    public Sequence? PerformOnHitEffect(string effectCategory, CreatureBattleState target) =>
        _commonEffectPrefabsSetManager.PlayEffect(effectCategory, target, Object);
}
