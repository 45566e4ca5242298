namespace Thornvale.Battles.Board.Attacks;

/// <summary>How the attack of a skill without a look of its own appears, by the kind of its effect and the attacker's colour.</summary>
public sealed class FxItem
{
    public string Category { get; set; } = "";
    public TileColor Color { get; set; } = TileColor.ANY;
    public ParticleEffect? Projectile { get; set; }
    public ParticleEffect? InvokerEffect { get; set; }
    public ParticleEffect? TargetEffect { get; set; }
    public float ProjectileDelayStartTime { get; set; }
    public float ProjectileTravelTime { get; set; }
    public float ProjectileDestroyTime { get; set; }
    public float InvokerEffectTime { get; set; } = 1;
    public float TargetEffectTime { get; set; } = 1;
    public float InBetweenHitTime { get; set; } = .1f;
    public GameplaySound Sound { get; set; } = GameplaySound.AttackSkill;
}
