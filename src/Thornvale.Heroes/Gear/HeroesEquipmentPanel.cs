using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Heroes.Details.TotalStats;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes;

/// <summary>
/// What a hero wears, and what he could wear. Whatever changes, also by a reply of the server, ends in <see cref="ValidateState"/>, and all is
/// drawn anew.
/// </summary>
public sealed class HeroesEquipmentPanel(HeroesScene heroesScene, Gamestate gamestate, GearService gearService, GearBag bag, GearDetails details,
    ActiveFeaturesService activeFeatures, FilterWindowManager filterWindows, WindowStack windowStack, ApplicationNavigation navigation, LocalizationManager texts,
    AnalyticsManager analytics, SignalBus signalBus, AutoEquipWindow autoEquipWindow, GearRerollStatsFlowHelper reroll, WebContent help)
    : SelectableModelBase, IHeroPanel, IChanges
{
    /// <summary>What a lesson points at.</summary>
    public enum HighlightMode { NONE, GEAR, EQUIP, UPGRADE, SET }

    readonly List<int> _selectedToSell = [];

    CustomButton AutoEquipButton => field ??= new(AutoEquipGear, ButtonConfigHelper.Default("heroes.buttons.auto_equip"));
    CustomButton RemoveAllGearButton => field ??= new(() => GearDetails.RemoveAllGear(Hero!, Bag), ButtonConfigHelper.Default("heroes.advanced.gear.remove_all"));

    public IReadOnlyList<Mode> Modes => [Mode.EQUIPMENT];
    public Currency[] Currencies => activeFeatures.IsFeatureActive(Features.POWER_UP_UPGRADE_GEAR_BOOSTER)
        ? [CurrencyType.POWER_UP_UPGRADE_GEAR_BOOSTER, CurrencyType.REROLL_RUNE, CurrencyType.COIN]
        : [CurrencyType.REROLL_RUNE, CurrencyType.COIN];
    public CustomActionBottomBar BottomBar => field ??= new("HEROES_GEAR", navigation, analytics, AutoEquipButton, RemoveAllGearButton);
    object? IHeroPanel.BottomBar => BottomBar;
    public GearBag Bag { get; } = bag;
    public GearDetails GearDetails { get; } = details;
    public WebContent WebContent { get; } = help.SetTargetContent(WebViewHelpContent.ARTIFACTS);

    public event Action? OnChange;

    public int HeroId { get; private set; }
    public Creature? Hero => GetHero(HeroId);
    public Creature? GetHero(int id) => gamestate.HeroCollection.GetItem(id);
    public int SelectedGearId { get; private set; } = Equipment.EMPTY_SLOT;
    public Gear? SelectedGear => gamestate.GearCollection.GetItem(SelectedGearId);
    /// <summary>The hero with the selected piece; nothing while he wears it.</summary>
    public Creature? PredictedHero { get; private set; }

    public bool SellModeActive { get; private set; }
    /// <summary>In the order in which the player has chosen them.</summary>
    public IReadOnlyList<int> SelectedToSell => _selectedToSell;
    public int TotalSellPrice => _selectedToSell.Select(gamestate.GearCollection.GetItem).Sum(gear => gear == null ? 0 : gearService.GetSellPrice(gear)?.Cost ?? 0);
    public bool AllSelected => SellModeActive && _selectedToSell.Count == Bag.Listed.Count(gear => gear.UsedBy == Gear.FREE);

    /// <summary>Those that sort by a statistic for which the player doesn't look.</summary>
    public IReadOnlyList<int> InactiveSorts
    {
        get
        {
            var filter = Bag.Filter.CurrentFilterSet;
            return [.. filter.SelectedAdditionalStat == GearFilter.GearStats.NONE ? [(int)SortGearBy.SUB_STAT_1] : (int[])[],
                .. filter.SelectedAdditionalStat2 == GearFilter.GearStats.NONE ? [(int)SortGearBy.SUB_STAT_2] : (int[])[]];
        }
    }

    // Coming and going

    public void Initialize(HeroPlace place)
    {
        (HeroId, SelectedGearId) = (place.HeroId, place.ItemId);
        if (SelectedGear is { UsedBy: Gear.FREE } gear && !Bag.Filter.CheckFilters(gear)) Bag.Filter.Reset(); // the player comes for this one
        SetTutorialMode(HighlightMode.NONE);
    }

    public override void Selected()
    {
        DisposeOnDeselect(signalBus.Subscribe<OnGamestateChangedSignal>(ValidateState));
        ValidateState();
        reroll.ResumeRerollProcess(CancelOnDeselect()).Forget(); // a choice that the player still has to make
    }

    void IHeroPanel.Close()
    {
        Bag.Leave();
        SellModeActive = false;
    }

    public void ValidateState()
    {
        if (SelectedGear == null) SelectedGearId = Equipment.EMPTY_SLOT;
        _selectedToSell.RemoveAll(id => gamestate.GearCollection.GetItem(id) is not { UsedBy: Gear.FREE });
        SellModeActive &= _selectedToSell.Count > 0;
        if (!SellModeActive) _selectedToSell.Clear();
        PredictedHero = !SellModeActive && Hero is { } hero && SelectedGear is { } gear && !hero.Equipment.HasEquipped(gear.Id)
            ? gearService.Predict(hero, gear) : null;
        Bag.Refresh(SelectedGearId, _selectedToSell);
        RemoveAllGearButton.Config.Enabled = Hero?.Equipment.Count() > 0;
        AutoEquipButton.Config.Enabled = !SellModeActive && Bag.Count > 0;
        BottomBar.NotifyChanges();
        OnChange?.Invoke();
    }

    // The list

    /// <summary>A click on a piece, in the list or on the hero.</summary>
    public void SelectGearAction(int gearId)
    {
        if (SellModeActive && !_selectedToSell.Remove(gearId)) _selectedToSell.Add(gearId);
        SelectedGearId = gearId == SelectedGearId ? Equipment.EMPTY_SLOT : gearId;
        Bag.SetSeen(gearId);
        ValidateState();
        if (SelectedGear != null) OnGearSelected?.Invoke();
    }

    public void GearSortedByChangedAction(SortGearBy sort)
    {
        Bag.SortBy(sort);
        ValidateState();
    }

    public async Task OpenFiltersWindow()
    {
        if (!await filterWindows.CreateGearFilterWindow(Bag.Filter.CurrentFilterSet).Choose()) return;
        (SellModeActive, SelectedGearId) = (false, Equipment.EMPTY_SLOT);
        ValidateState();
    }

    public void Fold(string section)
    {
        Bag.Fold(section);
        ValidateState();
    }

    public void SetAllSectionsExpand()
    {
        Bag.FoldAll();
        ValidateState();
    }

    // Selling

    /// <summary>Begins with the selected piece.</summary>
    public void EnableSellModeAction()
    {
        _selectedToSell.Add(SelectedGearId);
        SellModeActive = true;
        ValidateState();
    }

    public void DisableSellModeAction()
    {
        SellModeActive = false;
        ValidateState();
    }

    public void SelectAllAction()
    {
        if (AllSelected) SellModeActive = false;
        else
        {
            _selectedToSell.Clear();
            _selectedToSell.AddRange(Bag.Listed.Where(gear => gear.UsedBy == Gear.FREE).Select(gear => gear.Id));
            SellModeActive = _selectedToSell.Count > 0;
            Bag.SetSeen(_selectedToSell);
        }
        ValidateState();
    }

    public async Task<Result> SellSelectedGear()
    {
        var precious = _selectedToSell.Count(id => gamestate.GearCollection.GetItem(id)?.Rarity >= CreatureRarity.EPIC);
        var question = new ConfirmWindow2(windowStack)
        {
            Title = "heroes.advanced.gear.sell_confirm.header",
            Message = precious > 0 ? "heroes.advanced.gear.sell_confirm.precious" : "heroes.advanced.gear.sell_confirm.description",
            MessageParameters = [texts.FormatAsNumber(_selectedToSell.Count), texts.FormatAsNumber(precious)],
            Option1 = ButtonConfigHelper.EmptyCancel("heroes.advanced.gear.sell_confirm.cancel"),
            Option2 = ButtonConfigHelper.BuySoft(TotalSellPrice, "heroes.advanced.gear.sell_confirm.sell"),
        };
        if (await windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var sold = _selectedToSell.Select(gamestate.GearCollection.GetItem).OfType<Gear>().ToArray();
        var result = await gearService.GearSell([.. _selectedToSell]);
        if (!result.Success || Hero is not { } hero) return result;
        foreach (var gear in sold) analytics.Send(analytics.GamePreparationEvents.SellGear(gear, hero.Id, hero.CreatureConfigId));
        return result;
    }

    // What leads on

    public Task ShowTotalStats() => windowStack.Push(new HeroTotalStatsWindow2(windowStack, Hero!, TransparentMode: false));

    public Task SwitchToHeroSelection() => heroesScene.Open(new(Mode.SELECT_HERO, HeroId, Source: ChangeHeroPanelSource.GEAR));

    async Task AutoEquipGear()
    {
        analytics.Send(analytics.GamePreparationEvents.AutoEquipClicked("Equipment"));
        Bag.SetSeen(await autoEquipWindow.Open(Hero!));
        ValidateState();
    }

    // Lessons

    /// <summary>The player has chosen a piece.</summary>
    public Action? OnGearSelected { get; set; }
    public HighlightMode Highlight { get; private set; }
    public int HighlightGearId { get; private set; } = Equipment.EMPTY_SLOT;

    /// <param name="gearId">The piece that the lesson is about.</param>
    public void SetTutorialMode(HighlightMode mode, int gearId = Equipment.EMPTY_SLOT)
    {
        (Highlight, HighlightGearId) = (mode, gearId);
        if (mode == HighlightMode.GEAR)
        {
            Bag.Filter.Reset(); // or the piece may be hidden
            ValidateState();
        }
        OnChange?.Invoke();
    }
}
