using System.Numerics;

namespace Thornvale.Battles.Effects.Skills;

/// <summary>
/// How a skill looks and when its hits land. The enemies stand at the top and the heroes at the bottom, whoever uses the skill. Times are seconds.
/// </summary>
public sealed class SkillEffectPrefabsSet
{
    public string Name { get; set; } = "";

    public ParticleEffect? TopEnemyTargetEffect { get; set; }
    public ParticleEffect? TopAllyTargetEffect { get; set; }
    public ParticleEffect? TopSelfTargetEffect { get; set; }
    public ParticleEffect? BottomEnemyTargetEffect { get; set; }
    public ParticleEffect? BottomAllyTargetEffect { get; set; }
    public ParticleEffect? BottomSelfTargetEffect { get; set; }

    /// <summary>For the creature that the skill aims at, where it differs.</summary>
    public ParticleEffect? MainTopEnemyTargetEffect { get; set; }
    public ParticleEffect? MainTopAllyTargetEffect { get; set; }
    public ParticleEffect? MainTopSelfTargetEffect { get; set; }
    public ParticleEffect? MainBottomEnemyTargetEffect { get; set; }
    public ParticleEffect? MainBottomAllyTargetEffect { get; set; }
    public ParticleEffect? MainBottomSelfTargetEffect { get; set; }

    /// <summary>Once over a whole side.</summary>
    public ParticleEffect? AllTopEnemyffect { get; set; }
    public ParticleEffect? AllTopAllyEffect { get; set; }
    public ParticleEffect? AllBottomEnemyEffect { get; set; }
    public ParticleEffect? AllBottomAllyffect { get; set; }

    public GameplaySound? HeadEffectSound { get; set; }
    public GameplaySound? TopEffectSound { get; set; }
    public GameplaySound? BottomEffectSound { get; set; }

    public float DelayStartTime { get; set; }
    public float DelayHitTime { get; set; }
    public float Duration { get; set; } = 1;

    public bool Shake { get; set; }
    public float ShakeStrength { get; set; } = 1;
    /// <summary>Shakes for each entry of the hits below, however often a target is hit.</summary>
    public bool IndependentShakeMultiHit { get; set; }
    [SceneField] List<Multihit> _multihits = [];

    public bool ChainAnimation { get; set; }
    public ParticleEffect? ChainEffect { get; set; }
    /// <summary>For each slot between two creatures.</summary>
    public float ChainDuration { get; set; }
    public float ChainDelayEffectKill { get; set; }
    public bool ShakeEveryHit { get; set; }
    /// <summary>Bends the chain in its own way.</summary>
    [SceneField(Optional = true)] ChainSettings? _path = null;

    public IReadOnlyList<Multihit> Multihits { get => _multihits; init => _multihits = [.. value]; }
    public ChainSettings? Path { get => _path; init => _path = value; }

    /// <param name="order">The number of the hit, from 0.</param>
    public float GetMultihitDelayTime(int order) =>
        _multihits.Count == 0 || order < 0 ? 0 : order < _multihits.Count ? _multihits[order].DelayHitTime : _multihits[^1].DelayHitTime * (order + 1);

    public float GetShakeStrength(int order) =>
        _multihits.Count == 0 || order < 0 ? ShakeStrength : _multihits[Math.Min(order, _multihits.Count - 1)].ShakeStrength;
}

public sealed class Multihit
{
    public float DelayHitTime { get; set; }
    public float ShakeStrength { get; set; }
}

/// <summary>How far the handles of a chain's curve stand from its ends.</summary>
public sealed class ChainSettings
{
    public Vector2 P1 { get; set; }
    public Vector2 P2 { get; set; }
}

/// <summary>The effect that all skills of a kind show on whoever they hit.</summary>
public sealed class CommonEffectPrefabsSet
{
    public string Name { get; set; } = "";
    public ParticleEffect? TopTargetEffect { get; set; }
    public ParticleEffect? BottomTargetEffect { get; set; }
    public GameplaySound? TopEffectSound { get; set; }
    public GameplaySound? BottomEffectSound { get; set; }
    public float Duration { get; set; } = 1;
}
