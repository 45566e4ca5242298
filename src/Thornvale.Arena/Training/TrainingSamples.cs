using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Arena.Training;

[GallerySamples]
static class TrainingSamples
{
    /// <summary>A yard in each state.</summary>
    public static ArenaPanel TrainingYards(ArenaPanel panel, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        Prepare(gamestate, config, clock);
        return panel;
    }

    public static ArenaSelectorPanel TrainingChoice(ArenaSelectorPanel panel, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        Prepare(gamestate, config, clock);
        panel.Begin(slotId: 1);
        return panel;
    }

    static void Prepare(Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        foreach (var (index, hero) in config.CreaturesConfig.Creatures.Take(8).Index())
        {
            var creature = new SimpleHero { Id = index + 1, CreatureConfigId = hero.CreatureConfigId, Level = 24 - index, Ascension = 3 }.ToCreature(config.CreaturesConfig);
            gamestate.HeroCollection.SetItem(creature.Id, creature);
        }
        var now = clock.CurrentServerTime;
        gamestate.Arena.ArenaSlots =
        [
            new() { Unlocked = true, SlotLevel = 3, TrainingInProgress = true, HeroId = 4, BeginTimestamp = now - 50_000, EndTimestamp = now - 1 },
            new() { Unlocked = true, SlotLevel = 1, TrainingInProgress = true, HeroId = 1, BeginTimestamp = now - 20_000, EndTimestamp = now + 10_000 },
            new() { Unlocked = true, SlotLevel = 1 }, new(),
        ];
    }
}
