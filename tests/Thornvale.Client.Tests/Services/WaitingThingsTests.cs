using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Players;

namespace Thornvale.Client.Tests.Services;

public sealed class WaitingThingsTests
{
    const int Hour = 3600;
    readonly Gamestate _gamestate = new();

    [Fact]
    public void Only_a_process_that_is_open_and_has_its_data_can_go_on()
    {
        var log = new MemoryLog();
        var processes = new LongRunningProcessService(_gamestate, log);
        void Add(int id, ProcessStatus status, ILongRunningProcessData data) =>
            _gamestate.RunningProcesses.SetItem(id, new() { Id = id, ProcessType = ProcessType.GEAR_SUBSTATS_REROLL, Status = status, Data = data });

        Add(1, ProcessStatus.COMPLETED, new GearRerollLongRunningProcessData());
        Assert.False(processes.TryGetRunningProcessOfType<GearRerollLongRunningProcessData>(ProcessType.GEAR_SUBSTATS_REROLL, out _, out _));
        Add(2, ProcessStatus.CREATED, new GearRerollLongRunningProcessData { GearId = 7 });
        Assert.True(processes.TryGetRunningProcessOfType<GearRerollLongRunningProcessData>(ProcessType.GEAR_SUBSTATS_REROLL, out var process, out var data));
        Assert.Equal((2, 7), (process.Id, data.GearId));
        Assert.False(processes.TryGetRunningProcessOfType<HeroSummonSelectionLongRunningProcessData>(ProcessType.GEAR_SUBSTATS_REROLL, out _, out _));
        Assert.Single(log.Errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0, 50)]
    [InlineData(48, 48, 60)]
    [InlineData(47, 50, 47)]
    public void Rewards_that_are_lost_within_two_days_are_told(int told, params int[] hours)
    {
        var clock = new ServerClock(TimeProvider.System);
        const long Now = 1_000_000;
        clock.SetCurrentServerTime(Now);
        foreach (var (index, hour) in hours.Index())
            _gamestate.InboxRewardsCollection.SetItem(index, new() { Id = index, ValidTimestamp = Now + hour * Hour });
        var rewards = new PlayerInboxRewardsService(_gamestate, clock);
        Assert.Equal(told == 0 ? 0 : Now + told * Hour, rewards.GetNextInboxItemExpirationUnder48H());
    }
}
