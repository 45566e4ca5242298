using Thornvale.Client.Ui.Kit;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A bar that counts a value against its maximum, and can fade in and out.</summary>
public abstract class StatsBarPresenter : Component
{
    [SceneField] protected ChangePreviewBarPresenter Bar = null!;
    int _maxValue;

    protected void Initialize(int maxValue, float shown)
    {
        _maxValue = maxValue;
        Bar.Reset(shown);
    }

    public void UpdateStats(int value, bool instant)
    {
        var part = _maxValue > 0 ? (float)value / _maxValue : 0;
        if (instant) Bar.Reset(part);
        else Bar.Value = part;
    }
}

/// <summary>Health in the tile colour of its owner. It begins full.</summary>
public sealed class SegmentsBarPresenter : StatsBarPresenter
{
    /// <summary>One for each tile colour.</summary>
    [SceneField] Sprite[] _hpBars = [];

    public void Initialize(int maxValue, TileColor color)
    {
        Bar.Normal = _hpBars.For(color);
        Initialize(maxValue, shown: 1);
    }
}

/// <summary>It begins empty.</summary>
public sealed class ShieldBarPresenter : StatsBarPresenter
{
    public void Initialize(int maxValue) => Initialize(maxValue, shown: 0);
}
