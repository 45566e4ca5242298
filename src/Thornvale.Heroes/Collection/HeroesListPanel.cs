using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Resources;
using Thornvale.Client.Services.Settings;
using Thornvale.Heroes.Collection.Storages;
using Thornvale.Heroes.Index;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Collection;

/// <summary>All heroes of the player as he wants to see them: those who can fight on one tab, those who wait in a storage on the other.</summary>
public sealed class HeroesListPanel : SelectableModelBase, IHeroPanel, IChanges
{
    readonly HeroesScene _heroesScene;
    readonly HeroCollectionService _heroes;
    readonly HeroesSorter _sorter;
    readonly SettingsManager _settings;
    readonly FilterWindowManager _filterWindows;
    readonly SignalBus _signalBus;
    readonly ConditionalPanelManager _overlays;
    readonly HeroResourcesTopBar _resources;
    readonly FeatureGuide _guide;
    readonly RedDots _redDots;
    readonly HeroesFilter _filter;
    readonly HeroesFilterOptionsSaver _filterOptions = new();

    public HeroesListPanel(HeroesScene heroesScene, MainCollectionTab collection, StorageTab storage,
        HeroCollectionService heroes, HeroesSorter sorter, HeroTagService heroTags,
        SettingsManager settings, FilterWindowManager filterWindows, SignalBus signalBus, WebContent help, ConditionalPanelManager overlays,
        HeroResourcesTopBar resources, FeatureGuide guide, RedDots redDots, GameConfig config)
    {
        (_heroesScene, MainCollectionTab, StorageTab, _heroes, _sorter, _settings) = (heroesScene, collection, storage, heroes, sorter, settings);
        (_filterWindows, _signalBus, WebContent, _overlays, _resources) = (filterWindows, signalBus, help, overlays, resources);
        (_guide, _redDots, _filter, ActiveTab) = (guide, redDots, new(heroTags, config), collection);
        help.SetTargetContent(WebViewHelpContent.HEROES);
        storage.OtherStorageChosen += () => Refresh(fromTheBeginning: true);
    }

    public IReadOnlyList<Mode> Modes => [Mode.LIST, Mode.STORAGE];
    object? IHeroPanel.BottomBar => ActiveTab == StorageTab ? StorageTab.BottomBar : null;

    public event Action? OnChange;

    public MainCollectionTab MainCollectionTab { get; }
    public StorageTab StorageTab { get; }
    /// <summary>One of the two.</summary>
    public object ActiveTab { get; private set; }
    public WebContent WebContent { get; }

    /// <summary>Those who can fight, in the order in which the player sees them.</summary>
    public IReadOnlyList<int> SortedHeroesIds => GetHeroes(0).ConvertAll(hero => hero.Id);
    public bool HasStorages => _heroes.StoragesCount > 1;
    public bool FilterApplied => _filter.IsAnyFilterActive();
    public SortHeroesBy Sort => (SortHeroesBy)_settings.HeroesCollectionFilter is var saved && Enum.IsDefined(saved) ? saved : SortHeroesBy.POWER;

    public void Initialize(HeroPlace place)
    {
        ActiveTab = place.Mode == Mode.STORAGE && HasStorages ? StorageTab : MainCollectionTab;
        StorageTab.DeselectAll();
        Refresh();
    }

    void IHeroPanel.Leave() => _filter.Reset();

    public override void Selected()
    {
        DisposeOnDeselect(_signalBus.Subscribe<OnGamestateChangedSignal>(() => Refresh()));
        _overlays.ShowOverlay(_resources).Forget();
        _filterOptions.Reset();
        Refresh();
    }

    public override void Deselected()
    {
        _overlays.HideOverlay(_resources).Forget();
        base.Deselected();
    }

    /// <summary>The book has something that the player has not looked up yet.</summary>
    public bool HasNewsInIndex => _redDots.IsOn(IndexModule.Index);
    public Task OpenIndex() => _guide.Visit(IndexModule.Index, "HeroesList");

    public Task SwitchTab(object tab) => tab == StorageTab ? _heroesScene.OpenStorageAsync() : _heroesScene.OpenListAsync(pushBack: false);

    public void SortBy(SortHeroesBy sort)
    {
        _sorter.Report(sort, GamePreparationEvents.SortSource.HEROES_LIST);
        _settings.SetPreference(SettingsManager.HEROES_COLLECTION_FILTER, (int)sort);
        Refresh(fromTheBeginning: true);
    }

    public async Task OpenFiltersWindow()
    {
        if (await _filterWindows.CreateHeroesFilterWindowDefault(_filter.CurrentFilter, GamePreparationEvents.FiltersSource.HEROES_LIST, _filterOptions).Choose())
            Refresh(fromTheBeginning: true);
    }

    /// <param name="fromTheBeginning">Others are listed now.</param>
    void Refresh(bool fromTheBeginning = false)
    {
        var fighting = GetHeroes(0);
        MainCollectionTab.Show(fighting, fromTheBeginning);
        StorageTab.Show(fighting, GetHeroes(StorageTab.ActiveStorage), fromTheBeginning);
        OnChange?.Invoke();
    }

    List<Creature> GetHeroes(int storage) => _sorter.SortHeroes(_filter.FilterCreatures([.. _heroes.GetCreatures(storage)]), Sort);
}
