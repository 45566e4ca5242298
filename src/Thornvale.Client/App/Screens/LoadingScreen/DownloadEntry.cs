using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.App;

/// <summary>One of the downloads that run.</summary>
public sealed class DownloadEntry : Component
{
    const float Megabyte = 1 << 20;
    [SceneField] ChangePreviewBarPresenter _bar = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <summary>In bytes. Nothing is shown until both are known.</summary>
    public void Setup(int downloaded, int total)
    {
        Object.SetActive(downloaded > 0 && total > 0);
        if (!Object.ActiveSelf) return;
        var culture = _texts.GetCultureInfo();
        _bar.Label = string.Create(culture, $"{downloaded / Megabyte:F2} MB / {total / Megabyte:F2} MB");
        _bar.Reset((float)downloaded / total);
    }
}
