using System.Globalization;

namespace Thornvale.DevTools;

/// <summary>A value with its name. Enter or the button beside it sets it.</summary>
public sealed class DebugField : Component
{
    [SceneField] Text _descText = null!;
    [SceneField] TextField _inputField = null!;
    [SceneField] DebugCell _button = null!;
    [SceneField] string _label = "";

    public string Label { get => _descText.PlainValue; set => _descText.Value = Text.Escape(value); }
    public string Value { get => _inputField.Value; set => _inputField.Value = value; }
    public int Number { set => Value = value.ToString(CultureInfo.InvariantCulture); }

    /// <summary>Told whenever a number is set. What is none changes nothing.</summary>
    public event Action<int>? NumberSet;

    protected override void Awake()
    {
        if (_label.Length > 0) Label = _label;
        _inputField.SubscribeSubmit(_ => Set());
        _button.Subscribe(Set);
    }

    void Set()
    {
        if (int.TryParse(Value, out var number)) NumberSet?.Invoke(number);
    }
}
