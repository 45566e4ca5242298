namespace Thornvale.Client.Ui.Widgets;

/// <summary>The dot that says how many things wait.</summary>
public sealed class DotCounterComponent : Component
{
    const int _MAX_AMOUNT_TO_DISPLAY = 99;
    [SceneField] DotNotificationComponent _dot = null!;

    public void Setup(int amount)
    {
        _dot.Setup(amount > 0);
        _dot.Value = amount > _MAX_AMOUNT_TO_DISPLAY ? $"{_MAX_AMOUNT_TO_DISPLAY}+" : $"{amount}";
    }
}
