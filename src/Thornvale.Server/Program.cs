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
    };
    var begin = TimeProvider.System.GetUtcNow();
    var world = SampleWorld.Load(today: begin);
    await using var server = await GameServer.Start(options, new GameWorld(world.Content));
    Console.WriteLine($"The server listens on this computer, ports {server.HttpPort} (HTTP) and {server.GamePort} (game).");
    _ = Task.Run(() => ServerConsole.Listen(server, Console.In, Console.Out)); // reading from the console blocks its thread
    _ = Task.Run(() => FollowMonths(server, begin));
    await server.Run();
    return 0;
}
catch (Exception e) when (e is IOException or InvalidDataException)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

// The world tells players the days of what rests in every other month, so each month has to read it anew.
static async Task FollowMonths(GameServer server, DateTimeOffset read)
{
    using var timer = new PeriodicTimer(TimeSpan.FromMinutes(1));
    do
    {
        var now = server.Now;
        if ((now.Year, now.Month) == (read.Year, read.Month)) continue;
        read = now;
        try { await server.Reload(SampleWorld.Load(today: now).Content); }
        catch (Exception e) { Console.Error.WriteLine($"The world of the new month can't be read: {e.Message}"); }
    }
    while (await timer.WaitForNextTickAsync());
}
