namespace Thornvale.Client.Ui.Kit;

/// <summary>The ground of a place. In a wide window its mirror images go on at both sides.</summary>
public sealed class Backdrop : Component
{
    [SceneField] Image _image = null!;

    public Sprite? Picture { get => _image.Sprite; set => _image.Sprite = value; }
}
