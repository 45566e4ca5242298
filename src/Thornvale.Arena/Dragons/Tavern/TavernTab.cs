using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>The tavern: who sits at the bar, how large it is, and the missions that its guests have.</summary>
public sealed class TavernTab(DragonsTavernService tavern, TavernMissionsList missions, TavernPass pass, Gamestate gamestate, WindowStack windows,
    LocalizationManager texts, SignalBus signals)
    : SelectableModelBase, IChanges
{
    const int Places = 5;

    /// <summary>What a lesson speaks of.</summary>
    public enum HighlightType { NONE, ADVENTURE_LEVEL, MISSION, DIFFICULTY, REWARDS, REROLL, SELECT_TEAM, PROGRESS, CLAIM }

    public event Action? OnChange;

    public TavernMissionsList MissionsList => missions;
    public bool PassActive => pass.Active;
    public bool CanBuyPass => pass.CanBuy && !missions.TutorialEnabled;
    public int AdventureLevel => tavern.AdventureLevel;
    public int MaxAdventureLevel => tavern.MaxAdventureLevel;
    public bool MaxLevelReached => AdventureLevel >= MaxAdventureLevel;
    public int FinishedMissionsCount => tavern.CompletedMissionsCount;
    public int RequiredMissionsCount => tavern.RequiredMissionsCountToNextAdventureLevel;

    /// <summary>The level that the tavern has just reached, until the player has seen it; 0 for none.</summary>
    public int NewLevel { get; private set; }
    public HighlightType Highlight { get; private set; }

    /// <summary>The best of those who are home.</summary>
    public IEnumerable<string> Guests => Home.OrderByDescending(hero => hero.Power).Select(hero => hero.AppearanceId).Distinct().Take(Places);

    /// <summary>Enough heroes are home.</summary>
    public bool HasTeamFor(TavernMissionData mission) => Home.Count() >= mission.Config.RequiredHeroesCount;

    IEnumerable<Creature> Home => gamestate.HeroCollection.AllItems.Where(hero => !hero.LockedBy.Contains(CapturingFeature.TAVERN_MISSION));

    public override void Selected()
    {
        missions.Selected();
        tavern.NewLevelReached += ShowNewLevel;
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(() => OnChange?.Invoke()));
    }

    public override void Deselected()
    {
        tavern.NewLevelReached -= ShowNewLevel;
        missions.Deselected();
        base.Deselected();
    }

    public void SetHighlight(HighlightType highlight)
    {
        Highlight = highlight;
        OnChange?.Invoke();
    }

    public void NewLevelShown() => NewLevel = 0;

    void ShowNewLevel()
    {
        NewLevel = AdventureLevel;
        OnChange?.Invoke();
    }

    public Task UnlockTavernPass() => pass.Buy();

    /// <summary>What each level brings.</summary>
    public Task ShowInfo() => windows.Push(new GenericContentWindow(windows)
    {
        Title = "tavern.levels_window.header",
        Content = new DetailCard("tavern.levels_window.title")
        {
            Description = texts.GetText("tavern.levels_window.description"),
            Levels = [.. tavern.TavernLevels.Select(level => new DetailLevel(level.AdventureLevel, Describe(level), level.AdventureLevel <= AdventureLevel))],
        },
        Option1 = ButtonConfigHelper.Ok("window.button.ok"),
    });

    string Describe(TavernLevelConfig level) => texts.GetText(level.MissionsToLevelUp > 0 ? "tavern.levels_window.level" : "tavern.levels_window.last_level",
        $"{level.MissionsSlots}", $"{level.UnlockDifficulty}", $"{level.MissionsToLevelUp}");
}
