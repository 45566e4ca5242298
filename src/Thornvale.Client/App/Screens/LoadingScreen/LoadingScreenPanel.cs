using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.App;

/// <summary>How far loading has come, each part from 0 to 1.</summary>
public sealed class LoadingScreenPanel : IChanges
{
    public event Action? OnChange;

    public string LoaderId { get; set; } = "";
    public bool LoadingScenes { get; set; }
    public float ServerProgress { get; private set; }
    public float ScenesProgress { get; private set; }
    public float BundlesProgress { get; private set; }

    /// <summary>The part that the player waits for.</summary>
    public float ShownProgress => ServerProgress < 1 ? ServerProgress : LoadingScenes && ScenesProgress < 1 ? ScenesProgress : BundlesProgress;

    public void ReportServerConnectionProgress(float value) => Change(() => ServerProgress = value);
    public void ReportScenesLoadingProgress(float value) => Change(() => ScenesProgress = value);
    public void ReportAssetsDownloadingProgress(float value) => Change(() => BundlesProgress = value);

    /// <summary>Loading begins anew.</summary>
    public void Reset() => Change(() => ServerProgress = ScenesProgress = BundlesProgress = 0);

    void Change(Action change)
    {
        change();
        OnChange?.Invoke();
    }
}
