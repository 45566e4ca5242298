using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Kit;
using Thornvale.Stage;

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

    protected abstract void ChangeImage();
}

public sealed class AutoplayToggle : GameplayToggle
{
    protected override void ChangeImage() => Face.Look = Value ? ButtonLook.Positive : ButtonLook.Unimportant;
}

public sealed class SpeedUpToggle : GameplayToggle
{
    [SceneField] Text _label = null!;

    protected override void ChangeImage()
    {
        Face.Look = Value ? ButtonLook.Positive : ButtonLook.Unimportant;
        _label.Value = Value ? "x2" : "x1";
    }
}
