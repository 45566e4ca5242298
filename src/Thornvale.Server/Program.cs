using System.CommandLine;
using Thornvale.Server;

var data = new Option<string>("--data")
{
    Description = "The folder where it keeps its players", HelpName = "folder",
    DefaultValueFactory = _ => Path.Combine(CommandLine.UsualData, "server"),
};
var http = new Option<int>("--http")
{
    Description = "The port for signing in and downloads", HelpName = "port", DefaultValueFactory = _ => ServerOptions.UsualHttpPort,
};
var game = new Option<int>("--game")
{
    Description = "The port of the game itself", HelpName = "port", DefaultValueFactory = _ => ServerOptions.UsualGamePort,
};
var store = CommandLine.Switch("--store", "Whether players may buy things for play money; they may unless told");
var lessons = CommandLine.Switch("--lessons", "Whether new players go through the lessons; they do unless told");
var developer = new Option<bool>("--developer") { Description = "Answers the developers' tools" };
if (CommandLine.Read("Thornvale's game server", args, [data, http, game, store, lessons, developer], out var exitCode) is not { } given) return exitCode;

try
{
    var options = new ServerOptions(given.GetValue(data)!)
    {
        OwnsProcess = true,
        HttpPort = given.GetValue(http),
        GamePort = given.GetValue(game),
        Lessons = given.IsOn(lessons) ?? true,
        Developer = given.GetValue(developer),
        TestStore = given.IsOn(store) ?? true,
        ReadWorld = today => SampleWorld.Load(today: today).Content,
    };
    await using var server = await GameServer.Start(options, new GameWorld(SampleWorld.Load().Content));
    Console.WriteLine($"The server listens on this computer, ports {server.HttpPort} (HTTP) and {server.GamePort} (game).");
    _ = Task.Run(() => ServerConsole.Listen(server, Console.In, Console.Out)); // reading from the console blocks its thread
    await server.Run();
    return 0;
}
catch (Exception e) when (e is IOException or InvalidDataException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
