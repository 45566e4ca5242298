using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Components;

/// <summary>Puts a figure of a named bundle under its object.</summary>
public sealed class PrefabFromBundle : MemoryManagedElement
{
    [Inject] AssetBundleManager _assetBundleManager = null!;
    [Inject] AssetBundleMap _bundles = null!;
    SceneObject? _instance;
    string? _bundleName;
    string _assetName = "", _shown = "";

    /// <summary>What stands there, as soon as it is loaded.</summary>
    public Figure? Figure => _instance?.Get<Figure>();

    /// <summary>Shows a figure, whatever bundle it is in. The same one stays as it is.</summary>
    /// <returns>Whether it is another one.</returns>
    public bool Show(string assetName)
    {
        if (assetName == _shown) return false;
        CleanUp();
        if (_bundles.GetBundlePrefab(assetName) is { } bundle) Setup(bundle, assetName);
        else Load(_ => Task.CompletedTask).Forget(); // nobody waits for what is nowhere
        _shown = assetName;
        return true;
    }

    /// <returns>Disposing it cleans up.</returns>
    public IDisposable Setup(string bundleName, string assetName)
    {
        if (LoadingInProgress) Game.Log.Error($"Setup of {Object.Name} while loading {_bundleName}/{_assetName}");
        CleanUp();
        Load(token => SetupAsync(bundleName, assetName, token)).Forget();
        return new GenericDisposable(CleanUp);
    }

    public void CleanUp()
    {
        CancelLoading();
        _instance?.Destroy();
        _instance = null;
        if (_bundleName != null) _assetBundleManager.UnloadAsset(_bundleName, _assetName, this);
        _bundleName = null;
        _shown = "";
    }

    async Task SetupAsync(string bundleName, string assetName, CancellationToken token)
    {
        if (await _assetBundleManager.LoadAssetAsync<FigureData>(bundleName, assetName, this, token) is not { } data) return;
        (_bundleName, _assetName) = (bundleName, assetName);
        _instance = data.Instantiate(assetName, Object);
    }

    protected override void OnDestroy() => CleanUp();
}
