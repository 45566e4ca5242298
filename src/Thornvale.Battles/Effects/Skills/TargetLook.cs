namespace Thornvale.Battles.Effects.Skills;

/// <summary>One effect on everybody whom a skill meets, on whichever side: as the whole look of a skill, or for a part of it beside an attack.</summary>
public sealed class TargetLook
{
    public string Name { get; set; } = "";
    public ParticleEffect? Effect { get; set; }
    public GameplaySound? Sound { get; set; }
    public float DelayHitTime { get; set; } = .3f;
    public float Duration { get; set; } = 1.2f;
    /// <summary>How strongly the screen shakes with each hit.</summary>
    public float Shake { get; set; }
    /// <summary>Seconds between several hits on one target.</summary>
    public float Pace { get; set; } = .2f;

    public SkillEffectPrefabsSet Skill => field ??= new()
    {
        Name = Name,
        TopEnemyTargetEffect = Effect, TopAllyTargetEffect = Effect, TopSelfTargetEffect = Effect,
        BottomEnemyTargetEffect = Effect, BottomAllyTargetEffect = Effect, BottomSelfTargetEffect = Effect,
        HeadEffectSound = Sound, DelayHitTime = DelayHitTime, Duration = Duration,
        Shake = Shake > 0, ShakeStrength = Shake, Multihits = Shake > 0 ? [new() { DelayHitTime = Pace, ShakeStrength = Shake }] : [],
    };

    public CommonEffectPrefabsSet Common => field ??= new()
    {
        Name = Name, TopTargetEffect = Effect, BottomTargetEffect = Effect, TopEffectSound = Sound, BottomEffectSound = Sound, Duration = Duration,
    };
}
