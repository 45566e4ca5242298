namespace Thornvale.Server.Routes.Heroes;

/// <summary>Tells what a hero can become, whether he is the player's or not.</summary>
sealed class PredictHero(GameWorld world, HeroRecords heroes) : Route<PredictCreatureStatsMessage.Request, PredictCreatureStatsMessage.Response>
{
    protected override PredictCreatureStatsMessage.Response Handle(PlayerRequest player, PredictCreatureStatsMessage.Request request)
    {
        var (id, config) = (request.CreatureConfigId, player.Config);
        if (!config.GetLexiconHeroes().Any(hero => hero.CreatureConfigId == id)) throw new RequestRefused(ServerError.NOT_FOUND, "There is no such hero.");
        var ascension = config.AscensionMaxLevelConfig.GetMaxAscension();
        var beginner = world.Creatures.Build(id, instanceId: 0, level: 1, ascension);
        return new()
        {
            Creature = heroes.Predict(player, beginner, hero =>
            {
                hero.Level = config.AscensionMaxLevelConfig.GetMaxLevelForAscension(ascension);
                hero.Awakening = config.AwakeningCostConfig.GetValueOrDefault(hero.Rarity, []).Count;
                hero.SkillLevel = LevelsOf(config, hero.SkillConfigId) - 1;
                hero.PassiveSkillLevel = hero.PassiveAbilities.Select(ability => LevelsOf(config, ability)).DefaultIfEmpty(1).Max() - 1;
                hero.SkillTrees = [.. world.SkillTrees.Values.Select(GrownTeams.GrowFully)];
                hero.BloodStars = config.GlobalHeroSkillTreeConfig.GetBloodStars(hero.GetSpentPoints(world.SkillTrees.Values));
            }),
        };
    }

    static int LevelsOf(GameConfig config, string skillId) => config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId)?.MaxLevel ?? 1;
}
