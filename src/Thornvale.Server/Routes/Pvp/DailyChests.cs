using Thornvale.Server.Pvp;

namespace Thornvale.Server.Routes.Pvp;

/// <summary>How far the player has come today.</summary>
sealed class GetDailyChests(PvpChests chests) : Route<BaseRequestMsg, GetPvpDailyChestsMessage.Response>
{
    public override string Name => NameOf<GetPvpDailyChestsMessage>();

    protected override GetPvpDailyChestsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) => chests.Show(player);
}

/// <summary>The player opens one of today's chests.</summary>
sealed class ClaimDailyChest(PvpChests chests) : Route<ClaimDailyArenaChestMessage.Request, ClaimDailyArenaChestMessage.Response>
{
    protected override ClaimDailyArenaChestMessage.Response Handle(PlayerRequest player, ClaimDailyArenaChestMessage.Request request) =>
        new() { Rewards = chests.Claim(player, request.Threshold) };
}

/// <summary>He opens what he has left from yesterday.</summary>
sealed class ClaimPreviousDailyChests(PvpChests chests) : Route<BaseRequestMsg, ClaimPreviousArenaChestsMessage.Response>
{
    public override string Name => NameOf<ClaimPreviousArenaChestsMessage>();

    protected override ClaimPreviousArenaChestsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) => new() { Rewards = chests.ClaimLeft(player) };
}
