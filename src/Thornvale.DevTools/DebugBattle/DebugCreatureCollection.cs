using Thornvale.Client.Services.Dragons;

namespace Thornvale.DevTools;

/// <summary>Every creature of the game, as the server has them for developers, and those that a developer has changed.</summary>
public sealed class DebugCreatureCollection(CreatureCollectionMessage message, Gamestate owner, DragonsService dragons, GameConfig config, ILog log)
{
    /// <summary>An empty place.</summary>
    public const int Nobody = -1;

    int _lastId;

    /// <summary>All of normal size, whoever they belong to.</summary>
    public IReadOnlyList<Creature> Heroes { get; private set; } = [];
    /// <summary>Those whom players can have.</summary>
    public IReadOnlyList<Creature> PlayableHeroes { get; private set; } = [];
    public IReadOnlyList<Creature> SemiBosses { get; private set; } = [];
    public IReadOnlyList<Creature> Bosses { get; private set; } = [];
    public IReadOnlyList<Creature> Titans { get; private set; } = [];

    public IReadOnlyList<Creature> AllPlayableCreatures() => [.. Heroes, .. SemiBosses, .. Bosses];

    /// <summary>Asks the server once.</summary>
    public async Task InitCollection()
    {
        OwnDragonsAndBoosters();
        if (Heroes.Count > 0) return;
        var reply = await message.SendAsync(new());
        if (!reply.Success)
        {
            log.Error($"The server tells nothing of its creatures: {reply.ErrorMessage}");
            return;
        }
        (Heroes, PlayableHeroes, SemiBosses, Bosses, Titans) =
            (reply.Response.Heroes, reply.Response.PlayableHeroes, reply.Response.SemiBosses, reply.Response.Bosses, reply.Response.Titans);
        foreach (var creature in AllPlayableCreatures().Concat(Titans))
        {
            owner.HeroCollection.SetItem(creature.Id, creature);
            _lastId = Math.Max(_lastId, creature.Id);
        }
    }

    void OwnDragonsAndBoosters()
    {
        foreach (var dragon in dragons.DebugGetAllUnlockedDragons()) owner.DragonCollection.SetItem(dragon.DragonId, new(dragon.DragonId, dragon.DragonConfigId!, dragon.Level));
        owner.GameItems.SetItems([.. config.BoostersConfig.Boosters.Select(booster => new GameItem { Name = booster.BoosterConfigId, Amount = booster.MaxAmount }),
            new GameItem { Name = "booster_slot", Amount = Team.BOOSTER_SLOTS }]);
    }

    public Creature? Find(int id) => owner.HeroCollection.GetItem(id);

    /// <summary>The creature as it was before anybody changed it.</summary>
    public Creature? FindDefault(string configId) => AllPlayableCreatures().Concat(Titans).FirstOrDefault(creature => creature.CreatureConfigId == configId);

    /// <summary>Adds a changed creature beside the original.</summary>
    /// <returns>Its own id.</returns>
    public int Keep(Creature changed)
    {
        var kept = changed.Clone();
        kept.Id = ++_lastId;
        owner.HeroCollection.SetItem(kept.Id, kept);
        return kept.Id;
    }
}
