namespace Thornvale.Core.Model.State;

/// <summary>A hero in a guild war's team.</summary>
public class GuildWarHero : SimpleHero
{
    public CreatureData? CreatureData { get; set; }
    public GuildWarHeroEquipment? Equipment { get; set; }

    public override Creature ToCreature(CreaturesConfig creatures)
    {
        var creature = base.ToCreature(creatures);
        CreatureData?.ApplyTo(creature);
        return creature;
    }

    public static GuildWarHero FromCreature(Creature creature) => new()
    {
        Id = creature.Id,
        CreatureConfigId = creature.CreatureConfigId,
        Level = creature.Level,
        Ascension = creature.Ascension,
        Awakening = creature.Awakening,
        Relic = creature.Relic,
        BloodStars = creature.BloodStars,
        LeveledActiveSkillId = creature.SkillConfigId,
        LeveledPassiveSkills = creature.PassiveAbilities,
    };
}

/// <summary>The gear of a hero in a guild war; nothing where a slot is empty.</summary>
public class GuildWarHeroEquipment
{
    public SimpleGear? Weapon { get; set; }
    public SimpleGear? Head { get; set; }
    public SimpleGear? Gloves { get; set; }
    public SimpleGear? OffHand { get; set; }
    public SimpleGear? Armor { get; set; }
    public SimpleGear? Shoes { get; set; }
}
