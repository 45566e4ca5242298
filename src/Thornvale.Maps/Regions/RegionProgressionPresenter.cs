using System.Globalization;

namespace Thornvale.Maps.Regions;

/// <summary>How many of a region's stars are won, and whether a chest waits for them.</summary>
public sealed class RegionProgressionPresenter : Component
{
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [SceneField] SceneObject _dot = null!;

    public void SetValue(float value, int completed, int total, bool canBeClaimed)
    {
        _bar.Reset(value);
        _bar.Label = string.Create(CultureInfo.InvariantCulture, $"{completed}/{total}");
        _dot.SetActive(canBeClaimed);
    }
}
