namespace Thornvale.Client.Services.Bundles;

/// <summary>Lets screens that ask for pictures, figures and sounds by name find what was downloaded, too.</summary>
public sealed class DownloadedAssets(AssetBundleManager manager, Assets assets, Game game) : IInitialize, IDisposable
{
    public void Initialize() => manager.BundleCached += Add;
    public void Dispose() => manager.BundleCached -= Add;

    void Add(BundleDesc bundle)
    {
        var content = bundle.Content;
        if (content.Count > 0) AddAsync(() => new(bundle.Name, new MemoryStream(content.Array!, content.Offset, content.Count))).Forget();
        else if (bundle.Path is { } file) AddAsync(() => Bundle.Open(file)).Forget();
    }

    async Task AddAsync(Func<Bundle> open)
    {
        Bundle bundle = null!;
        await game.Loop.Background(() => bundle = open());
        assets.Add(bundle);
        if (bundle.Names("font").Any()) game.Fonts.Load(assets);
    }
}
