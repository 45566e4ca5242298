using Thornvale.Core.Model.Config;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>A server on a folder of its own.</summary>
public sealed class RunningServer : IAsyncLifetime, IAsyncDisposable
{
    readonly List<(GameServer Server, string Folder)> _servers = [];

    public GameServer Server => _servers[^1].Server;
    public string Folder => _servers[^1].Folder;

    public Task InitializeAsync() => Start(NewFolder());

    /// <summary>Another server with what this one has stored until now, as after a kill: nobody told this one to finish.</summary>
    public async Task StartAnother()
    {
        var folder = NewFolder();
        foreach (var file in Directory.GetFiles(Folder, "server.db*")) File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        await Start(folder);
    }

    async Task Start(string folder) =>
        _servers.Add((await GameServer.Start(new(folder) { Assemblies = [typeof(GameServer).Assembly, typeof(RunningServer).Assembly] }, World()), folder));

    public static GameWorld World() => new(Content("Well met!"));

    /// <summary>An empty world, but for a greeting and energy.</summary>
    public static WorldContent Content(string hello) => new(new GameConfig(), new(["en"], _ => new Dictionary<string, string> { ["hello"] = hello }, () => hello))
    {
        Economy = new() { Refills = { ["default_energy"] = new() { Amount = 50, Seconds = 600 } } },
    };

    static string NewFolder() => Directory.CreateTempSubdirectory("thornvale-server-").FullName;

    public async Task DisposeAsync()
    {
        foreach (var (server, folder) in _servers)
        {
            await server.DisposeAsync();
            Directory.Delete(folder, recursive: true);
        }
    }

    async ValueTask IAsyncDisposable.DisposeAsync() => await DisposeAsync();
}
