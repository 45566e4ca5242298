using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;
using Thornvale.Heroes.Sections;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Relics;

/// <summary>A hero's relic, and those that he could wear.</summary>
public sealed class HeroesRelicsPanel : SelectableModelBase, IHeroPanel, IChanges
{
    const string Available = "hero.relics.available_relics.label", Unavailable = "hero.relics.unavailable_relics.label";

    readonly HeroesScene _heroesScene;
    readonly Gamestate _gamestate;
    readonly RelicsService _relics;
    readonly RelicActions _actions;
    readonly RelicSorter _sorter;
    readonly FilterWindowManager _filterWindows;
    readonly ToastManager2 _toastManager;
    readonly ItemLooks _looks;
    readonly ActiveFeaturesService _activeFeatures;
    readonly SignalBus _signalBus;
    readonly CustomButton _sellButton, _upgradeButton, _equipButton;
    readonly RelicFilterSet _filter = new();
    readonly HashSet<string> _folded = [];

    public HeroesRelicsPanel(HeroesScene heroesScene, Gamestate gamestate, RelicsService relics, RelicActions actions, RelicSorter sorter, FilterWindowManager filterWindows,
        ToastManager2 toastManager, ItemLooks looks, ActiveFeaturesService activeFeatures,
        SignalBus signalBus, ApplicationNavigation navigation, AnalyticsManager analytics, WebContent help)
    {
        (_heroesScene, _gamestate, _relics, _actions, _sorter, _filterWindows) = (heroesScene, gamestate, relics, actions, sorter, filterWindows);
        (_toastManager, _looks, _activeFeatures, _signalBus, WebContent) = (toastManager, looks, activeFeatures, signalBus, help);
        help.SetTargetContent(WebViewHelpContent.RELICS);
        _sellButton = new(() => _actions.Sell(SelectedRelic!.Value, Hero!), ButtonConfigHelper.EmptyCancel("heroes.advanced.gear.sell"), ExplainNoChoice);
        _upgradeButton = new(() => _actions.Upgrade(SelectedRelicId), ButtonConfigHelper.Default("heroes.advanced.gear.upgrade"), ExplainNoChoice);
        _equipButton = new(ChangeRelicAction, ButtonConfigHelper.Default("heroes.advanced.gear.equip"), EquipRelicDisabled);
        BottomBar = new("HERO_RELICS", navigation, analytics, _sellButton, _upgradeButton, _equipButton);
    }

    public IReadOnlyList<Mode> Modes => _activeFeatures.IsFeatureActive(Features.RELICS) ? [Mode.RELICS] : [];
    public Currency[] Currencies => [CurrencyType.RELIC_UPGRADE_MATERIAL];
    public CustomActionBottomBar BottomBar { get; }
    object? IHeroPanel.BottomBar => BottomBar;
    public WebContent WebContent { get; }

    public event Action? OnChange;

    public int HeroId { get; private set; }
    public Creature? Hero => GetHero(HeroId);
    public Creature? GetHero(int id) => _gamestate.HeroCollection.GetItem(id);
    public RelicData? EquippedRelic => Hero?.Relic is { } relic ? _relics.GetRelic(relic.Id) : null;
    public bool CanEquipRelic => Hero is { } hero && _relics.CanHeroEquipRelic(hero);

    public int SelectedRelicId { get; private set; } = RelicData.Nobody;
    public RelicData? SelectedRelic => _relics.GetRelic(SelectedRelicId);
    bool IsWornHere => SelectedRelic?.UsedBy == HeroId;

    public IReadOnlyList<ItemSection> Sections { get; private set; } = [];
    public SortRelicBy SortingOption { get; private set; }
    public bool AreFiltersEnabled => _filter.IsActive();
    public int Count => _relics.UnusedCount;
    public int Capacity => _relics.Capacity;

    public void Initialize(HeroPlace place)
    {
        (HeroId, SelectedRelicId) = (place.HeroId, place.ItemId);
        if (SelectedRelicId >= 0) _relics.SetRelicAsSeen(SelectedRelicId);
        UpdateState();
    }

    public override void Selected()
    {
        DisposeOnDeselect(_signalBus.Subscribe<OnGamestateChangedSignal>(UpdateState));
        UpdateState();
    }

    public override void Deselected()
    {
        _folded.Clear();
        base.Deselected();
    }

    void UpdateState()
    {
        if (Hero is not { } hero) return;
        var selected = SelectedRelic;
        if (selected == null) SelectedRelicId = RelicData.Nobody;
        var news = _relics.GetNewRelics();
        var listed = _sorter.Sort(_relics.GetRelics().Where(relic => _filter.Passes(relic, _relics.IsAvailable(relic, hero))), SortingOption);
        Sections =
        [
            .. listed.GroupBy(relic => _filter.IsActive() ? "" : _relics.IsAvailable(relic, hero) ? Available : Unavailable)
                .OrderByDescending(section => section.Key == Available)
                .Select(section => new ItemSection(section.Key, [.. section.Select(Show)], !_folded.Contains(section.Key)) { TitleIds = section.Key }),
        ];
        _sellButton.Config.Enabled = _upgradeButton.Config.Enabled = selected != null;
        _equipButton.Config.Enabled = selected is { } chosen && (IsWornHere || CanEquipRelic && _relics.IsAvailable(chosen, hero));
        _equipButton.Config.Label = IsWornHere ? "heroes.advanced.gear.remove" : "heroes.advanced.gear.equip";
        BottomBar.NotifyChanges();
        OnChange?.Invoke();

        SectionItem Show(RelicData relic) => new(relic.CollectionId, _looks.OfRelic(relic.Config.RelicId, relic.Level))
        {
            IsSelected = relic.CollectionId == SelectedRelicId, IsNew = news.Contains(relic.CollectionId), IsWorn = relic.UsedBy >= 0,
        };
    }

    /// <summary>A second click takes the choice back.</summary>
    public void SelectRelicAction(int relicId)
    {
        SelectedRelicId = relicId == SelectedRelicId ? RelicData.Nobody : relicId;
        if (SelectedRelicId >= 0) _relics.SetRelicAsSeen(relicId);
        UpdateState();
    }

    public void SelectEquippedRelic()
    {
        if (EquippedRelic is { } relic) SelectRelicAction(relic.CollectionId);
    }

    public void OpenRelicDetailsWindow(int relicId) => _actions.ShowDetails(relicId).Forget();

    public void SortOptionChanged(SortRelicBy sort)
    {
        SortingOption = sort;
        UpdateState();
    }

    public async Task OpenFilterWindow()
    {
        if (!await _filterWindows.CreateRelicFilterWindow(_filter, areSpecialFiltersActive: true).Choose()) return;
        SelectedRelicId = RelicData.Nobody;
        UpdateState();
    }

    public void Fold(string section)
    {
        if (!_folded.Remove(section)) _folded.Add(section);
        UpdateState();
    }

    public Task SwitchToHeroSelection() => _heroesScene.Open(new(Mode.SELECT_HERO, HeroId, Source: ChangeHeroPanelSource.RELIC));

    Task<Result> ChangeRelicAction() => IsWornHere ? _actions.TakeOff(SelectedRelic!.Value, Hero!) : _actions.Equip(SelectedRelic!.Value, Hero!);

    void ExplainNoChoice() => _toastManager.Show(new Toast { Description = "hero.relics.choose_relic.toast" });

    void EquipRelicDisabled()
    {
        if (SelectedRelic is not { } relic) ExplainNoChoice();
        else if (!CanEquipRelic) _toastManager.Show(new Toast { Description = "hero.relics.hero_too_weak.toast" });
        else _actions.ShowMismatch(relic, Hero!).Forget();
    }
}
