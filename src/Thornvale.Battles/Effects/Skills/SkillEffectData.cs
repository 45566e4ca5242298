using System.Numerics;
using Thornvale.Combat.Rules;

namespace Thornvale.Battles.Effects.Skills;

/// <summary>
/// What one use of a skill shows, and when. Times are seconds from its start;
/// those of a target come after the delay of its place in the chain.
/// </summary>
public sealed class SkillEffectData
{
    /// <summary>By the ids of the creatures.</summary>
    public Dictionary<int, float> OnTargetHitDelays { get; } = [];
    public List<TeamSkillEffectData> TeamSkillEffects { get; } = [];
    public List<OnTargetSkillEffectData> OnTargetSkillEffects { get; } = [];
    public List<OnHitData> OnHitsData { get; } = [];
    public List<SkillShakeAnimationData> SkillShakeAnimations { get; } = [];
    public HashSet<GameplaySound> HeadSoundEffects { get; } = [];
    public ChainAnimationData? ChainAnimationData { get; set; }
}

public sealed record TeamSkillEffectData(SkillEffectPrefabsSet Fx, int TargetId, ParticleEffect FxEffect, GameplaySound? Sfx, Vector2 Position);

public sealed record OnTargetSkillEffectData(SkillEffectPrefabsSet Fx, SkillTarget Target, ParticleEffect FxEffect, GameplaySound? Sfx);

public sealed record OnHitData(int TargetId, float DelayHitTime, IReadOnlyList<HitEventData> HitEventsData);

public readonly record struct HitEventData(float MultihitDelayTime, Action OnHit);

public sealed record SkillShakeAnimationData(int TargetId, ShakeType ShakeType, float DelayHitTime, IReadOnlyList<ShakeData> ShakesData);

public readonly record struct ShakeData(float MultihitDelayTime, float ShakeStrength);

public enum ShakeType { NONE, ONCE, EVERY_HIT, INDEPENDENT_MULTI_HIT }

public sealed record ChainAnimationData(SkillEffectPrefabsSet Fx, IReadOnlyList<ChainAnimationStep> ChainAnimationSteps);

public sealed record ChainAnimationStep(MotionPath Path, float StartTime, float Duration);
