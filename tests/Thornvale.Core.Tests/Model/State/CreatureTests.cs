using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Tests.Model.State;

public class CreatureTests
{
    [Fact]
    public void Base_statistics_leave_out_every_bonus()
    {
        var creature = new Creature
        {
            Health = 1000,
            ManaGainFactor = 2,
            EquipmentStats = new() { Health = 100 },
            CrystaliumStats = new() { Health = 50 },
            SkillTreeStats = new() { Health = 25 },
        };
        Assert.Equal(825, creature.BaseHealth());
        Assert.Equal((825, 0), (creature.GetBaseStat(Statistics.HEALTH), creature.GetBaseStat(Statistics.MANA)));
    }

    [Fact]
    public void Slots_that_a_reply_does_not_name_are_empty()
    {
        var creature = ModelJson.Read<Creature>("""{ "Equipment": { "Weapon": 12 } }""")!;
        Assert.Equal([12, -1, -1, -1, -1, -1], creature.Equipment.GetEquippedGearCollection());
        Assert.Equal(1, creature.Equipment.Count());
        Assert.Equal(1, creature.ScaleMultiplier);
    }
}
