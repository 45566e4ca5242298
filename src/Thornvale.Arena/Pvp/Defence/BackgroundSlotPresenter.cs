namespace Thornvale.Arena.Pvp;

public sealed class BackgroundSlotPresenter : Component
{
    [SceneField] ImageFromBundle2 _icon = null!;
    [SceneField] LocalizableText _name = null!;
    [SceneField] SceneObject _active = null!, _frame = null!;
    [SceneField] GenericActionButton _button = null!;
    Func<Task>? _choose;

    public void Show(DefenseBackgroundConfig place, BackgroundSelector places)
    {
        var (isPreviewed, isUnlocked) = (places.IsPreviewed(place), places.IsUnlocked(place));
        var isActive = isPreviewed && places.IsActive(place);
        _icon.Setup(AssetPaths.BackgroundIcon(place.Background));
        _name.IDS = places.NameOf(place);
        _active.SetActive(isActive);
        _frame.SetActive(isPreviewed);
        _button.Object.SetActive(!isActive);
        _button.Setup(isUnlocked ? ButtonConfigHelper.Default(isPreviewed ? "pvp.place.choose" : "pvp.place.look") : ButtonConfigHelper.Buy(place.CostToUnlock));
        _choose = () => places.Choose(place);
    }

    protected override void Awake() => _button.Subscribe(() => _choose?.Invoke() ?? Task.CompletedTask);
}
