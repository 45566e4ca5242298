using Thornvale.Client.Services.Maps;

namespace Thornvale.Maps.Dungeons;

/// <summary>Tells when a rift opens, and opens it at once for a price.</summary>
public sealed class ClosedRiftWindow2(WindowStack windowStack, RegionService regionService, NotEnoughResources resources, IServerClock clock,
    AnalyticsManager analytics) : IQuestion<ClosedRiftWindow2.Action>
{
    public enum Action { CLOSED, UNLOCKED }

    public string HexMapId { get; private set; } = "";
    public long StartTimestamp { get; private set; }
    public string[] Dusts => regionService.GetStarDusts(HexMapId);
    public Price OpenPrice => regionService.GetAwakeRiftUnlockPrice(HexMapId);

    public void Setup(string hexMapId, long startTimestamp)
    {
        (HexMapId, StartTimestamp) = (hexMapId, startTimestamp);
        Report(AwakeningEvents.RiftAction.VIEW);
    }

    public void Close() => windowStack.Answer(this, Action.CLOSED).Forget();

    public async Task<Result> Open()
    {
        Report(AwakeningEvents.RiftAction.BUY);
        if (!await resources.Covers(OpenPrice, "awake_rift_unlock")) return Result.Ok;
        var result = await regionService.UnlockAwakeRift(HexMapId, CancellationToken.None);
        if (result.Success) await windowStack.Answer(this, Action.UNLOCKED);
        return result;
    }

    void Report(AwakeningEvents.RiftAction action) =>
        analytics.Send(analytics.AwakeningEvents.RiftUnlock(action, HexMapId, StartTimestamp - clock.CurrentServerTime, OpenPrice));
}
