using SkiaSharp;
using Thornvale.Client.Services.Bundles;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Components;

/// <summary>A picture of a named bundle, with a placeholder until it is there and a fallback when it never comes.</summary>
public sealed class ImageFromBundle : MemoryManagedElement
{
    [SceneField] Image _image = null!;
    [SceneField] SKColor _color = SKColors.White;
    [Inject] AssetBundleManager _assetBundleManager = null!;
    string? _bundleName;
    string _assetName = "";
    Sprite? _fallback;

    public Image Image => _image;

    /// <returns>Disposing it cleans up.</returns>
    public IDisposable Setup(string bundleName, string assetName, Sprite? placeholder = null, Sprite? fallback = null)
    {
        WarnWhileLoading();
        CleanUp();
        Show(placeholder);
        _fallback = fallback;
        Load(token => SetupAsync(bundleName, assetName, token)).Forget();
        return new GenericDisposable(CleanUp);
    }

    /// <summary>Shows another picture as soon as it is there; until then the old one stays.</summary>
    public void Replace(string bundleName, string assetName)
    {
        WarnWhileLoading();
        Load(token => SetupAsync(bundleName, assetName, token)).Forget();
    }

    public void SetColor(SKColor color)
    {
        _color = color;
        Show(_image.Sprite);
    }

    public void CleanUp()
    {
        // A picture that was about to be replaced is still held.
        CancelLoading();
        ReleaseHeld();
        _fallback = null;
        Show(null);
    }

    async Task SetupAsync(string bundleName, string assetName, CancellationToken token)
    {
        if ((bundleName, assetName) == (_bundleName, _assetName)) return; // it is shown already
        var sprite = await _assetBundleManager.LoadAssetAsync<Sprite>(bundleName, assetName, this, token);
        if (token.IsCancellationRequested) return;
        ReleaseHeld();
        if (sprite != null) (_bundleName, _assetName) = (bundleName, assetName);
        Show(sprite ?? _fallback);
    }

    /// <summary>An image without a sprite would be a plain area.</summary>
    void Show(Sprite? sprite)
    {
        _image.Sprite = sprite;
        _image.Color = sprite == null ? SKColor.Empty : _color;
    }

    void ReleaseHeld()
    {
        if (_bundleName != null) _assetBundleManager.UnloadAsset(_bundleName, _assetName, this);
        _bundleName = null;
    }

    void WarnWhileLoading()
    {
        if (LoadingInProgress) Game.Log.Error($"Setup of {Object.Name} while loading {_bundleName}/{_assetName}");
    }

    protected override void OnDestroy() => CleanUp();
}
