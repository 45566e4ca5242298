using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Collection;

/// <summary>All heroes who can fight, as the player wants to see them, and the places that are left.</summary>
public sealed class HeroesListPanel(
    HeroesScene heroesScene,
    HeroCollectionService heroes,
    HeroesSorter sorter,
    HeroTagService heroTags,
    SettingsManager settings,
    FilterWindowManager filterWindows,
    CreatureWindowManager creatureWindows,
    HeroPlaces places,
    ActiveFeaturesService activeFeatures,
    ApplicationNavigation navigation,
    NavigationManager navigationManager,
    SignalBus signalBus,
    Gamestate gamestate,
    GameConfig config) : SelectableModelBase, IHeroPanel
{
    const string HeroCollection = "HERO_COLLECTION";

    readonly HeroesFilter _filter = new(heroTags);
    readonly HeroesFilterOptionsSaver _filterOptions = new();

    public IReadOnlyList<Mode> Modes => [Mode.LIST];

    public event Action? OnChange;
    /// <summary>Others are listed now, from the beginning.</summary>
    public event Action? OnFilterChange;

    /// <summary>In the order in which the player sees them.</summary>
    public IReadOnlyList<int> SortedHeroesIds { get; private set; } = [];
    public IReadOnlyList<CollectionCard> Cards { get; private set; } = [];
    public int Count => heroes.GetCreaturesCount(0);
    public int Capacity => heroes.GetCapacity(0);
    public bool FilterApplied => _filter.IsAnyFilterActive();
    public SortHeroesBy Sort => (SortHeroesBy)settings.HeroesCollectionFilter is var saved && Enum.IsDefined(saved) ? saved : SortHeroesBy.POWER;

    /// <summary>A lesson points at this hero.</summary>
    public int? HighlightHeroId { get; private set; }

    public void SetTutorialMode(bool enabled, int heroId)
    {
        HighlightHeroId = enabled ? heroId : null;
        OnChange?.Invoke();
    }

    public void Initialize(HeroPlace place) => Refresh();

    public override void Selected()
    {
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(Refresh));
        Refresh();
    }

    public void SortBy(SortHeroesBy sort)
    {
        sorter.Report(sort, GamePreparationEvents.SortSource.HEROES_LIST);
        settings.SetPreference(SettingsManager.HEROES_COLLECTION_FILTER, (int)sort);
        Refresh();
        OnFilterChange?.Invoke();
    }

    public async Task OpenFiltersWindow()
    {
        if (!await filterWindows.CreateHeroesFilterWindowDefault(_filter.CurrentFilter, GamePreparationEvents.FiltersSource.HEROES_LIST, _filterOptions).Choose()) return;
        Refresh();
        OnFilterChange?.Invoke();
    }

    public Task SelectHero(int heroId) => heroesScene.OpenHeroDetailsAsync(heroId);
    public Task ShowDetailsWindow(int heroId) => HighlightHeroId != null ? Task.CompletedTask : creatureWindows.OpenPlayerHeroWindow(heroId, HeroCollection);
    public Task<Result> Expand() => places.Expand(storageIndex: 0);
    public void GoToShop() => navigation.OpenShop(ShopSceneParameters.Mode.SUBSCRIPTIONS);

    void Refresh()
    {
        var listed = sorter.SortHeroes(_filter.FilterCreatures([.. heroes.GetCreatures(0)], config.CreaturesConfig), Sort);
        SortedHeroesIds = listed.ConvertAll(hero => hero.Id);
        List<CollectionCard> cards = [.. listed.Select(hero => new OwnHero(hero)), .. Enumerable.Range(0, heroes.GetCapacityLeft(0)).Select(number => new FreePlace(number))];
        if (PrimeBonus > 0) cards.Add(new PrimePlaces(PrimeBonus));
        if (heroes.GetNextCollectionExtension(0) is { } next) cards.Add(new MorePlaces(next.MaxSlots - Capacity, new(next.cost.HardCurrency, "gold")));
        Cards = cards;
        OnChange?.Invoke();
    }

    /// <summary>How much more room subscribers have; 0 for who is one, or can't become one.</summary>
    int PrimeBonus => activeFeatures.IsFeatureActive("MORE_HERO_SLOTS_PRIME") && navigationManager.Exists(ApplicationFeatures.SHOP) &&
        gamestate.Commander.VipBoost is { Active: false } boost ? boost.AdditionalHeroSlotsBonus : 0;
}
