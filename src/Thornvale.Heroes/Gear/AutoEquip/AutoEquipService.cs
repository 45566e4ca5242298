namespace Thornvale.Heroes;

/// <summary>Chooses the best gear for a hero, of what he wears and what nobody wears.</summary>
public sealed class AutoEquipService(Gamestate gamestate, GameConfig config, MainLoop loop)
{
    /// <summary>The order in which all go through a hero's places.</summary>
    public static readonly GearSlotType[] GearSlotTypes =
        [GearSlotType.WEAPON, GearSlotType.HEAD, GearSlotType.OFF_HAND, GearSlotType.GLOVES, GearSlotType.ARMOR, GearSlotType.SHOES];

    /// <summary>Searches on another thread, in copies: meanwhile replies of the server may change everything.</summary>
    public async Task<Equipment> ComputeBestEquipmentForAsync(Creature hero, CancellationToken cancel = default)
    {
        var pieces = gamestate.GearCollection.AllItemsEnumerable.Where(gear => gear.UsedBy == Gear.FREE || gear.UsedBy == hero.Id).Select(Copy).ToArray();
        var search = new GearSearch(hero.Clone(), pieces, config, cancel);
        Equipment best = default;
        await loop.Background(() => best = search.Run());
        return best;
    }

    static Gear Copy(Gear gear) => new()
    {
        Id = gear.Id, SlotType = gear.SlotType, Set = gear.Set, MainStat = Copy(gear.MainStat), AdditionalStats = Array.ConvertAll(gear.AdditionalStats, Copy),
    };

    static StatisticsModification Copy(StatisticsModification stat) =>
        new() { ModificationType = stat.ModificationType, Statistics = stat.Statistics, Value = stat.Value };
}
