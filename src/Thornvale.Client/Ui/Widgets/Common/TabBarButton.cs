using SkiaSharp;
using Thornvale.Core.Shared;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A button of a tab bar, whose owner says which one is active.</summary>
public class TabBarButton : Component
{
    [SceneField] Button _button = null!;
    [SceneField(Optional = true)] Image? _image = null;
    /// <summary>Seen only while the tab is active.</summary>
    [SceneField(Optional = true)] SceneObject? _overpaint = null;
    [SceneField] Text _label = null!;
    [SceneField] SKColor _activeColorBg = SKColors.White, _inactiveColorBg = SKColors.White, _activeColorText = Palette.TextOnGold, _inactiveColorText = Palette.TextSoft;
    [SceneField(Optional = true)] SceneObject? _notification = null;

    public bool Interactable { get => _button.Interactable; set => _button.Interactable = value; }

    public IDisposable Subscribe(Action action)
    {
        _button.Clicked += action;
        return new GenericDisposable(() => _button.Clicked -= action);
    }

    public void Setup(bool active)
    {
        if (active) Activate();
        else Deactivate();
    }

    /// <param name="label">Words, not a key.</param>
    public void Setup(bool active, string label)
    {
        Setup(active);
        _label.Value = label;
    }

    public virtual void Activate() => Show(true, _activeColorBg, _activeColorText);
    public virtual void Deactivate() => Show(false, _inactiveColorBg, _inactiveColorText);
    public void SetNotification(bool value) => _notification?.SetActive(value);

    void Show(bool active, SKColor ground, SKColor text)
    {
        if (_image != null) _image.Color = ground;
        _overpaint?.SetActive(active);
        _label.Color = text;
        _label.Outline = !active;
    }
}
