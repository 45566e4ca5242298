/*
 * Raises a dragon by one level: it checks owner and level, has Purse take the cost, writes the
 * level and answers with the dragon before and after.
 */
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Dragons;

/// <summary>A dragon eats, and grows by one level.</summary>
sealed class LevelUpDragon(Purse purse) : Route<DragonLevelUpMessage.Request, DragonLevelUpMessage.Response>
{
    protected override DragonLevelUpMessage.Response Handle(PlayerRequest player, DragonLevelUpMessage.Request request)
    {
        if (player.State.DragonCollection.GetItem(request.DragonId) is not { } dragon || player.Config.DragonsConfig.GetConfig(dragon.DragonConfigId) is not { } config)
            throw new RequestRefused(ServerError.BAD_REQUEST, "This dragon is not yours.");
        // At level 4 with a maximum of 5, only 5 passes; at 5 nothing does.
        if (request.DesiredLevel != dragon.Level + 1 || request.DesiredLevel > config.MaximumLevel())
            throw new RequestRefused(ServerError.BAD_REQUEST, "A dragon grows level by level.");
        // Paying comes first, so an exception from Pay leaves the level alone.
        foreach (var (item, amount) in config.CostOfLevelUpTo(request.DesiredLevel)) purse.Pay(player, item, amount);
        // The old level needs its own object, as the next lines change the stored dragon.
        var before = new Dragon(dragon.Id, dragon.DragonConfigId, dragon.Level);
        var after = player.ChangeItem(s => s.DragonCollection, dragon.Id);
        after.Level = request.DesiredLevel;
        return new() { OldDragon = before, Dragon = after };
    }
}
