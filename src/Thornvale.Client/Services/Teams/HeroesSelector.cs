using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Services.Teams;

/// <summary>One of the player's heroes in the list from which a team is chosen.</summary>
/// <param name="IsChosen">He is in the team already.</param>
/// <param name="Locks">Why he can't be taken. A tap tells of the first one.</param>
public sealed record HeroChoice(Creature Hero, bool IsChosen, IReadOnlyList<CapturingFeature> Locks);

/// <summary>The heroes from whom a team is chosen: which are listed, in which order, and who can't come.</summary>
public sealed class HeroesSelector(HeroCollectionService heroes, HeroesSorter sorter, SettingsManager settings, HeroTagService heroTags, GameConfig config,
    FilterWindowManager filterWindows, StorageChoice storage, TeamRules rules)
{
    readonly HeroesFilter _filter = new(heroTags, config);
    readonly HeroesFilterOptionsSaver _filterOptions = new();
    int[] _team = [];

    public event Action? OnChange;
    /// <summary>Others are listed now, or in another order, from the beginning.</summary>
    public event Action? OnFilterChange;

    public IReadOnlyList<HeroChoice> FilteredHeroes { get; private set; } = [];

    /// <summary>The colours that are listed; none stands for all.</summary>
    public IReadOnlySet<TileColor> Colors => _filter.CurrentFilter.SelectedColors;
    public bool FilterEnabled => _filter.IsAnyFilterActive();

    public StorageChoice Storage => storage;

    public SortHeroesBy Sort => (SortHeroesBy)settings.GetPreference(rules.Order) is var saved && Enum.IsDefined(saved) ? saved : SortHeroesBy.POWER;

    public void SetupHeroInTeam(IEnumerable<int> team)
    {
        _team = [.. team];
        FilterSortHeroes();
    }

    public void SortBy(SortHeroesBy sort)
    {
        sorter.Report(sort, rules.Source.Sort);
        settings.SetPreference(rules.Order, (int)sort);
        ListAnew();
    }

    public void ToggleColor(TileColor color)
    {
        var colors = _filter.CurrentFilter.SelectedColors;
        if (!colors.Remove(color)) colors.Add(color);
        ListAnew();
    }

    public async Task OpenFiltersWindow()
    {
        var window = filterWindows.CreateHeroesFilterWindowDefault(_filter.CurrentFilter, rules.Source.Filters, _filterOptions);
        if (await window.Choose()) ListAnew();
    }

    /// <summary>Lists everybody again.</summary>
    public void ClearFilter()
    {
        _filter.Reset();
        ListAnew();
    }

    public async Task ToggleStorage()
    {
        if (await storage.Ask()) ListAnew();
    }

    void ListAnew()
    {
        FilterSortHeroes();
        OnFilterChange?.Invoke();
    }

    void FilterSortHeroes()
    {
        var listed = _filter.FilterCreatures([.. storage.Heroes.Where(rules.IsListed)]);
        FilteredHeroes = sorter.SortHeroes(listed, Sort).ConvertAll(hero => new HeroChoice(hero, _team.Contains(hero.Id), LocksForHero(hero)));
        OnChange?.Invoke();
    }

    List<CapturingFeature> LocksForHero(Creature hero)
    {
        var found = new List<CapturingFeature>(hero.LockedBy) { rules.OtherLock(hero) };
        if (hero.Level >= config.AscensionMaxLevelConfig.GetMaxLevelForAscension(hero.Ascension)) found.Add(CapturingFeature.HERO_LEVEL_MAXED);
        if (heroes.GetCreatures(_team).Exists(other => other.Id != hero.Id && other.CreatureConfigId == hero.CreatureConfigId))
            found.Add(CapturingFeature.HERO_DUPLICATE);
        if (!_team.Contains(hero.Id) && !_team.Contains(-1)) found.Add(CapturingFeature.TEAM_FULL);
        return [.. found.Where(reason => rules.Locks.Contains(reason) && !rules.Permits(hero, reason))
            .OrderBy(reason => reason != CapturingFeature.TRAINING_ARENA)]; // before he is back, nothing else helps
    }
}
