namespace Thornvale.Stage;

/// <summary>A button that is on or off. In a <see cref="ToggleGroup"/>, switching it on switches the others off.</summary>
public class Toggle : Button, IValue<bool>
{
    [SceneField(Optional = true)] SceneObject? _on = null, _off = null;
    ToggleGroup? _group;
    bool _isOn;

    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            SetSilently(value);
            _group?.OnChanged(this);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows the state without telling anybody.</summary>
    public void SetSilently(bool on)
    {
        _isOn = on;
        _on?.SetActive(on);
        _off?.SetActive(!on);
    }

    internal override void BeforeAwake()
    {
        base.BeforeAwake();
        SetSilently(_isOn);
    }

    protected override void OnEnable() => (_group = Object.GetInParents<ToggleGroup>())?.Add(this);

    protected override void OnDisable()
    {
        base.OnDisable();
        _group?.Remove(this);
    }

    protected override void OnClick()
    {
        if (_group is { Busy: true } || _isOn && _group is { AllowNone: false }) return;
        base.OnClick();
        IsOn = !_isOn;
    }
}
