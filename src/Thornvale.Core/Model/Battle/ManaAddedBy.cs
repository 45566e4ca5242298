namespace Thornvale.Core.Model.Battle;

/// <summary>How much mana a hero got from one source during a battle.</summary>
public class ManaAddedBy
{
    public ManaChangeType SourceType { get; set; }
    public int SourceId { get; set; }
    public int Amount { get; set; }
}
