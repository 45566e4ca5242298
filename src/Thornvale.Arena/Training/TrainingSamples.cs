using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Arena.Training;

[GallerySamples]
static class TrainingSamples
{
    /// <summary>A yard in each state.</summary>
    public static ArenaPanel TrainingYards(ArenaPanel panel, Gamestate gamestate, GameConfig config)
    {
        Prepare(gamestate, config);
        return panel;
    }

    public static ArenaSelectorPanel TrainingChoice(ArenaSelectorPanel panel, Gamestate gamestate, GameConfig config)
    {
        Prepare(gamestate, config);
        panel.Begin(slotId: 1);
        return panel;
    }

    static void Prepare(Gamestate gamestate, GameConfig config)
    {
        foreach (var (index, hero) in config.CreaturesConfig.Creatures.Take(8).Index())
        {
            var creature = new SimpleHero { Id = index + 1, CreatureConfigId = hero.CreatureConfigId, Level = 24 - index, Ascension = 3 }.ToCreature(config.CreaturesConfig);
            gamestate.HeroCollection.SetItem(creature.Id, creature);
        }
        gamestate.Arena.ArenaSlots =
        [
            new() { Unlocked = true, SlotLevel = 3, TrainingInProgress = true, HeroId = 4, BeginTimestamp = -50_000, EndTimestamp = -1 },
            new() { Unlocked = true, SlotLevel = 1, TrainingInProgress = true, HeroId = 1, BeginTimestamp = -20_000, EndTimestamp = 4_000_000_000 },
            new() { Unlocked = true, SlotLevel = 1 }, new(),
        ];
    }
}
