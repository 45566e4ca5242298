using Thornvale.Client.Contracts.Dragons;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Arena.Dragons;

[GallerySamples]
static class DragonsSamples
{
    public static DragonsMainPanel DragonsCave(DragonsMainPanel panel, Gamestate gamestate)
    {
        Prepare(gamestate);
        panel.SelectTab(DragonsFeatureParameters.Tab.DRAGONS);
        return panel;
    }

    /// <summary>Two teams are back, one is on its way, and guests wait.</summary>
    public static DragonsMainPanel Tavern(DragonsMainPanel panel, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        Prepare(gamestate);
        Open(gamestate, config, clock);
        panel.SelectTab(DragonsFeatureParameters.Tab.TAVERN);
        return panel;
    }

    public static TavernSelectTeamPanel TavernTeam(Func<InactiveTavernMissionData, TavernSelectTeamPanel> panels, DragonsTavernService tavern, Gamestate gamestate,
        GameConfig config, IServerClock clock)
    {
        Open(gamestate, config, clock);
        return panels(tavern.GetMissions().OfType<InactiveTavernMissionData>().First());
    }

    public static FinishTavernMissionWindow FinishTavernMissionWindow(WindowStack windows, TavernPass pass, ItemTooltipHelper items, SignalBus signals,
        DragonsTavernService tavern, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        Open(gamestate, config, clock);
        var (prizes, withPass) = DragonsTavernService.CreatePotentialPrizesForMissions(tavern.GetMissions().Take(3));
        return new(windows, pass, items, signals, prizes, withPass);
    }

    static void Open(Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        var now = clock.CurrentServerTime;
        foreach (var (index, hero) in config.CreaturesConfig.Creatures.Take(12).Index())
        {
            var creature = new SimpleHero { Id = index + 1, CreatureConfigId = hero.CreatureConfigId, Level = 24 - index, Ascension = 3 }.ToCreature(config.CreaturesConfig);
            gamestate.HeroCollection.SetItem(creature.Id, creature);
        }
        gamestate.DragonsTavern = new()
        {
            AdventureLevel = 2, CompletedMissionsCount = 9, MissionsSlots = 3, NextMissionsRerollTimestamp = long.MaxValue,
            Missions =
            [
                new() { Id = "lost_sheep_level2", Active = true, StartTimestamp = now - 9000, EndTimestamp = now - 1, BonusPrizesRequirementsFulfilled = true },
                new() { Id = "first_soup_level1", Active = true, StartTimestamp = now - 9000, EndTimestamp = now - 1 },
                new() { Id = "mill_ghost_level3", Active = true, StartTimestamp = now - 6000, EndTimestamp = now + 4800, HeroesIds = [2, 3, 4], BonusPrizesRequirementsFulfilled = true },
                new() { Id = "kings_geese_level4" },
            ],
        };
    }

    public static DragonDetailsPanel DragonDinner(Func<int, DragonDetailsPanel> panels, Gamestate gamestate)
    {
        Prepare(gamestate);
        return panels(1);
    }

    /// <summary>He has all his stars, and no hunger.</summary>
    public static DragonDetailsPanel GrownDragon(Func<int, DragonDetailsPanel> panels, Gamestate gamestate)
    {
        Prepare(gamestate);
        return panels(3);
    }

    public static DragonLeveledUpWindow DragonLeveledUpWindow(WindowStack windows, DragonsService dragons) =>
        new(windows, dragons.BuildDragon("emberwing", 19), dragons.BuildDragon("emberwing", 20));

    public static DragonLevelsInfoWindow DragonLevelsInfoWindow(WindowStack windows, DragonsService dragons) =>
        new(windows, dragons.GetDragonConfig("emberwing")!.GetStatsForAllLevels(), 24);

    public static object DragonSkillWindow(DragonSkillCards cards, DragonsService dragons)
    {
        var dragon = dragons.BuildDragon("emberwing", 12);
        return cards.Explain(dragon.SkillsData![2], dragon);
    }

    static void Prepare(Gamestate gamestate)
    {
        foreach (var dragon in (Dragon[])[new(1, "emberwing", 24), new(2, "mossback", 17), new(3, "sunhorn", 40)]) gamestate.DragonCollection.SetItem(dragon.Id, dragon);
        gamestate.GameItems.Add("fruit_4", 14);
        gamestate.GameItems.Add("meat_4", 14);
    }
}
