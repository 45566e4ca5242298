using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Sections;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes.Relics;

/// <summary>A hero's relic, and those that he could wear.</summary>
public sealed class HeroesRelicsPanel(HeroesScene heroesScene, Gamestate gamestate, RelicsService relics, RelicActions actions, RelicSorter sorter,
    FilterWindowManager filterWindows, ToastManager2 toastManager, ItemLooks looks, ActiveFeaturesService activeFeatures, SignalBus signalBus,
    ApplicationNavigation navigation, AnalyticsManager analytics, MainLoop loop, WebContent help) : SelectableModelBase, IHeroPanel, IChanges
{
    /// <summary>Seconds in which a second click belongs to the first.</summary>
    const float DoubleClick = .5f;
    const string Available = "hero.relics.available_relics.label", Unavailable = "hero.relics.unavailable_relics.label";

    readonly RelicFilterSet _filter = new();
    readonly HashSet<string> _folded = [];

    CustomButton SellButton => field ??=
        new(() => actions.Sell(SelectedRelic!.Value, Hero!), ButtonConfigHelper.EmptyCancel("heroes.advanced.gear.sell"), ExplainNoChoice);
    CustomButton UpgradeButton => field ??= new(() => actions.Upgrade(SelectedRelicId), ButtonConfigHelper.Default("heroes.advanced.gear.upgrade"), ExplainNoChoice);
    CustomButton EquipButton => field ??= new(ChangeRelicAction, ButtonConfigHelper.Default("heroes.advanced.gear.equip"), EquipRelicDisabled);

    public IReadOnlyList<Mode> Modes => activeFeatures.IsFeatureActive(Features.RELICS) ? [Mode.RELICS] : [];
    public Currency[] Currencies => [CurrencyType.RELIC_UPGRADE_MATERIAL];
    public CustomActionBottomBar BottomBar => field ??= new("HERO_RELICS", navigation, analytics, SellButton, UpgradeButton, EquipButton);
    object? IHeroPanel.BottomBar => BottomBar;
    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.RELICS);

    public event Action? OnChange;

    public int HeroId { get; private set; }
    public Creature? Hero => GetHero(HeroId);
    public Creature? GetHero(int id) => gamestate.HeroCollection.GetItem(id);
    public RelicData? EquippedRelic => Hero?.Relic is { } relic ? relics.GetRelic(relic.Id) : null;
    public bool CanEquipRelic => Hero is { } hero && relics.CanHeroEquipRelic(hero);

    public int SelectedRelicId { get; private set; } = RelicData.Nobody;
    public RelicData? SelectedRelic => relics.GetRelic(SelectedRelicId);
    bool IsWornHere => SelectedRelic?.UsedBy == HeroId;

    public IReadOnlyList<ItemSection> Sections { get; private set; } = [];
    public SortRelicBy SortingOption { get; private set; }
    public bool AreFiltersEnabled => _filter.IsActive();
    public int Count => relics.UnusedCount;
    public int Capacity => relics.Capacity;

    public void Initialize(HeroPlace place)
    {
        (HeroId, SelectedRelicId) = (place.HeroId, place.ItemId);
        if (SelectedRelicId >= 0) relics.SetRelicAsSeen(SelectedRelicId);
        UpdateState();
    }

    public override void Selected()
    {
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(UpdateState));
        UpdateState();
    }

    void IHeroPanel.Close() => _folded.Clear();

    void UpdateState()
    {
        if (Hero is not { } hero) return;
        var selected = SelectedRelic;
        if (selected == null) SelectedRelicId = RelicData.Nobody;
        var news = relics.GetNewRelics();
        var listed = sorter.Sort(relics.GetRelics().Where(relic => _filter.Passes(relic, relics.IsAvailable(relic, hero))), SortingOption);
        Sections =
        [
            .. listed.GroupBy(relic => _filter.IsActive() ? "" : relics.IsAvailable(relic, hero) ? Available : Unavailable)
                .OrderByDescending(section => section.Key == Available)
                .Select(section => new ItemSection(section.Key, [.. section.Select(Show)], !_folded.Contains(section.Key)) { TitleIds = section.Key }),
        ];
        SellButton.Config.Enabled = UpgradeButton.Config.Enabled = selected != null;
        EquipButton.Config.Enabled = selected is { } chosen && (IsWornHere || CanEquipRelic && relics.IsAvailable(chosen, hero));
        EquipButton.Config.Label = IsWornHere ? "heroes.advanced.gear.remove" : "heroes.advanced.gear.equip";
        BottomBar.NotifyChanges();
        OnChange?.Invoke();

        SectionItem Show(RelicData relic) => new(relic.CollectionId, looks.OfRelic(relic.Config.RelicId, relic.Level))
        {
            IsSelected = relic.CollectionId == SelectedRelicId, IsNew = news.Contains(relic.CollectionId), IsWorn = relic.UsedBy >= 0,
        };
    }

    /// <summary>A second click takes the choice back.</summary>
    public void SelectRelicAction(int relicId)
    {
        SelectedRelicId = relicId == SelectedRelicId ? RelicData.Nobody : relicId;
        if (SelectedRelicId >= 0) relics.SetRelicAsSeen(relicId);
        UpdateState();
    }

    public void SelectEquippedRelic()
    {
        if (EquippedRelic is { } relic) SelectRelicAction(relic.CollectionId);
    }

    public void OpenRelicDetailsWindow(int relicId) => actions.ShowDetails(relicId).Forget();

    public void SortOptionChanged(SortRelicBy sort)
    {
        SortingOption = sort;
        UpdateState();
    }

    public async Task OpenFilterWindow()
    {
        if (!await filterWindows.CreateRelicFilterWindow(_filter, areSpecialFiltersActive: true).Choose()) return;
        SelectedRelicId = RelicData.Nobody;
        UpdateState();
    }

    public void Fold(string section)
    {
        if (!_folded.Remove(section)) _folded.Add(section);
        UpdateState();
    }

    public Task SwitchToHeroSelection() => heroesScene.Open(new(Mode.SELECT_HERO, HeroId, Source: ChangeHeroPanelSource.RELIC));

    /// <summary>Then the button offers the opposite, and whoever clicks twice hasn't meant that.</summary>
    async Task<Result> ChangeRelicAction()
    {
        var result = await (IsWornHere ? actions.TakeOff(SelectedRelic!.Value, Hero!) : actions.Equip(SelectedRelic!.Value, Hero!));
        if (result.Success) await loop.Delay(DoubleClick);
        return result;
    }

    void ExplainNoChoice() => toastManager.Show(new Toast { Description = "hero.relics.choose_relic.toast" });

    void EquipRelicDisabled()
    {
        if (SelectedRelic is not { } relic) ExplainNoChoice();
        else if (!CanEquipRelic) toastManager.Show(new Toast { Description = "hero.relics.hero_too_weak.toast" });
        else actions.ShowMismatch(relic, Hero!).Forget();
    }
}
