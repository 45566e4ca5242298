using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Components;

/// <summary>The ground of a button in one of its appearances. It turns grey and flat when the control around it is switched off.</summary>
public sealed class ButtonFace : KitPiece
{
    [SceneField] Image _image = null!;
    [SceneField] SceneObject _studs = null!;
    /// <summary>One for each <see cref="ButtonConfig.AppearanceType"/>.</summary>
    [SceneField] Sprite[] _backgrounds = [];
    [SceneField] Sprite _disabledBg = null!;

    public ButtonConfig.AppearanceType Appearance { get; set { field = value; Refresh(); } }
    public bool Off { get; set { field = value; Refresh(); } }

    protected override void Awake()
    {
        if (Object.GetInParents<Control>() is { } control)
        {
            control.InteractableChanged += on => Off = !on;
            Off |= !control.Interactable;
        }
        base.Awake();
    }

    protected override void Show()
    {
        _image.Sprite = Off ? _disabledBg : _backgrounds[(int)Appearance];
        _studs.SetActive(!Off && Appearance <= ButtonConfig.AppearanceType.PURCHASE);
    }
}
