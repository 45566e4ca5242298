namespace Thornvale.Heroes.Details;

/// <summary>What a hero wears, in six places.</summary>
public sealed class HeroEquipmentPresenter : Component
{
    [SceneField] EquipmentSlotPresenter[] _places = [];
    [Inject] Gamestate _gamestate = null!;

    /// <summary>Gets the id of the piece, or -1 for an empty place.</summary>
    public Func<int, Task>? Clicked { get; set; }
    /// <summary>Gets the id of the piece. Without it a long press is a click, too.</summary>
    public Func<int, Task>? LongPressed { get; set; }

    /// <param name="selectedGearId">Marked; -1 for none.</param>
    public void Setup(Equipment equipment, int selectedGearId = Equipment.EMPTY_SLOT, bool allowPlusIcon = true)
    {
        foreach (var place in _places)
        {
            var id = equipment.GearIdInSlot(place.SlotType);
            place.Setup(_gamestate.GearCollection.GetItem(id), id != Equipment.EMPTY_SLOT && id == selectedGearId, allowPlusIcon);
            place.Clicked = () => Clicked?.Invoke(id) ?? Task.CompletedTask;
            place.LongPressed = () => (LongPressed ?? Clicked)?.Invoke(id) ?? Task.CompletedTask;
        }
    }

    public EquipmentSlotPresenter? GetSlot(GearSlotType slot) => Array.Find(_places, place => place.SlotType == slot);
}

/// <summary>A place for a piece of gear, worn or empty.</summary>
public sealed class EquipmentSlotPresenter : Component
{
    [SceneField] ItemIcon _gear = null!;
    [SceneField] SceneObject _empty = null!, _plus = null!;
    [SceneField] Image _sign = null!;
    [SceneField] LongPressButton _button = null!;
    [Inject] IAssets _assets = null!;

    public GearSlotType SlotType { get; set; }
    public Func<Task>? Clicked { get; set; }
    public Func<Task>? LongPressed { get; set; }

    public void Setup(Gear? gear, bool selected = false, bool allowPlusIcon = true)
    {
        _gear.Object.SetActive(gear != null);
        _empty.SetActive(gear == null);
        _plus.SetActive(gear == null && allowPlusIcon);
        _sign.Sprite = _assets.Get<Sprite>(FilterLook.Of(SlotType).Picture);
        _gear.Selected = selected;
        if (gear != null) _gear.Setup(gear);
    }

    protected override void Awake()
    {
        _button.Subscribe(() => Clicked?.Invoke() ?? Task.CompletedTask);
        _button.SubscribeLongPress(() => LongPressed?.Invoke() ?? Task.CompletedTask);
    }
}
