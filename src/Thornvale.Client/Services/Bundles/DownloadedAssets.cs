namespace Thornvale.Client.Services.Bundles;

/// <summary>Lets screens that ask for pictures, figures and sounds by name find what was downloaded, too.</summary>
public sealed class DownloadedAssets(AssetBundleManager manager, BundleFolders folders, Assets assets, Game game) : IInitialize, IDisposable
{
    public void Initialize() => manager.BundleCached += Add;
    public void Dispose() => manager.BundleCached -= Add;

    void Add(BundleDesc bundle)
    {
        var file = Path.Combine(folders.Cache, bundle.Name);
        if (File.Exists(file)) AddAsync(file).Forget(); // a full disk keeps nothing
    }

    async Task AddAsync(string file)
    {
        Bundle bundle = null!;
        await game.Loop.Background(() => bundle = Bundle.Open(file));
        assets.Add(bundle);
        if (bundle.Names("font").Any()) game.Fonts.Load(assets);
    }
}
