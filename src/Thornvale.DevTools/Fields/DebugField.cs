using System.Globalization;

namespace Thornvale.DevTools;

/// <summary>A number with its name. Enter or the button beside it sets it.</summary>
public sealed class DebugField : Component
{
    [SceneField] Text _descText = null!;
    [SceneField] TextField _inputField = null!;
    [SceneField] DebugCell _button = null!;
    [SceneField] string _label = "";

    public string Label { get => _descText.PlainValue; set => _descText.Value = Text.Escape(value); }
    public string Value { get => _inputField.Value; set => _inputField.Value = value; }
    public float Number { set => Value = value.ToString(CultureInfo.InvariantCulture); }

    /// <summary>What is no number changes nothing.</summary>
    public event Action<float>? NumberSet;

    protected override void Awake()
    {
        if (_label.Length > 0) Label = _label;
        _inputField.SubscribeSubmit(_ => Set());
        _button.Subscribe(Set);
    }

    void Set()
    {
        if (float.TryParse(Value, CultureInfo.InvariantCulture, out var number) && float.IsFinite(number)) NumberSet?.Invoke(number);
    }
}
