using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Onboarding;

/// <summary>A hero puts on two pieces of gear, best of one set.</summary>
public sealed class GearEquipLesson(Gamestate gamestate) : Lesson("gear_equip", DefaultAction.HEROES, ApplicationFeatures.HEROES)
{
    const int Pieces = 2;
    static readonly GearSlotType[] Slots =
        [GearSlotType.WEAPON, GearSlotType.HEAD, GearSlotType.OFF_HAND, GearSlotType.GLOVES, GearSlotType.ARMOR, GearSlotType.SHOES];

    Creature? Hero => gamestate.HeroCollection.GetItem(HeroId);
    public int HeroId { get; private set; } = -1;
    public bool IsDressed => Hero?.Equipment.Count() >= Pieces;

    /// <summary>With one piece less than he needs, the player could not go on.</summary>
    public override string? Begin()
    {
        base.Begin();
        HeroId = gamestate.HeroToTeach(hero => FreeSlots(hero).Count(slot => Fitting(slot).Any()) >= Pieces - hero.Equipment.Count())?.Id ?? -1;
        return HeroId < 0 ? "No hero available to equip gear!" : null;
    }

    /// <summary>What he is to put on next; of two that suit as well, the better one.</summary>
    public Gear? GearToEquip => Hero is not { } hero ? null : FreeSlots(hero).SelectMany(Fitting)
        .MaxBy(gear => ((gear.Set == "life" ? 10 : 0) + Urgency(gear.SlotType), gear.Stars, gear.Rarity));

    static int Urgency(GearSlotType slot) => slot switch { GearSlotType.WEAPON => 3, GearSlotType.GLOVES => 2, _ => 1 };

    static IEnumerable<GearSlotType> FreeSlots(Creature hero) => Slots.Where(slot => hero.Equipment.GearIdInSlot(slot) < 0);
    IEnumerable<Gear> Fitting(GearSlotType slot) => gamestate.GearCollection.AllNotUsedGears.Where(gear => gear.SlotType == slot);
}
