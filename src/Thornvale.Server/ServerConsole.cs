using System.Globalization;

namespace Thornvale.Server;

/// <summary>What whoever runs the server alone can type into it.</summary>
static class ServerConsole
{
    const string Help = """
        reload               read the files of the world again
        maintenance 10 30    warn the players: in 10 minutes the server is away for 30
        tomorrow             go on to the next day, which begins at 4:00
        """;

    public static async Task Listen(GameServer server, TextReader input, TextWriter output)
    {
        while (await input.ReadLineAsync() is { } line)
        {
            try { await output.WriteLineAsync(await Run(server, line.Split(' ', StringSplitOptions.RemoveEmptyEntries))); }
            catch (Exception e) { await output.WriteLineAsync($"That did not work: {e.Message}"); } // the next line may
        }
    }

    static async Task<string> Run(GameServer server, string[] words)
    {
        switch (words)
        {
            case ["reload"]:
                var world = SampleWorld.Load(today: server.Now);
                return await server.Reload(world.Content) ? "The players load the new world." : "The world is read again. The players have nothing to load.";
            case ["maintenance", var start, var length] when Minutes(start) is { } startsIn && Minutes(length) is { } lasts:
                await server.Maintenance.Announce(startsIn, lasts);
                return "The players are warned.";
            case ["tomorrow"]:
                await server.GoToTomorrow();
                return "Good morning.";
            default:
                return Help;
        }
    }

    static TimeSpan? Minutes(string text) => uint.TryParse(text, CultureInfo.InvariantCulture, out var minutes) ? TimeSpan.FromMinutes(minutes) : null;
}
