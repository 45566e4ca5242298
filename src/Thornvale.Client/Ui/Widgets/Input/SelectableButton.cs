using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>An option of a <see cref="SelectObjectGroupPresenter"/>, known by its number.</summary>
public sealed class SelectableButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField] SceneObject _selectedImg = null!;
    [SceneField] Image _iconImg = null!;
    int _number;

    public event Action<int>? ButtonClicked;

    /// <param name="icon">Without one the owner shows the option in its own way.</param>
    public void Setup(int number, Sprite? icon)
    {
        _number = number;
        if (icon != null) _iconImg.SetSprite(icon);
    }

    public void Mark() => _selectedImg.SetActive(true);
    public void Clear() => _selectedImg.SetActive(false);

    protected override void Awake() => _button.Clicked += () =>
    {
        ButtonClicked?.Invoke(_number);
        Mark();
    };
}
