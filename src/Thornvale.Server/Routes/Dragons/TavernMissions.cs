/*
 * Passes the requests about tavern missions on to TavernKeeper, which the routes share and which
 * decides what happens to a mission. Starting and finishing send back what the keeper returns;
 * aborting, speeding up and rerolling have no result to send. Finishing takes several ids at once,
 * the others a single one.
 */
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Dragons;

/// <summary>Heroes leave for a mission.</summary>
sealed class StartMission(TavernKeeper keeper) : Route<StartDragonsTavernMissionMessage.Request, StartDragonsTavernMissionMessage.Response>
{
    /// <summary>
    /// StartSucceed is the keeper's own result, not a judgement made here.
    /// </summary>
    protected override StartDragonsTavernMissionMessage.Response Handle(PlayerRequest player, StartDragonsTavernMissionMessage.Request request) =>
        new() { StartSucceed = keeper.Start(player, request.Id, request.HeroesIds) };
}

/// <summary>They are back, and are paid.</summary>
sealed class FinishMissions(TavernKeeper keeper) : Route<FinishDragonsTavernMissionsMessage.Request, FinishDragonsTavernMissionsMessage.Response>
{
    protected override FinishDragonsTavernMissionsMessage.Response Handle(PlayerRequest player, FinishDragonsTavernMissionsMessage.Request request)
    {
        // One call covers the ids together, so the answer holds one result for the lot and not one
        // for each mission.
        var (prizes, newLevel) = keeper.Finish(player, request.Ids);
        return new() { Prizes = prizes, NewLevelReached = newLevel };
    }
}

/// <summary>The player calls them back.</summary>
sealed class AbortMission(TavernKeeper keeper) : Route<AbortDragonsTavernMissionMessage.Request>
{
    protected override void Handle(PlayerRequest player, AbortDragonsTavernMissionMessage.Request request) => keeper.Abort(player, request.Id);
}

/// <summary>He pays for fast horses.</summary>
sealed class SpeedUpMission(TavernKeeper keeper) : Route<SpeedUpDragonsTavernMissionMessage.Request>
{
    /// <summary>
    /// The timestamp is handed on unread, next to the id.
    /// </summary>
    protected override void Handle(PlayerRequest player, SpeedUpDragonsTavernMissionMessage.Request request) => keeper.SpeedUp(player, request.Id, request.FinishRequestTimestamp);
}

/// <summary>He wants to hear another story.</summary>
sealed class RerollMission(TavernKeeper keeper) : Route<RerollTavernMissionMessage.Request>
{
    protected override void Handle(PlayerRequest player, RerollTavernMissionMessage.Request request) => keeper.Reroll(player, request.Id);
}
