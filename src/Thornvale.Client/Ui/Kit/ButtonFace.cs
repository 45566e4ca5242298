using Thornvale.Stage;

namespace Thornvale.Client.Ui.Kit;

/// <summary>The ground of a button in one of its appearances. It turns grey and flat when the control around it is switched off.</summary>
public sealed class ButtonFace : KitPiece
{
    [SceneField] Image _image = null!;
    [SceneField] SceneObject _studs = null!;
    /// <summary>One for each <see cref="ButtonLook"/>.</summary>
    [SceneField] Sprite[] _looks = [];
    [SceneField] Sprite _disabledLook = null!;
    Control? _control;

    public ButtonLook Look { get; set { field = value; Refresh(); } }
    public bool Disabled { get; set { field = value; Refresh(); } }

    protected override void Awake()
    {
        _control = Object.GetInParents<Control>();
        if (_control != null)
        {
            _control.InteractableChanged += on => Disabled = !on;
            Disabled = !_control.Interactable;
        }
        base.Awake();
    }

    protected override void Show()
    {
        _image.Sprite = Disabled ? _disabledLook : _looks[(int)Look];
        _studs.SetActive(!Disabled && Look <= ButtonLook.Purchase);
    }
}
