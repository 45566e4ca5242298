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
        _bar.Label = _texts.GetText("loading.downloaded", Megabytes(downloaded), Megabytes(total));
        _bar.Reset((float)downloaded / total);

        string Megabytes(int bytes) => (bytes / Megabyte).ToString("F2", _texts.GetCultureInfo());
    }
}
