namespace Thornvale.Core.Model.State;

/// <summary>An opponent's hero.</summary>
public class PvpSimpleHero : SimpleHero
{
    public CreatureData? CreatureData { get; set; }
    public Stats EquipmentStats { get; set; }

    public override Creature ToCreature(CreaturesConfig creatures)
    {
        var creature = base.ToCreature(creatures);
        if (CreatureData is not { } data) return creature;
        data.ApplyTo(creature);
        creature.EquipmentStats = EquipmentStats;
        return creature;
    }
}
