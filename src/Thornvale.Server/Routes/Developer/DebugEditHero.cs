/*
 * Builds a creature from the id, level and ascension in the request and sends it back, once the
 * config is found to know such a creature and such a level. The player's own state is not
 * consulted.
 */
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Routes.Developer;

/// <summary>Tells how strong a creature would be at another level. Nothing changes by it.</summary>
sealed class DebugEditHero(GameWorld world) : Route<CreatureDebugEditHero.Request, CreatureDebugEditHero.Response>, IForDevelopers
{
    protected override CreatureDebugEditHero.Response Handle(PlayerRequest player, CreatureDebugEditHero.Request request)
    {
        if (request.CreatureToEdit is not { } edited || world.Config.CreaturesConfig.GetCreatureConfig(edited.CreatureConfigId) == null)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such creature.");
        var levels = world.Config.AscensionMaxLevelConfig;
        // Ascension is checked first, so the highest level is looked up only for one between 1 and
        // the maximum. The bound on the level depends on it.
        if (edited.Ascension < 1 || edited.Ascension > levels.GetMaxAscension() || edited.Level < 1 || edited.Level > levels.GetMaxLevelForAscension(edited.Ascension))
            throw new RequestRefused(ServerError.BAD_REQUEST, $"Nobody has level {edited.Level} with ascension {edited.Ascension}.");
        return new() { Creature = world.Creatures.Build(edited.CreatureConfigId, edited.Id, edited.Level, edited.Ascension) };
    }
}
