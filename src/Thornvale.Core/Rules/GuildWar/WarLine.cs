namespace Thornvale.Core.Rules.GuildWar;

/// <summary>How squads stand in the war's battles: four around the middle, which stays free.</summary>
public static class WarLine
{
    const int Places = 5, MiddlePlace = 2;

    public static int PlaceOf(int slot) => slot < MiddlePlace ? slot : Math.Min(slot + 1, Places - 1);

    public static T[] Create<T>(IReadOnlyList<T> slots, T nobody)
    {
        var places = Enumerable.Repeat(nobody, Places).ToArray();
        for (var slot = 0; slot < slots.Count; slot++) places[PlaceOf(slot)] = slots[slot];
        return places;
    }

    public static BattlefieldTeamData Create(IReadOnlyList<Creature?> heroes, int leader, SimpleDragon? dragon, int power) =>
        new() { Dragon = dragon, Power = power, Waves = [new() { Heroes = Create(heroes, null), LeaderSlot = PlaceOf(leader) }] };
}
