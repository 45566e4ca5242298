using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Guilds.War;

[GallerySamples]
static class WarChoiceSamples
{
    public static GuildWarHeroesPanel WarHeroes(Gamestate gamestate, GuildWarState war, GameConfig config, GuildWarHeroesPanel panel)
    {
        foreach (var (index, hero) in config.CreaturesConfig.Creatures.Where(hero => hero.LeaderSkillConfigId.Length > 0).Take(12).Index())
            gamestate.HeroCollection.SetItem(1 + index,
                new SimpleHero { Id = 1 + index, CreatureConfigId = hero.CreatureConfigId, Level = 20 - index, Ascension = 3 }.ToCreature(config.CreaturesConfig));
        war.HeroesUsed[gamestate.HeroId] = new() { Used = [2, 3, 5, 6] };
        return panel;
    }
}
