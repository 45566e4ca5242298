namespace Thornvale.Server.Routes.Developer;

/// <summary>Tells how strong a creature would be at another level. Nothing changes by it.</summary>
sealed class DebugEditHero(GameWorld world) : Route<CreatureDebugEditHero.Request, CreatureDebugEditHero.Response>, IForDevelopers
{
    protected override CreatureDebugEditHero.Response Handle(PlayerRequest player, CreatureDebugEditHero.Request request)
    {
        if (request.CreatureToEdit is not { } edited || world.Config.CreaturesConfig.GetCreatureConfig(edited.CreatureConfigId) == null)
            throw new RequestRefused(ServerError.NOT_FOUND, "There is no such creature.");
        var levels = world.Config.AscensionMaxLevelConfig;
        if (edited.Ascension < 1 || edited.Ascension > levels.GetMaxAscension()
            || edited.Level < 1 || edited.Level > levels.GetMaxLevelForAscension(edited.Ascension))
            throw new RequestRefused(ServerError.BAD_REQUEST, $"Nobody has level {edited.Level} with ascension {edited.Ascension}."); // no text: for developers
        return new() { Creature = world.Creatures.Build(edited.CreatureConfigId, edited.Id, edited.Level, edited.Ascension) };
    }
}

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
