using Thornvale.Server.Maps;
using Thornvale.Server.Quests;

namespace Thornvale.Server.Routes.Maps;

/// <summary>The player has seen that a region is open.</summary>
sealed class RegionVisit : Route<RegionVisitMessage.Request>
{
    protected override void Handle(PlayerRequest player, RegionVisitMessage.Request request)
    {
        if (!MapProgress.IsOpen(player, request.HexMapId, request.Difficulty))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This region is still closed.");
        var region = player.ChangeRegions(request.Difficulty).GetRegion(request.HexMapId)!;
        region.Visited = true;
        region.LastVisitTimestamp = player.Now;
        player.Did("visit_region", to: new VisitedRegion(request.HexMapId, request.Difficulty));
    }
}

/// <summary>The player pays for a rift that is closed today.</summary>
sealed class UnlockAwakeRift(Purse purse) : Route<UnlockAwakeRiftMessage.Request>
{
    protected override void Handle(PlayerRequest player, UnlockAwakeRiftMessage.Request request)
    {
        if (player.Config.RegionsMapConfig.GetRegion(request.HexMapId) is not { } rift || !MapProgress.IsOpen(player, rift.MapId, Difficulty.NORMAL))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This rift is still closed.");
        var region = player.Change(s => s.NormalRegions).GetRegion(request.HexMapId)!;
        if (region.IsOpened(player.Now)) throw new RequestRefused(ServerError.LIMIT_REACHED, "This rift is open.");
        purse.Pay(player, rift.UnlockPrice);
        region.UnlockedByPlayer = true;
        (region.StartTimestamp, region.EndTimestamp) = (player.Now, player.Now + rift.UnlockTime);
    }
}
