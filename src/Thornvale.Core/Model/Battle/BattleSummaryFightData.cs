namespace Thornvale.Core.Model.Battle;

/// <summary>What one hero did in a battle, as the summary shows it.</summary>
public class BattleSummaryFightData
{
    public int HeroId { get; set; }
    public int DealtDamage { get; set; }
    public int ReceiveDamage { get; set; }
    public int Healed { get; set; }
    public bool Alive { get; set; }
}
