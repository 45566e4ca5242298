using Thornvale.Battles.Summary;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Battles.Tests.Summary;

public class HeroHintsTests
{
    [Theory]
    [InlineData(1, 4, 6, 15, true, HeroHintType.Lvl_up)]
    [InlineData(1, 10, 6, 15, true, HeroHintType.Ascension)]
    [InlineData(2, 20, 5, 15, true, HeroHintType.More_eq)]
    [InlineData(2, 20, 6, 14, true, HeroHintType.Upgrade_eq)]
    [InlineData(2, 20, 6, 15, true, HeroHintType.New_eq)]
    [InlineData(2, 20, 5, 15, false, null)]
    [InlineData(2, 20, 6, 15, false, null)]
    public void Each_hero_hears_what_he_lacks(int stars, int level, int pieces, int gearLevel, bool hasSpareGear, HeroHintType? expected)
    {
        var (state, config) = (new Gamestate(), new GameConfig());
        config.AscensionMaxLevelConfig.AddRange([new() { Ascension = 1, MaxLevel = 10 }, new() { Ascension = 2, MaxLevel = 20 }]);
        var equipment = new Equipment();
        foreach (var slot in Enum.GetValues<GearSlotType>().Where(slot => slot != GearSlotType.UNDEFINED).Take(pieces))
        {
            state.GearCollection.SetItem((int)slot, new() { Id = (int)slot, Level = gearLevel });
            equipment.Equip(slot, (int)slot);
        }
        if (hasSpareGear) AddSpareGear(state);
        Assert.Equal(expected, new HeroHints(state, config).GetHintFor(new() { Ascension = stars, Level = level, Equipment = equipment }, "battle")?.Type);
    }

    static void AddSpareGear(Gamestate state)
    {
        foreach (var slot in Enum.GetValues<GearSlotType>().Where(slot => slot != GearSlotType.UNDEFINED))
            state.GearCollection.SetItem(100 + (int)slot, new() { Id = 100 + (int)slot, SlotType = slot, Stars = 1, UsedBy = Gear.FREE });
    }

    [Fact]
    public void After_one_battle_a_hero_hears_the_same_whenever_the_player_looks()
    {
        GameConfig config = new();
        config.AscensionMaxLevelConfig.Add(new() { Ascension = 1, MaxLevel = 10 });
        Gamestate state = new();
        AddSpareGear(state);
        HeroHints hints = new(state, config);
        var heard = Enumerable.Range(0, 30)
            .Select(battle => Enumerable.Range(0, 3).Select(_ => hints.GetHintFor(new() { Id = 1, Ascension = 1, Level = 4 }, $"{battle}")!.Type).Distinct().Single());
        Assert.Equal([HeroHintType.Lvl_up, HeroHintType.More_eq], heard.Distinct().Order());
    }
}
