namespace Thornvale.Combat.Engine;

/// <summary>What one creature did in one wave, or in a whole battle, as the screen of statistics shows it. All numbers are health points.</summary>
public sealed class BattleStatsFightData
{
    public BattleStatsFightData() { }

    public BattleStatsFightData(int heroId, TileColor heroColor, CreatureFightStats stats)
    {
        (HeroId, HeroColor, Alive) = (heroId, heroColor, !stats.Dead);
        (DealtDamage, DealtDamageByBlock, DealtDamageBySkill, DealtDamageByStatus) =
            (stats.DealtDamage, stats.DealtDamageByBlock, stats.DealtDamageBySkill, stats.DealtDamageByStatus);
        (ReceiveDamage, ReceiveDamageByBlock, ReceiveDamageBySkill, ReceiveDamageByStatus) =
            (stats.ReceiveDamage, stats.ReceiveDamageByBlock, stats.ReceiveDamageBySkill, stats.ReceiveDamageByStatus);
        (Healed, HealedByBlock, HealedBySkill, HealedByStatus) = (stats.HealApplied, stats.HealAppliedByBlock, stats.HealAppliedBySkill, stats.HealAppliedByStatus);
    }

    public int HeroId { get; set; }
    public TileColor HeroColor { get; set; }
    public float DealtDamage { get; set; }
    public float ReceiveDamage { get; set; }
    public float Healed { get; set; }
    public float DealtDamageByBlock { get; set; }
    public float DealtDamageBySkill { get; set; }
    public float DealtDamageByStatus { get; set; }
    public float ReceiveDamageByBlock { get; set; }
    public float ReceiveDamageBySkill { get; set; }
    public float ReceiveDamageByStatus { get; set; }
    public float HealedByBlock { get; set; }
    public float HealedBySkill { get; set; }
    public float HealedByStatus { get; set; }

    /// <summary>At the end of the wave.</summary>
    public bool Alive { get; set; }

    /// <summary>All of them together. Who they are, and whether they live, the last one says.</summary>
    public static BattleStatsFightData Sum(IEnumerable<BattleStatsFightData> parts)
    {
        var sum = new BattleStatsFightData();
        foreach (var part in parts)
        {
            (sum.HeroId, sum.HeroColor, sum.Alive) = (part.HeroId, part.HeroColor, part.Alive);
            sum.DealtDamage += part.DealtDamage;
            sum.DealtDamageByBlock += part.DealtDamageByBlock;
            sum.DealtDamageBySkill += part.DealtDamageBySkill;
            sum.DealtDamageByStatus += part.DealtDamageByStatus;
            sum.ReceiveDamage += part.ReceiveDamage;
            sum.ReceiveDamageByBlock += part.ReceiveDamageByBlock;
            sum.ReceiveDamageBySkill += part.ReceiveDamageBySkill;
            sum.ReceiveDamageByStatus += part.ReceiveDamageByStatus;
            sum.Healed += part.Healed;
            sum.HealedByBlock += part.HealedByBlock;
            sum.HealedBySkill += part.HealedBySkill;
            sum.HealedByStatus += part.HealedByStatus;
        }
        return sum;
    }
}
