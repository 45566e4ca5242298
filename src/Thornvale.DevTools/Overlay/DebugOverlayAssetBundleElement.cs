using SkiaSharp;

namespace Thornvale.DevTools;

/// <summary>A bundle that is there or on its way: who uses it, and how many hold it. A click writes the details into the log.</summary>
public sealed class DebugOverlayAssetBundleElement : Component, IClickable
{
    [SceneField] Image _background = null!;
    [SceneField] Text _label = null!;

    public void Refresh(AssetBundleStats stats)
    {
        Object.SetActive(stats.Ready || stats.Loading);
        _label.Value = $"{stats.Owners}|{stats.Holders} {Text.Escape(stats.Name)}";
        _background.Color = stats.Ready ? stats.Owners > 0 ? new SKColor(0, 90, 0) : new SKColor(110, 0, 0) : new SKColor(110, 100, 0);
    }
}
