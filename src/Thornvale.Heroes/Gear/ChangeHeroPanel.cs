using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Settings;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes;

/// <summary>Leads from one hero's gear or relic to another's, without the way over the list.</summary>
public sealed class ChangeHeroPanel(HeroesScene heroesScene, HeroCollectionService heroes, HeroesSorter sorter, HeroTagService heroTags,
    FilterWindowManager filterWindows, CreatureWindowManager creatureWindows, SettingsManager settings, BackButtonManager backButtonManager,
    ApplicationNavigation navigation, RelicsService relics, GameConfig config, SignalBus signalBus, AnalyticsManager analytics, WebContent help)
    : SelectableModelBase, IHeroPanel, IChanges
{
    readonly HeroesFilter _filter = new(heroTags, config);
    readonly HeroesFilterOptionsSaver _filterOptions = new();

    public IReadOnlyList<Mode> Modes => [Mode.SELECT_HERO];
    public Currency[] Currencies => [CurrencyType.COIN];
    public CustomActionBottomBar BottomBar => field ??= new("CHANGE_HERO", navigation, analytics,
        new CustomButton(() => Leave(), ButtonConfigHelper.Default("heroes.buttons.save_hero")));
    object? IHeroPanel.BottomBar => BottomBar;
    public WebContent WebContent { get; } = help;

    public event Action? OnChange;
    /// <summary>Others are listed now, from the beginning.</summary>
    public event Action? OnFilterChange;

    public ChangeHeroPanelSource From { get; private set; }
    public int HeroId { get; private set; }
    public Creature? Hero => heroes.GetCreature(HeroId);
    public RelicData? HeroRelic => Hero?.Relic is { } relic ? relics.GetRelic(relic.Id) : null;
    public bool CanEquipRelic => Hero is { } hero && relics.CanHeroEquipRelic(hero);
    public IReadOnlyList<Creature> FilteredHeroes { get; private set; } = [];
    public bool IsAnyFilterActive => _filter.IsAnyFilterActive();
    /// <summary>The same as where heroes are raised.</summary>
    public SortHeroesBy Sort => (SortHeroesBy)settings.HeroesLevelUpFilter is var saved && Enum.IsDefined(saved) ? saved : SortHeroesBy.POWER;

    public void Initialize(HeroPlace place)
    {
        (HeroId, From) = (place.HeroId, place.Source);
        WebContent.SetTargetContent(From == ChangeHeroPanelSource.GEAR ? WebViewHelpContent.ARTIFACTS : WebViewHelpContent.RELICS);
    }

    public override void Selected()
    {
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(ValidateState));
        _filterOptions.Reset();
        ValidateState();
    }

    void ValidateState()
    {
        FilteredHeroes = sorter.SortHeroes(_filter.FilterCreatures([.. heroes.GetCreatures()]), Sort);
        OnChange?.Invoke();
    }

    public void HeroesSortedByChangedAction(SortHeroesBy sort)
    {
        sorter.Report(sort, GamePreparationEvents.SortSource.CHANGE_HERO);
        settings.SetPreference(SettingsManager.HEROES_LEVELUP_FILTER, (int)sort);
        ValidateState();
        OnFilterChange?.Invoke();
    }

    public async Task OpenFiltersWindow()
    {
        var window = filterWindows.CreateHeroesFilterWindowDefault(_filter.CurrentFilter, GamePreparationEvents.FiltersSource.CHANGE_HERO, _filterOptions);
        if (!await window.Choose()) return;
        ValidateState();
        OnFilterChange?.Invoke();
    }

    public void SelectHero(int heroId)
    {
        HeroId = heroId;
        OnChange?.Invoke();
    }

    public Task ShowDetailsWindow(int heroId) => creatureWindows.OpenPlayerHeroWindow(heroId, CreatureWindowLocation.EQUIPMENT_CHANGE_HERO);
    public void GoBack() => navigation.GoBack();

    /// <summary>To the chosen hero's page. Going back from there doesn't lead here.</summary>
    /// <param name="itemId">The piece of gear, or the relic, to begin with.</param>
    public Task Leave(int itemId = -1)
    {
        if (Hero is not { } hero) return Task.CompletedTask;
        analytics.Send(analytics.GamePreparationEvents.EquipmentChangeHero(hero.Id, hero.CreatureConfigId));
        if (backButtonManager.HasActions) backButtonManager.Pop();
        return heroesScene.Open(new(From == ChangeHeroPanelSource.GEAR ? Mode.EQUIPMENT : Mode.RELICS, HeroId, itemId), pushBack: false);
    }
}
