using Thornvale.Client.Contracts.Battles;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Battles.Modes.Sparring;

[GallerySamples]
static class SparringSamples
{
    public static SetSparringTeamInfoPanel PostTeam(Func<SetSparringTeamFeatureParameters, SetSparringTeamInfoPanel> panels, Gamestate gamestate,
        GameConfig config)
    {
        var panel = panels(new());
        foreach (var (slot, hero) in config.CreaturesConfig.Creatures.Take(4).Index())
        {
            var member = new SimpleHero { Id = slot + 1, CreatureConfigId = hero.CreatureConfigId, Level = 24 - slot, Ascension = 3 };
            gamestate.HeroCollection.SetItem(member.Id, member.ToCreature(config.CreaturesConfig));
            panel.Team.Heroes[slot] = slot + 1;
        }
        gamestate.DragonCollection.SetItem(1, new(1, "mossback", 7));
        panel.Team.DragonId = 1;
        return panel;
    }
}
