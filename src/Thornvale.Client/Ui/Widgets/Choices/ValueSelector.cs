namespace Thornvale.Client.Ui.Widgets;

/// <summary>A whole number between two others. Whoever holds plus or minus moves in growing steps.</summary>
public sealed class ValueSelector(int min, int max)
{
    const float Growth = 1.3f;
    float _step;

    public int MinValue { get; } = min;
    public int MaxValue { get; private set; } = max;
    public int CurrentValue { get; private set; } = min;

    /// <summary>The player has chosen, also when that changed nothing.</summary>
    public event Action<int>? OnChanged;

    public void OnIncrement() => SetValue(CurrentValue + 1);
    public void OnDecrement() => SetValue(CurrentValue - 1);
    public void OnMaxButtonClicked() => SetValue(MaxValue);
    public void OnSliderValueChanged(float value) => SetValue((int)value);

    public void OnIncrementLongpress() => Begin(1);
    public void OnIncrementLongpressContinue() => Continue(1);
    public void OnDecrementLongpress() => Begin(-1);
    public void OnDecrementLongpressContinue() => Continue(-1);

    public void SetValue(int value)
    {
        CurrentValue = Math.Clamp(value, MinValue, Math.Max(MinValue, MaxValue));
        OnChanged?.Invoke(CurrentValue);
    }

    /// <summary>Begins anew, or goes on with a value as far as that is still possible.</summary>
    public void SetNewMaxValue(int max, int? value = null)
    {
        MaxValue = max;
        SetValue(value ?? MinValue);
    }

    void Begin(int direction)
    {
        _step = 1;
        SetValue(CurrentValue + direction);
    }

    void Continue(int direction)
    {
        _step *= Growth;
        SetValue(CurrentValue + direction * (int)_step);
    }
}
