using System.CommandLine;
using System.Net;
using Thornvale.Server;

var data = new Option<string>("--data")
{
    Description = "The folder where it keeps its players", HelpName = "folder",
    DefaultValueFactory = _ => Path.Combine(CommandLine.UsualData, "server"),
};
var address = new Option<IPAddress>("--address")
{
    Description = "Where it listens: only this computer reaches the usual one", HelpName = "IP address", DefaultValueFactory = _ => IPAddress.Loopback,
    CustomParser = given =>
    {
        if (IPAddress.TryParse(given.Tokens[0].Value, out var parsed)) return parsed;
        given.AddError($"'{given.Tokens[0].Value}' is no IP address.");
        return null;
    },
};
var http = new Option<int>("--http")
{
    Description = "The port for signing in and downloads", HelpName = "port", DefaultValueFactory = _ => ServerOptions.UsualHttpPort,
};
var game = new Option<int>("--game")
{
    Description = "The port of the game itself", HelpName = "port", DefaultValueFactory = _ => ServerOptions.UsualGamePort,
};
var store = CommandLine.Switch("--store", "Whether players may buy things for play money; unless told, only those on this computer");
var lessons = CommandLine.Switch("--lessons", "Whether new players go through the lessons; they do unless told");
var developer = new Option<bool>("--developer") { Description = "Answers the developers' tools" };
if (CommandLine.Read("Thornvale's game server", args, [data, address, http, game, store, lessons, developer], out var exitCode) is not { } given) return exitCode;

try
{
    var options = new ServerOptions(given.GetValue(data)!)
    {
        Address = given.GetValue(address)!,
        OwnsProcess = true,
        HttpPort = given.GetValue(http),
        GamePort = given.GetValue(game),
        Lessons = given.IsOn(lessons) ?? true,
        Developer = given.GetValue(developer),
        TestStore = given.IsOn(store),
    };
    var world = SampleWorld.Load();
    await using var server = await GameServer.Start(options, new GameWorld(world.Content));
    Console.WriteLine($"The server listens on {server.Address}, ports {server.HttpPort} (HTTP) and {server.GamePort} (game).");
    _ = Task.Run(() => ServerConsole.Listen(server, Console.In, Console.Out)); // reading from the console blocks its thread
    await server.Run();
    return 0;
}
catch (Exception e) when (e is IOException or InvalidDataException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
