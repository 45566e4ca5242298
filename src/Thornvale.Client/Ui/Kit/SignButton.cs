namespace Thornvale.Client.Ui.Kit;

/// <summary>A round button with a sign. Its touch area is larger than its picture.</summary>
public sealed class SignButton : KitPiece, IClickable
{
    [SceneField] Image _ground = null!, _image = null!;

    public Sprite? Icon { get; set { field = value; Refresh(); } }

    /// <summary>Looks switched off, and still takes clicks.</summary>
    public bool Off { get; set { field = value; Refresh(); } }

    protected override void Show()
    {
        _image.SetSprite(Icon);
        _ground.Grey = _image.Grey = Off;
    }
}
