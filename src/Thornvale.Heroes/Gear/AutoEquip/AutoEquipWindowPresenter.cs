using Thornvale.Heroes.Details;

namespace Thornvale.Heroes;

public sealed class AutoEquipWindowPresenter : WindowPresenter<AutoEquipWindow>
{
    [SceneField] HeroEquipmentPresenter _current = null!, _predicted = null!;
    [SceneField] Template _mark = null!;
    [SceneField] TotalStatsPresenter _totalStats = null!;
    [SceneField] SceneObject _better = null!, _arrows = null!, _loading = null!, _mostOptimalHint = null!;
    [SceneField] Text _priceNote = null!;
    [SceneField] GenericActionButton _optimize = null!;
    [SceneField] ActionButton _cancel = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    readonly List<AutoEquipMark> _marks = [];

    public override void Initialize()
    {
        base.Initialize();
        RegisterPresenter(model => model.WebContent, _help);
        foreach (var slot in AutoEquipService.GearSlotTypes) _marks.Add(_mark.Instantiate<AutoEquipMark>(_predicted.GetSlot(slot)!.Object));
    }

    protected override void Close() => Model.CloseWindow();

    protected override void BindModel()
    {
        base.BindModel();
        var cancel = CancelOnUnbind();
        _current.Setup(Model.Creature.Equipment, allowPlusIcon: false);
        _current.Clicked = _current.LongPressed = Model.OpenDetailWindow;
        _predicted.LongPressed = Model.OpenDetailWindow;
        _predicted.Clicked = gear => Model.OnPredictedGearClicked(gear, cancel);
        DisposeOnUnbind(_cancel.Subscribe(Model.CloseWindow));
        DisposeOnUnbind(_optimize.Subscribe(Model.OptimizeEquipment, Model.DisplayNotOptimizableToast));
        DisposeOnUnbind(_clock.Subscribe(_ => ShowPrice()));
        Model.OnChange += Refresh;
        Model.PredictEquipment(cancel).Forget();
    }

    protected override void UnbindModel()
    {
        Model.OnChange -= Refresh;
        base.UnbindModel();
    }

    void Refresh()
    {
        bool found = !Model.IsSearching || Model.PredictedCreature != null, changes = AutoEquipService.GearSlotTypes.Any(Model.IsNew);
        _loading.SetActive(!found);
        _better.SetActive(found && changes);
        _arrows.SetActive(found && changes);
        _mostOptimalHint.SetActive(found && !changes);
        _totalStats.Setup(Model.Creature, Model.PredictedCreature);
        _predicted.Setup(Model.Proposal, allowPlusIcon: false);
        foreach (var (slot, mark) in AutoEquipService.GearSlotTypes.Zip(_marks)) mark.Show(Model.IsNew(slot), Model.IsDropped(slot));
        ShowPrice();
    }

    void ShowPrice()
    {
        _optimize.Setup(new ButtonConfig
        {
            Label = "heroes.equipment_change.accept_button", Price = Model.Cost, Currency = Model.Cost > 0 ? "coin" : "", DoubleLine = true,
            Appearance = ButtonConfig.AppearanceType.PURCHASE, Strikethrough = Model.IsFreeGearRemovalActive, Enabled = Model.CanOptimize,
        });
        _priceNote.Value = Model.Cost == 0 ? "" : Model.IsFreeGearRemovalActive ? Model.FreeTime : _texts.GetText("heroes.equipment_change.price");
    }
}

/// <summary>On a proposed piece: that it is another one than now, or that the player doesn't want it.</summary>
public sealed class AutoEquipMark : Component
{
    [SceneField] SceneObject _new = null!, _dropped = null!;

    public void Show(bool isNew, bool isDropped)
    {
        _new.SetActive(isNew && !isDropped);
        _dropped.SetActive(isNew && isDropped);
    }
}
