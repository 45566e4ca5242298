using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A sign that stands for yes or no, such as a lock. A click tells how it stands; its owner decides what becomes of that.</summary>
public sealed class CustomToggle : Component
{
    [SceneField] Button _button = null!;
    [SceneField] Image _image = null!;
    [SceneField] Sprite _checkedSprite = null!, _uncheckedSprite = null!;
    bool _locked;

    public event Action<bool>? ClickAction;

    public void Setup(bool locked)
    {
        _locked = locked;
        _image.Sprite = locked ? _checkedSprite : _uncheckedSprite;
    }

    public void SetEnabled(bool enabled) => _image.Color = SKColors.White.WithAlpha((byte)(enabled ? 255 : 128));

    protected override void Awake() => _button.Clicked += () => ClickAction?.Invoke(_locked);
}
