using SkiaSharp;

namespace Thornvale.Client.Ui.Kit;

/// <summary>The ground of a place. In a wide window its mirror images go on at both sides.</summary>
public sealed class Backdrop : Component
{
    [SceneField] Image _image = null!, _middle = null!;
    [SceneField] SceneObject _dark = null!;

    public Sprite? Picture { get => _image.Sprite; set => _image.Sprite = value; }

    /// <summary>Covers most of the middle, where the place would be too lively behind the rows of a list.</summary>
    public SKColor Middle { get => _middle.Color; set => _middle.Color = value; }

    /// <summary>The sides lie in the dark, for what there can be only once.</summary>
    public bool DarkSides { get => _dark.Active; set => _dark.SetActive(value); }
}
