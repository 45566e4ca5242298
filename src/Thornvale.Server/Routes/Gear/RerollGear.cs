using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Gear;

/// <summary>Offers other statistics for a piece, and waits for the player's choice.</summary>
sealed class RerollGear(Anvil anvil) : Route<GearRerollSubStatsMessage.Request, GearRerollSubStatsMessage.Response>
{
    protected override GearRerollSubStatsMessage.Response Handle(PlayerRequest player, GearRerollSubStatsMessage.Request request)
    {
        var process = anvil.Roll(player, request.GearId);
        return new() { ProcessId = process.Id, PreparedGearId = ((GearRerollLongRunningProcessData)process.Data).LinkedGearId };
    }
}

/// <summary>The player keeps the old statistics, or takes the new ones.</summary>
sealed class SelectRerolledGear(Anvil anvil) : Route<GearSelectRerolledStatsMessage.Request, GearSelectRerolledStatsMessage.Response>
{
    protected override GearSelectRerolledStatsMessage.Response Handle(PlayerRequest player, GearSelectRerolledStatsMessage.Request request) =>
        new() { GearId = anvil.Choose(player, request.ProcessId, request.SaveRerolledSubStats).Id };
}
