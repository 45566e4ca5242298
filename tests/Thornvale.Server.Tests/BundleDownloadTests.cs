using Thornvale.Client.Services.Bundles;
using Thornvale.Core.Net;
using Thornvale.Stage;

namespace Thornvale.Server.Tests;

/// <summary>A client without any installed bundle, and the real server.</summary>
public sealed class BundleDownloadTests : IAsyncLifetime, IDisposable
{
    const string Heroes = "remote_heroes1", NoServer = "http://127.0.0.1:9/";

    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-bundles-").FullName;
    readonly Game _game = new();
    readonly HttpClient _http = new();
    readonly BundleStorage _storage;
    GameServer _server = null!;

    public BundleDownloadTests() => _storage = new(_http, new(Path.Combine(_folder, "program"), Cache), TimeProvider.System, _game.Log);

    public async Task InitializeAsync() =>
        _server = await GameServer.Start(new(Path.Combine(_folder, "server")),
            RunningServer.World());

    string Server => $"http://127.0.0.1:{_server.HttpPort}/static/";
    string Cache => Path.Combine(_folder, "cache");
    string[] Errors => [.. ((MemoryLog)_game.Log).Entries.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.Message)];

    AssetBundleManager Manager(params string[] mirrors) =>
        new(_storage, new(_folder, Cache), new NetworkReachabilityHelper(new(), new(NoServer)), _game.Loop, _game.Log)
        {
            StaticAssetBundlesPrefixes = [.. mirrors],
        };

    /// <summary>Time stands still while something is downloaded or decoded.</summary>
    void Run(AssetBundleManager manager, Func<Task> work)
    {
        _game.Loop.WaitsOutside = () => !manager.ManifestReady || manager.Busy || manager.GetStats().Any(bundle => bundle.Loading);
        _game.Loop.Run(async () =>
        {
            var task = work();
            while (!task.IsCompleted)
            {
                manager.Tick(0);
                await _game.Loop.NextFrame();
            }
            await task;
        });
    }

    [Fact]
    public void What_lies_beside_the_program_is_not_fetched()
    {
        var installed = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content"), Heroes + "_*")[0];
        var program = Directory.CreateDirectory(Path.Combine(_folder, "program")).FullName;
        File.Copy(installed, Path.Combine(program, Path.GetFileName(installed)));
        using var manager = Manager(Server);
        BundleDesc? found = null;
        manager.BundleCached += bundle => found = bundle;
        Run(manager, async () =>
        {
            manager.PauseDownloading = true;
            Assert.True(await manager.LoadManifestAsync());
            await manager.HoldBundle(Heroes, this);
        });
        Assert.Equal(program, Path.GetDirectoryName(found?.Path));
        Assert.False(Directory.Exists(Cache) && Directory.GetFiles(Cache, Heroes + "_*").Length > 0);
    }

    [Fact]
    public void Everything_comes_from_the_second_mirror_when_the_first_is_away_and_from_the_disk_later()
    {
        using var manager = Manager(NoServer, Server);
        Run(manager, async () =>
        {
            manager.PauseDownloading = true;
            Assert.False(manager.BundlesReady(1));
            Assert.True(await manager.LoadManifestAsync());
            Assert.False(manager.BundlesReady(15));
            manager.PauseDownloading = false;
            await _game.Loop.Until(() => manager.BundlesReady(int.MaxValue));
        });
        Assert.False(manager.UnrecoverableFailure);
        Assert.NotEmpty(Directory.GetFiles(Cache, Heroes + "_*"));

        File.WriteAllText(Directory.GetFiles(Cache, "remote_heroes0_*")[0], "damaged");
        using var later = Manager(Server);
        Run(later, async () =>
        {
            later.PauseDownloading = true;
            await later.LoadManifestAsync();
            later.StaticAssetBundlesPrefixes = [NoServer];
            await later.HoldBundle(Heroes, this);
            Assert.Contains(later.GetStats(), bundle => bundle is { Name: "heroes1", Ready: true, Holders: 1 });
            later.StaticAssetBundlesPrefixes = [Server];
            await later.HoldBundle("remote_heroes0", this);
        });
        Assert.True(new FileInfo(Directory.GetFiles(Cache, "remote_heroes0_*")[0]).Length > 1000);
    }

    [Fact]
    public void An_asset_stays_until_its_last_owner_lets_go()
    {
        using var manager = Manager(Server);
        manager.PauseDownloading = true;
        const string bundle = "remote_league_icons", picture = "handicap_icon_1";
        object first = new(), second = new();
        bool Loaded() => manager.GetStats().Single(stats => stats.Name == "league_icons").Ready;
        Run(manager, async () =>
        {
            await manager.LoadManifestAsync();
            using var stop = new CancellationTokenSource();
            var cancelled = manager.LoadAssetAsync<Sprite>(bundle, picture, first, stop.Token);
            stop.Cancel();
            Assert.Null(await cancelled);

            var pictures = await Task.WhenAll(manager.LoadAssetAsync<Sprite>(bundle, picture, first), manager.LoadAssetAsync<Sprite>(bundle, picture, second));
            Assert.NotNull(pictures[0]);
            Assert.Same(pictures[0], pictures[1]);
            manager.UnloadAsset(bundle, picture, first);
            await _game.Loop.Delay(1);
            Assert.True(Loaded());
            manager.UnloadAsset(bundle, picture, second);
            await _game.Loop.Delay(.4);
            Assert.True(Loaded());
            await _game.Loop.Delay(.2);
            Assert.False(Loaded());
        });
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_server_that_was_away_is_asked_again_and_a_full_disk_holds_nothing_back()
    {
        File.WriteAllText(Cache, "no folder can be made here");
        using var manager = Manager(Server);
        Task<Sprite?> Picture() => manager.LoadAssetAsync<Sprite>("remote_league_icons", "handicap_icon_1", this);
        Run(manager, async () =>
        {
            manager.PauseDownloading = true;
            await manager.LoadManifestAsync();
            manager.StaticAssetBundlesPrefixes = [NoServer];
            Assert.Null(await Picture());
            manager.PauseDownloading = false;
            await _game.Loop.Until(() => manager.UnrecoverableFailure);

            manager.StaticAssetBundlesPrefixes = [Server];
            await _game.Loop.Delay(.6);
            Assert.NotNull(await Picture());
            Assert.NotNull(await manager.LoadAssetAsync<Sprite>("local_item_icons", "item_apple_icon", this)); // not installed here
            Assert.False(manager.BundlesReady(15));
            manager.PauseDownloading = false;
            await _game.Loop.Until(() => manager.BundlesReady(15));

            manager.UnloadAsset("remote_league_icons", "handicap_icon_1", this);
            await _game.Loop.Delay(1);
            manager.StaticAssetBundlesPrefixes = [NoServer];
            Assert.NotNull(await Picture()); // nothing comes twice
        });
    }

    public async Task DisposeAsync() => await _server.DisposeAsync();

    public void Dispose()
    {
        _game.Dispose();
        _storage.Dispose();
        _http.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
