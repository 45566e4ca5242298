using Thornvale.Server.Maps;

namespace Thornvale.Server.Routes.Maps;

sealed class HexMapGetState(MapProgress progress) : Route<HexMapGetStateMessage.Request, HexMapGetStateMessage.Response>
{
    protected override HexMapGetStateMessage.Response Handle(PlayerRequest player, HexMapGetStateMessage.Request request) =>
        new() { HexMapState = progress.Look(player, request.HexMapId, request.Difficulty) };
}

/// <summary>The player walks to a place.</summary>
sealed class HexMapVisit(MapProgress progress) : Route<HexMapVisitMessage.Request, HexMapVisitMessage.Response>
{
    protected override HexMapVisitMessage.Response Handle(PlayerRequest player, HexMapVisitMessage.Request request) =>
        new() { HexMapState = progress.Visit(player, request.HexMapId, request.Difficulty, request.HexName) };
}

/// <summary>The player opens one of the chests for stars.</summary>
sealed class ClaimStarReward(MapProgress progress) : Route<ClaimStarRewardRequest, ClaimStarRewardResponse>
{
    protected override ClaimStarRewardResponse Handle(PlayerRequest player, ClaimStarRewardRequest request)
    {
        var (state, prizes) = progress.OpenChest(player, request.HexMapId, request.Difficulty, request.Stars);
        return new() { Status = true, RequestId = request.RequestId, MapState = state, Prizes = prizes };
    }
}

/// <summary>The bar of stars stays as the player left it.</summary>
sealed class SetStarsProgressBarLocked : Route<ChangeStarsBarLockStateRequest>
{
    protected override void Handle(PlayerRequest player, ChangeStarsBarLockStateRequest request)
    {
        if (player.ChangeRegions(request.Difficulty).GetRegion(request.HexMapId) is not { } region)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such region.");
        region.BarCollapsed = request.Collapsed;
    }
}
