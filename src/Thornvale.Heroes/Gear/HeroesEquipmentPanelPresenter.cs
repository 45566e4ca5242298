using Thornvale.Heroes.Details;
using Thornvale.Heroes.Sections;
using static Thornvale.Heroes.HeroesEquipmentPanel;

namespace Thornvale.Heroes;

public sealed class HeroesEquipmentPanelPresenter : PanelBase<HeroesEquipmentPanel>
{
    // The hero
    [SceneField] HeroStage _hero = null!;
    [SceneField] HeroEquipmentPresenter _equipment = null!;
    [SceneField] ActionButton _changeHero = null!;
    [SceneField] SignButton _heroTotalStats = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] TotalStatsPresenter _totalStats = null!;

    // The chosen piece
    [SceneField] SceneObject _chooseItem = null!, _gearContent = null!, _buttons = null!;
    [SceneField] GearInfoPresenter _gearInfo = null!;
    [SceneField] ActionButton _equip = null!, _remove = null!, _upgrade = null!, _sell = null!;
    [SceneField] Wearer _wearer = null!;

    // The bag
    [SceneField] LocalizableText _count = null!;
    [SceneField] EmptyPlace _empty = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] ActionButton _selectAll = null!;
    [SceneField] FiltersButton _filter = null!;
    [SceneField] SignButton _fold = null!;
    [SceneField] ItemSectionList _list = null!;

    // Selling
    [SceneField] SceneObject _sellBar = null!;
    [SceneField] LocalizableText _sellCount = null!;
    [SceneField] ActionButton _sellCancel = null!;
    [SceneField] GenericActionButton _sellConfirm = null!;

    [SceneField] LessonPointer _lesson = null!;
    [Inject] LocalizationManager _texts = null!;

    public override void Initialize()
    {
        base.Initialize();
        RegisterPresenter(model => model.WebContent, _help);
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_changeHero.Subscribe(Model.SwitchToHeroSelection));
        DisposeOnUnbind(_heroTotalStats.Subscribe(Model.ShowTotalStats));
        DisposeOnUnbind(_equip.Subscribe(() => Model.GearDetails.EquipGear(Model.Hero!, Model.SelectedGear!)));
        DisposeOnUnbind(_remove.Subscribe(() => Model.GearDetails.RemoveGear(Model.Hero!, Model.SelectedGear!, Model.Bag)));
        DisposeOnUnbind(_upgrade.Subscribe(() => Model.GearDetails.UpgradeGear(Model.Hero!, Model.SelectedGear!)));
        DisposeOnUnbind(_sell.Subscribe(Model.EnableSellModeAction));
        DisposeOnUnbind(_filter.Subscribe(Model.OpenFiltersWindow));
        DisposeOnUnbind(_selectAll.Subscribe(Model.SelectAllAction));
        DisposeOnUnbind(_fold.Subscribe(Model.SetAllSectionsExpand));
        DisposeOnUnbind(_sellCancel.Subscribe(Model.DisableSellModeAction));
        DisposeOnUnbind(_sellConfirm.Subscribe(Model.SellSelectedGear));
        _sort.Setup("", [.. GearSorter.Labels.Select((label, sort) => new DropdownChoice(label, () => Model.GearSortedByChangedAction((SortGearBy)sort)))],
            (int)Model.Bag.Sort, Model.InactiveSorts);
        (_list.Clicked, _list.TitleClicked) = (Model.SelectGearAction, Model.Fold);
        _equipment.Clicked = gear =>
        {
            Model.SelectGearAction(gear);
            return Task.CompletedTask;
        };
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        _lesson.PointAt(null);
        _hero.CleanUp();
    }

    void Refresh()
    {
        if (Model.Hero is not { } hero) return;
        _hero.Setup(hero);
        _equipment.Setup(hero.Equipment, Model.SelectedGearId, allowPlusIcon: false);
        _totalStats.Setup(hero, Model.PredictedHero);
        ShowPiece(hero);
        ShowBag();
        ShowSale();
        _list.LessonItem = Model.Highlight == HighlightMode.GEAR ? Model.HighlightGearId : null;
        if (Model.Highlight == HighlightMode.SET) _lesson.PointAt(_gearInfo.Object, beside: _equipment.Object);
        else _lesson.PointAt(Model.Highlight switch
        {
            HighlightMode.GEAR => _list.GetCell(Model.HighlightGearId),
            HighlightMode.EQUIP => _equip.Object,
            HighlightMode.UPGRADE => _upgrade.Object,
            _ => null,
        }, Model.Highlight == HighlightMode.GEAR ? TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER : TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER);
    }

    void ShowPiece(Creature hero)
    {
        var gear = Model.SelectedGear;
        _chooseItem.SetActive(gear == null);
        _gearContent.SetActive(gear != null);
        if (gear == null) return;
        _gearInfo.Setup(gear);
        bool worn = hero.Equipment.HasEquipped(gear.Id);
        _buttons.SetActive(!Model.SellModeActive);
        _equip.Object.SetActive(!worn);
        _remove.Object.SetActive(worn);
        _sell.Object.SetActive(gear.UsedBy == Gear.FREE);
        _wearer.Setup(worn ? null : Model.GetHero(gear.UsedBy));
    }

    void ShowBag()
    {
        var bag = Model.Bag;
        _count.SetParameters([_texts.FormatAsRawNumber(bag.Count), _texts.FormatAsRawNumber(bag.Capacity)]);
        _filter.On = bag.Filter.IsAnyFilterActive();
        _selectAll.LabelIds = Model.AllSelected ? "heroes.equipment_deselect_all.button" : "heroes.equipment_select_all.button";
        _fold.Rect.Rotation = bag.IsAnySectionExpanded ? 0 : 180;
        _empty.Object.SetActive(bag.Listed.Count == 0);
        _empty.NoteIds = bag.Filter.IsAnyFilterActive() ? "heroes.gear.nothing_passes" : "heroes.gear.empty";
        _list.Show(bag.Sections);
        _sort.UpdateInactive(Model.InactiveSorts, defaultElement: (int)SortGearBy.TYPE);
    }

    void ShowSale()
    {
        _sellBar.SetActive(Model.SellModeActive);
        _sellCount.SetParameters([_texts.FormatAsRawNumber(Model.SelectedToSell.Count)]);
        _sellConfirm.Setup(ButtonConfigHelper.BuySoft(Model.TotalSellPrice, "heroes.advanced.gear.sell"));
    }
}
