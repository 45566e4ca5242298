namespace Thornvale.Battles.Board;

/// <summary>A switch beside the heroes. It asks for the change; whoever decides sets it up with the new value.</summary>
public abstract class GameplayToggle : Button
{
    [SceneField] protected ButtonFace Face = null!;
    [Inject] SoundsManager _sounds = null!;

    public event Action<bool>? OnValueChanged;
    public bool Value { get; private set; }

    protected override void Awake() => Clicked += () =>
    {
        OnValueChanged?.Invoke(!Value);
        _sounds.PlayUISound(UISoundId.Toggle);
    };

    public void Setup(bool value)
    {
        Value = value;
        ChangeImage();
    }

    protected virtual void ChangeImage() => Face.Appearance = Value ? ButtonConfig.AppearanceType.PURCHASE : ButtonConfig.AppearanceType.UNIMPORTANT;
}

/// <summary>Its sign turns while the battle plays by itself.</summary>
public sealed class AutoplayToggle : GameplayToggle
{
    const float SecondsForTurn = 1.9f;
    [SceneField] RectTransform _sign = null!;
    Tween? _rotation;

    protected override void ChangeImage()
    {
        base.ChangeImage();
        _rotation?.Kill();
        _sign.Rotation = 0;
        if (Value && ActiveAndEnabled) _rotation = _sign.RotateTo(-360, SecondsForTurn).Ease(Eases.Linear).Loops(-1);
    }

    protected override void OnEnable() => ChangeImage();

    protected override void OnDisable()
    {
        base.OnDisable();
        _rotation?.Kill();
    }
}

public sealed class SpeedUpToggle : GameplayToggle;
