using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Battles.Modes.Sparring;

[GallerySamples]
static class SparringSamples
{
    public static SetSparringTeamInfoPanel PostTeam(SetSparringTeamFeature feature, Gamestate gamestate, OwnProfile player, GameConfig config)
    {
        foreach (var (slot, hero) in config.CreaturesConfig.Creatures.Take(4).Index())
        {
            var member = new SimpleHero { Id = slot + 1, CreatureConfigId = hero.CreatureConfigId, Level = 24 - slot, Ascension = 3 };
            gamestate.HeroCollection.SetItem(member.Id, member.ToCreature(config.CreaturesConfig));
            feature.Team.Heroes[slot] = slot + 1;
        }
        gamestate.DragonCollection.SetItem(1, new(1, "mossback", 7));
        feature.Team.DragonId = 1;
        return new(feature, player);
    }
}
