using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Tests.Model.Battle;

public class BattlefieldTeamDataTests
{
    static readonly Creature?[] Heroes = [new() { Id = 7, CreatureConfigId = "wolf" }, null, new() { Id = 9 }];

    [Theory]
    [InlineData(0, 7, "wolf")]
    [InlineData(1, -1, null)]
    [InlineData(3, -1, "")]
    [InlineData(-1, -1, "")]
    public void The_leader_stands_in_the_leader_slot(int slot, int id, string? configId)
    {
        var team = new BattlefieldTeamData { Waves = [new() { Heroes = Heroes, LeaderSlot = slot }] };
        Assert.Equal((id, configId), (team.GetFirstLeaderId(), team.GetFirstLeaderConfigId()));
    }

    [Fact]
    public void Ids_keep_their_slots()
    {
        var team = new BattlefieldTeamData { Waves = [new() { Heroes = Heroes }, new() { Heroes = [null] }] };
        Assert.Equal([7, -1, 9, -1], team.GetHeroesIds());
        Assert.Equal([7, 9], team.GetNonEmptyHeroesIds());
        Assert.Equal(-1, new BattlefieldTeamData().GetFirstLeaderId());
    }
}
