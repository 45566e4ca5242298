namespace Thornvale.Shop.Offers.Sets;

public sealed class SetSelectionRow : Component
{
    [SceneField] Button _button = null!;
    [SceneField] ListRow _row = null!;
    [SceneField] ColoredIcon _icon = null!;
    [SceneField] LocalizableText _name = null!;
    Action? _clicked;

    protected override void Awake() => _button.Clicked += () => _clicked?.Invoke();

    public void Setup(string set, bool selected, Action clicked)
    {
        (_name.IDS, _row.Selected, _clicked) = (LocalizationHelper.GearSetFullName(set), selected, clicked);
        _icon.Setup(set);
    }
}
