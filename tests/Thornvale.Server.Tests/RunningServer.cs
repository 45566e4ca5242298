using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>A server on a folder of its own.</summary>
public sealed class RunningServer : IAsyncLifetime, IAsyncDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("thornvale-server-").FullName;
    readonly List<GameServer> _servers = [];

    public GameServer Server => _servers[^1];

    public Task InitializeAsync() => StartAnother();

    /// <summary>A second server on the same data, as after the first one was killed: nobody told that one to finish.</summary>
    public async Task StartAnother() => _servers.Add(await GameServer.Start(new(_folder), new GameWorld(new GameConfig(), Translations("Well met!"))));

    public static Dictionary<string, IReadOnlyDictionary<string, string>> Translations(string hello) =>
        new() { ["en"] = new Dictionary<string, string> { ["hello"] = hello } };

    public async Task DisposeAsync()
    {
        foreach (var server in _servers) await server.DisposeAsync();
        Directory.Delete(_folder, recursive: true);
    }

    async ValueTask IAsyncDisposable.DisposeAsync() => await DisposeAsync();
}
