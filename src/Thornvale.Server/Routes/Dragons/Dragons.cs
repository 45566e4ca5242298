/*
 * Raises dragons by a level and runs the missions of the tavern. LevelUpDragon does its own
 * checks, has Purse take the cost and then writes the level. The mission routes share TavernKeeper
 * and only carry values between message and keeper, so the rules of a mission are found there.
 */
namespace Thornvale.Server.Routes.Dragons;

/// <summary>A dragon eats, and grows by one level.</summary>
sealed class LevelUpDragon(Purse purse) : Route<DragonLevelUpMessage.Request, DragonLevelUpMessage.Response>
{
    protected override DragonLevelUpMessage.Response Handle(PlayerRequest player, DragonLevelUpMessage.Request request)
    {
        // A dragon that is not in the collection and one whose config is missing get the same
        // refusal.
        if (player.State.DragonCollection.GetItem(request.DragonId) is not { } dragon
            || player.Config.DragonsConfig.GetConfig(dragon.DragonConfigId) is not { } config)
            throw new RequestRefused(ServerError.BAD_REQUEST, "This dragon is not yours.");
        // From level 4 only 5 can be asked for. The same request sent again is refused, since 6 is
        // then the next, so it does not pay twice.
        if (request.DesiredLevel != dragon.Level + 1 || request.DesiredLevel > config.MaximumLevel())
            throw new RequestRefused(ServerError.BAD_REQUEST, "A dragon grows level by level.");
        // The items are paid before the level is written, so the dragon does not grow if Pay
        // throws.
        foreach (var (item, amount) in config.CostOfLevelUpTo(request.DesiredLevel)) purse.Pay(player, item, amount);
        // A separate object keeps the old level for the answer, even if ChangeItem hands out the
        // instance read above.
        var before = new Dragon(dragon.Id, dragon.DragonConfigId, dragon.Level);
        var after = player.ChangeItem(s => s.DragonCollection, dragon.Id);
        after.Level = request.DesiredLevel;
        return new() { OldDragon = before, Dragon = after };
    }
}

/// <summary>Heroes leave for a mission.</summary>
sealed class StartMission(TavernKeeper keeper) : Route<StartDragonsTavernMissionMessage.Request, StartDragonsTavernMissionMessage.Response>
{
    /// <summary>
    /// The keeper's result travels in the answer, so the player learns from StartSucceed whether
    /// the heroes left.
    /// </summary>
    protected override StartDragonsTavernMissionMessage.Response Handle(PlayerRequest player, StartDragonsTavernMissionMessage.Request request) =>
        new() { StartSucceed = keeper.Start(player, request.Id, request.HeroesIds) };
}

/// <summary>They are back, and are paid.</summary>
sealed class FinishMissions(TavernKeeper keeper) : Route<FinishDragonsTavernMissionsMessage.Request, FinishDragonsTavernMissionsMessage.Response>
{
    protected override FinishDragonsTavernMissionsMessage.Response Handle(PlayerRequest player, FinishDragonsTavernMissionsMessage.Request request)
    {
        // The ids go to the keeper in one call, and one pair of prizes and level comes back for
        // them together.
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
    /// The timestamp reaches the keeper as the request carries it and is not interpreted here.
    /// </summary>
    protected override void Handle(PlayerRequest player, SpeedUpDragonsTavernMissionMessage.Request request) =>
        keeper.SpeedUp(player, request.Id, request.FinishRequestTimestamp);
}

/// <summary>He wants to hear another story.</summary>
sealed class RerollMission(TavernKeeper keeper) : Route<RerollTavernMissionMessage.Request>
{
    protected override void Handle(PlayerRequest player, RerollTavernMissionMessage.Request request) => keeper.Reroll(player, request.Id);
}
