using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;

namespace Thornvale.Core.Tests.Model.Battle;

public class BattlefieldTeamDataTests
{
    static readonly Creature?[] Heroes = [new() { Id = 7 }, null, new() { Id = 9 }];

    [Theory]
    [InlineData(0, 7)]
    [InlineData(1, 0)]
    [InlineData(3, 0)]
    [InlineData(-1, 0)]
    public void The_leader_stands_in_the_leader_slot(int slot, int id)
    {
        var team = new BattlefieldTeamData { Waves = [new() { Heroes = Heroes, LeaderSlot = slot }] };
        Assert.Equal(id, team.GetFirstLeaderId());
    }
}
