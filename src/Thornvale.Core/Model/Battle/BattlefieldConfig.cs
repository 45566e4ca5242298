namespace Thornvale.Core.Model.Battle;

/// <summary>The numbers that tune every battle. The game configuration holds one; battles only read it.</summary>
public class BattlefieldConfig
{
    public int MovesCount { get; set; }
    public int MinCellCountToMatch { get; set; }
    public float HeroesOptimalMoveChance { get; set; }
    public float VeryWeakTileColorFactor { get; set; }
    public float WeakTileColorFactor { get; set; }
    public float StrongTileColorFactor { get; set; }
    public float VeryStrongTileColorFactor { get; set; }
    public float TileAttackFactor { get; set; }
    public float TileAttackHeroFactor { get; set; }
    public float TileAttackBaseHeroFactor { get; set; }
    public float AttackAscensionFactor { get; set; }
    public float AttackAscensionBlocksScaleFactor { get; set; }
    public float TileBaseDamage { get; set; }
    public float TileBaseDamagePower { get; set; }
    public float PassiveManaGainFactor { get; set; }
    public float PassiveManaDiminishingFactor { get; set; }
    public float DamagePerComboLevel { get; set; }
    public float ColorAffinityCriticalChanceModification { get; set; }
    public float ColorAffinityCriticalDamageModification { get; set; }
    public int ColorAffinityResistanceModification { get; set; }
    public float ClampTileManaModMinimumPercentValue { get; set; }
    public int MinimalResistanceRate { get; set; }
    public float SkillColorStrongFactor { get; set; }
    public float SkillColorWeakFactor { get; set; }
    public float IgnoreDefCap { get; set; }
    public int ScoreAttackerColor { get; set; }
    public int ScoreStrongerColor { get; set; }
    public int ScoreNeutralColor { get; set; }
    public int ScoreWeakerColor { get; set; }
    public int ScorePerExtraTile { get; set; }
    public float TargetStrongerAffinityScoreModifier { get; set; }
    public float TargetWeakerAffinityScoreModifier { get; set; }
}
