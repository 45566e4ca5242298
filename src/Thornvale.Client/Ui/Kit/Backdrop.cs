namespace Thornvale.Client.Ui.Kit;

/// <summary>The ground of a place. In a wide window its mirror images go on at both sides.</summary>
public sealed class Backdrop : Component
{
    [SceneField] Image[] _images = null!;

    public Sprite? Picture
    {
        get => _images[0].Sprite;
        set { foreach (var image in _images) image.Sprite = value; }
    }
}
