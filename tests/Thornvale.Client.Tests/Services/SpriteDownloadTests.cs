using System.Net;
using SkiaSharp;
using Thornvale.Client.Services.Downloads;

namespace Thornvale.Client.Tests.Services;

public sealed class SpriteDownloadTests : IDisposable
{
    const string Banner = "https://b.example/pages/img/banner.png";

    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-pictures-").FullName;
    readonly Game _game = new();
    readonly Host _host = new();

    /// <summary>Only the second host has pictures.</summary>
    sealed class Host : HttpMessageHandler
    {
        public List<string> Asked { get; } = [];

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            lock (Asked) Asked.Add(request.RequestUri!.Host);
            using var picture = SKImage.Create(new(8, 4));
            return Task.FromResult(request.RequestUri.Host == "b.example"
                ? new HttpResponseMessage { Content = new ByteArrayContent(picture.Encode().ToArray()) }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
        }
    }

    readonly AssetBundleManager _bundles;
    readonly AssetBundleMap _map;

    public SpriteDownloadTests()
    {
        var folders = new BundleFolders(Path.Combine(AppContext.BaseDirectory, "content"), _folder);
        _map = new(folders, _game.Log);
        _bundles = new(new(new(), folders, TimeProvider.System, _game.Log), folders, new(new(), new("http://127.0.0.1")), _game.Loop, _game.Log);
    }

    SpriteDownloadService Service() =>
        new(new(new(_host), _game.Log), new() { StaticContentPrefixes = ["https://a.example/pages/", "https://b.example/pages/"] }, _bundles, _map,
            new(_folder, _folder), _game.Loop, TimeProvider.System, _game.Log);

    [Fact]
    public void A_picture_is_downloaded_once_and_stays_until_its_last_owner_lets_go()
    {
        object first = new(), second = new();
        _game.Loop.WaitsOutside = () => true;
        _game.Loop.Run(async () =>
        {
            var service = Service();
            var both = await Task.WhenAll(service.GetSprite(Banner, first), service.GetSprite(Banner, second));
            Assert.Equal(new(8, 4), both[0]!.Size);
            Assert.Same(both[0], both[1]);
            service.ReleaseSprite(Banner, first);
            Assert.Same(both[0], await service.GetSprite(Banner, second));
            service.ReleaseSprite(Banner, second);
            Assert.NotSame(both[0], await service.GetSprite(Banner, first));

            Assert.NotNull(await Service().GetSprite(Banner, first)); // from the disk
            Assert.Equal(["a.example", "b.example"], _host.Asked);
            Assert.Null(await service.GetSprite("https://c.example/nothing.png", first));
            Assert.Null(await service.GetSprite("http://b.example/open.png", first));
            Assert.Null(await service.GetSprite("", first));
            Assert.Null(await service.GetSprite(Banner, first, new(canceled: true)));

            using var stop = new CancellationTokenSource();
            var cancelled = service.GetSprite(Banner, first, stop.Token);
            stop.Cancel();
            Assert.NotNull(await service.GetSprite(Banner, first));
            Assert.Null(await cancelled);
        });
    }

    [Fact]
    public void A_picture_of_the_game_needs_no_web()
    {
        _game.Loop.WaitsOutside = () => true;
        _game.Loop.Run(async () =>
        {
            await _bundles.LoadManifestAsync();
            _map.Initialize();
            var service = Service();
            Assert.Equal("star", (await service.GetSprite("bundle://star", this))?.Name);
            service.ReleaseSprite("bundle://star", this);
            Assert.Empty(_host.Asked);
        });
    }

    [Theory]
    [InlineData("https://host/a/b.c.png", "_a_b_c_png")]
    [InlineData("https://host", "https___host")]
    [InlineData(@"https://host/..\..\x", "_______x")]
    public void An_address_gives_a_plain_file_name(string url, string name) => Assert.Equal(name, SpriteDownloadService.CacheName(url));

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
