using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Routes.Developer;

/// <summary>Every creature of the world, to put any battle together. They belong to nobody.</summary>
sealed class FullCollection(GameWorld world) : Route<CreatureCollectionMessage.Request, CreatureCollectionMessage.Response>, IForDevelopers
{
    /// <summary>Strong enough to show all that it can, and weak enough for a fight to end.</summary>
    const int Level = 30;

    protected override CreatureCollectionMessage.Response Handle(PlayerRequest player, CreatureCollectionMessage.Request request)
    {
        List<Creature> all = [.. world.Config.CreaturesConfig.Creatures.Select((creature, index) =>
            world.Creatures.Build(creature.CreatureConfigId, index + 1, Level, CreatureBuilder.AscensionFor(Level)))];
        HashSet<string> owned = [.. world.Config.GetLexiconHeroes().Select(hero => hero.CreatureConfigId)];
        return new()
        {
            Heroes = OfSize(CreatureSize.NORMAL),
            PlayableHeroes = all.FindAll(creature => owned.Contains(creature.CreatureConfigId)),
            SemiBosses = OfSize(CreatureSize.SEMI_BOSS),
            Bosses = OfSize(CreatureSize.BOSS),
            Titans = OfSize(CreatureSize.TITAN),
        };

        List<Creature> OfSize(CreatureSize size) => all.FindAll(creature => creature.Size == size);
    }
}
