namespace Thornvale.Client.Ui.Widgets;

/// <summary>A whole number between two others. Whoever holds plus or minus moves in growing steps.</summary>
/// <param name="step">Only its multiples can be chosen, and both ends.</param>
public sealed class ValueSelector(int min, int max, int step = 1)
{
    const float Growth = 1.3f;
    float _speed;

    public int MinValue { get; } = min;
    public int MaxValue { get; private set; } = max;
    public int CurrentValue { get; private set; } = min;

    /// <summary>The player has chosen, also when that changed nothing.</summary>
    public event Action<int>? OnChange;

    /// <summary>A value on the slider, which moves in whole steps.</summary>
    public int ToSlider(int value) => (value + step - 1) / step;

    public void OnIncrement() => Move(1);
    public void OnDecrement() => Move(-1);
    public void OnMaxButtonClicked() => SetValue(MaxValue);
    public void OnSliderValueChanged(float value) => SetValue((int)value * step);

    public void OnIncrementLongpress() => Begin(1);
    public void OnIncrementLongpressContinue() => Continue(1);
    public void OnDecrementLongpress() => Begin(-1);
    public void OnDecrementLongpressContinue() => Continue(-1);

    public void SetValue(int value)
    {
        CurrentValue = Math.Clamp(value, MinValue, Math.Max(MinValue, MaxValue));
        OnChange?.Invoke(CurrentValue);
    }

    /// <summary>Begins anew, or goes on with a value as far as that is still possible.</summary>
    public void SetNewMaxValue(int max, int? value = null)
    {
        MaxValue = max;
        SetValue(value ?? MinValue);
    }

    void Begin(int direction)
    {
        _speed = 1;
        Move(direction);
    }

    void Continue(int direction)
    {
        _speed = Math.Min(_speed * Growth, ToSlider(MaxValue));
        Move(direction * (int)_speed);
    }

    /// <summary>From an end that is no multiple one comes back to the nearest.</summary>
    void Move(int steps) => SetValue((steps < 0 ? ToSlider(CurrentValue) : CurrentValue / step) * step + steps * step);
}
