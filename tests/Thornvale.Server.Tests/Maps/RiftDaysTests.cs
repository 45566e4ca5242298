using Thornvale.Core.Model.State;

namespace Thornvale.Server.Tests.Maps;

public sealed class RiftDaysTests : IDisposable
{
    /// <summary>His time begins on a Monday at noon, and days begin at 4:00.</summary>
    readonly TestPlayer _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Each_rift_opens_on_its_days()
    {
        Assert.Equal(["stardust_red"], OpenRifts());
        _test.Time.Pass(TimeSpan.FromHours(13));
        Assert.Equal(["stardust_red"], OpenRifts());
        _test.Time.Pass(TimeSpan.FromHours(2));
        Assert.Equal(["stardust_green"], OpenRifts());
        _test.Time.Pass(TimeSpan.FromDays(4));
        Assert.Equal(["moondust"], OpenRifts());
        _test.Time.Pass(TimeSpan.FromDays(1));
        Assert.Equal(["moondust"], OpenRifts());
        _test.Time.Pass(TimeSpan.FromDays(1));
        Assert.Equal(["stardust_red"], OpenRifts());
    }

    string[] OpenRifts()
    {
        var player = _test.Request();
        return [.. player.State.NormalRegions.Where(region => region.StartTimestamp > 0 && region.IsOpened(player.Now)).Select(region => region.Config)];
    }
}
