using System.Net;
using Thornvale.Server;
using Thornvale.Server.World;

// [--data folder] [--address 127.0.0.1] [--http 8180] [--game 8181] [--store on|off] [--lessons on|off for new players] [--developer]
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : null;
int Port(string name, int usual) => Option(name) is { } port ? int.Parse(port) : usual;

try
{
    var options = new ServerOptions(Option("--data")
        ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Thornvale", "server"))
    {
        Address = IPAddress.Parse(Option("--address") ?? "127.0.0.1"),
        OwnsProcess = true,
        HttpPort = Port("--http", ServerOptions.UsualHttpPort),
        GamePort = Port("--game", ServerOptions.UsualGamePort),
        Lessons = Option("--lessons") != "off",
        Developer = args.Contains("--developer"),
        TestStore = Option("--store") is { } store ? store == "on" : null,
    };
    var world = SampleWorld.Load();
    await using var server = await GameServer.Start(options, new GameWorld(world.Content));
    Console.WriteLine($"The server listens on {server.Address}, ports {server.HttpPort} (HTTP) and {server.GamePort} (game).");
    _ = Task.Run(() => ServerConsole.Listen(server, Console.In, Console.Out)); // reading from the console blocks its thread
    await server.Run();
    return 0;
}
catch (Exception e) when (e is FormatException or IOException or InvalidDataException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
