using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Heroes;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;
using Thornvale.Heroes.Details.TotalStats;
using static Thornvale.Client.Contracts.Heroes.HeroesSceneParameters;

namespace Thornvale.Heroes;

/// <summary>What a hero wears, and what he could wear. Whatever changes, also by a reply of the server, ends in <see cref="ValidateState"/>, and all is drawn anew.</summary>
public sealed class HeroesEquipmentPanel : SelectableModelBase, IHeroPanel, IChanges
{
    /// <summary>What a lesson points at.</summary>
    public enum HighlightMode { NONE, GEAR, EQUIP, UPGRADE, SET }

    readonly HeroesScene _heroesScene;
    readonly Gamestate _gamestate;
    readonly GearService _gearService;
    readonly ActiveFeaturesService _activeFeatures;
    readonly FilterWindowManager _filterWindows;
    readonly WindowStack _windowStack;
    readonly LocalizationManager _texts;
    readonly AnalyticsManager _analytics;
    readonly SignalBus _signalBus;
    readonly AutoEquipWindow _autoEquipWindow;
    readonly GearRerollStatsFlowHelper _reroll;
    readonly CustomButton _autoEquipButton, _removeAllGearButton;
    readonly List<int> _selectedToSell = [];

    public HeroesEquipmentPanel(HeroesScene heroesScene, Gamestate gamestate, GearService gearService, GearBag bag, GearDetails details,
        ActiveFeaturesService activeFeatures, FilterWindowManager filterWindows, WindowStack windowStack,
        ApplicationNavigation navigation, LocalizationManager texts, AnalyticsManager analytics, SignalBus signalBus, AutoEquipWindow autoEquipWindow,
        GearRerollStatsFlowHelper reroll, WebContent help)
    {
        (_heroesScene, _gamestate, _gearService, _activeFeatures, _filterWindows) = (heroesScene, gamestate, gearService, activeFeatures, filterWindows);
        (_windowStack, _texts, _analytics, _signalBus) = (windowStack, texts, analytics, signalBus);
        (_autoEquipWindow, _reroll, Bag, GearDetails, WebContent) = (autoEquipWindow, reroll, bag, details, help);
        help.SetTargetContent(WebViewHelpContent.ARTIFACTS);
        _autoEquipButton = new(AutoEquipGear, ButtonConfigHelper.Default("heroes.buttons.auto_equip"));
        _removeAllGearButton = new(() => GearDetails.RemoveAllGear(Hero!, Bag), ButtonConfigHelper.Default("heroes.advanced.gear.remove_all"));
        BottomBar = new("HEROES_GEAR", navigation, analytics, _autoEquipButton, _removeAllGearButton);
    }

    public IReadOnlyList<Mode> Modes => [Mode.EQUIPMENT];
    public Currency[] Currencies => _activeFeatures.IsFeatureActive(Features.POWER_UP_UPGRADE_GEAR_BOOSTER)
        ? [CurrencyType.POWER_UP_UPGRADE_GEAR_BOOSTER, CurrencyType.REROLL_RUNE, CurrencyType.COIN]
        : [CurrencyType.REROLL_RUNE, CurrencyType.COIN];
    public CustomActionBottomBar BottomBar { get; }
    object? IHeroPanel.BottomBar => BottomBar;
    public GearBag Bag { get; }
    public GearDetails GearDetails { get; }
    public WebContent WebContent { get; }

    public event Action? OnChange;

    public int HeroId { get; private set; }
    public Creature? Hero => GetHero(HeroId);
    public Creature? GetHero(int id) => _gamestate.HeroCollection.GetItem(id);
    public int SelectedGearId { get; private set; } = Equipment.EMPTY_SLOT;
    public Gear? SelectedGear => _gamestate.GearCollection.GetItem(SelectedGearId);
    /// <summary>The hero with the selected piece; nothing while he wears it.</summary>
    public Creature? PredictedHero { get; private set; }

    public bool SellModeActive { get; private set; }
    /// <summary>In the order in which the player has chosen them.</summary>
    public IReadOnlyList<int> SelectedToSell => _selectedToSell;
    public int TotalSellPrice => _selectedToSell.Select(_gamestate.GearCollection.GetItem).Sum(gear => gear == null ? 0 : _gearService.GetSellPrice(gear)?.Cost ?? 0);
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
        DisposeOnDeselect(_signalBus.Subscribe<OnGamestateChangedSignal>(ValidateState));
        ValidateState();
        _reroll.ResumeRerollProcess(CancelOnDeselect()).Forget(); // a choice that the player still has to make
    }

    public override void Deselected()
    {
        Bag.Leave();
        SellModeActive = false;
        base.Deselected();
    }

    public void ValidateState()
    {
        if (SelectedGear == null) SelectedGearId = Equipment.EMPTY_SLOT;
        _selectedToSell.RemoveAll(id => _gamestate.GearCollection.GetItem(id) is not { UsedBy: Gear.FREE });
        SellModeActive &= _selectedToSell.Count > 0;
        if (!SellModeActive) _selectedToSell.Clear();
        PredictedHero = Hero is { } hero && SelectedGear is { } gear && !SellModeActive && !hero.Equipment.HasEquipped(gear.Id) ? _gearService.Predict(hero, gear) : null;
        Bag.Refresh(SelectedGearId, _selectedToSell);
        _removeAllGearButton.Config.Enabled = Hero?.Equipment.Count() > 0;
        _autoEquipButton.Config.Enabled = !SellModeActive && Bag.Count > 0;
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
        if (!await _filterWindows.CreateGearFilterWindow(Bag.Filter.CurrentFilterSet).Choose()) return;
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
        var precious = _selectedToSell.Count(id => _gamestate.GearCollection.GetItem(id)?.Rarity >= CreatureRarity.EPIC);
        var question = new ConfirmWindow2(_windowStack)
        {
            Title = "heroes.advanced.gear.sell_confirm.header",
            Message = precious > 0 ? "heroes.advanced.gear.sell_confirm.precious" : "heroes.advanced.gear.sell_confirm.description",
            MessageParameters = [_texts.FormatAsNumber(_selectedToSell.Count), _texts.FormatAsNumber(precious)],
            Option1 = ButtonConfigHelper.EmptyCancel("heroes.advanced.gear.sell_confirm.cancel"),
            Option2 = ButtonConfigHelper.BuySoft(TotalSellPrice, "heroes.advanced.gear.sell_confirm.sell"),
        };
        if (await _windowStack.Ask(question) != ConfirmWindow2.ActionType.OPTION_2) return Result.Ok;
        var sold = _selectedToSell.Select(_gamestate.GearCollection.GetItem).OfType<Gear>().ToArray();
        var result = await _gearService.GearSell([.. _selectedToSell]);
        if (!result.Success || Hero is not { } hero) return result;
        foreach (var gear in sold) _analytics.Send(_analytics.GamePreparationEvents.SellGear(gear, hero.Id, hero.CreatureConfigId));
        return result;
    }

    // What leads on

    public Task ShowTotalStats() => _windowStack.Push(new HeroTotalStatsWindow2(_windowStack, Hero!, TransparentMode: false));

    public Task SwitchToHeroSelection() => _heroesScene.Open(new(Mode.SELECT_HERO, HeroId, Source: ChangeHeroPanelSource.GEAR));

    async Task AutoEquipGear()
    {
        _analytics.Send(_analytics.GamePreparationEvents.AutoEquipClicked("Equipment"));
        Bag.SetSeen(await _autoEquipWindow.Open(Hero!));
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
