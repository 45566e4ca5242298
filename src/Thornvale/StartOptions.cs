using System.CommandLine;
using Thornvale.Server;

namespace Thornvale;

/// <summary>What the program was started with. Players add nothing.</summary>
sealed record StartOptions
{
    public string Data { get; init; } = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "Thornvale");
    public int? Port { get; init; }
    public string? Link { get; init; }
    public bool? Lessons { get; init; }
    public bool Developer { get; init; }
    public string? Shot { get; init; }
    public bool Gallery { get; init; }
    public string? Page { get; init; }
    public string? Sources { get; init; }

    /// <param name="exitCode">For a program that ends here, since it was asked for help or for what it doesn't know.</param>
    public static StartOptions? Read(string[] args, out int exitCode)
    {
        exitCode = 0;
        var usual = new StartOptions();
        if (args.Length == 0) return usual; // reading them would cost the start 15 ms

        var data = new Option<string>("--data")
        {
            Description = "The folder for settings, logs, downloads and the server's players", HelpName = "folder", DefaultValueFactory = _ => usual.Data,
        };
        var port = new Option<int?>("--port") { Description = "The port of its server, which takes the next one, too. Whoever names the same port plays in the same world" };
        var link = new Option<string>("--link") { Description = "Opens a screen, such as \"Heroes/DETAILS?HeroId=3\"" };
        var lessons = CommandLine.Switch("--lessons", "Whether new players go through the lessons; with --link or --shot they don't unless told");
        var developer = new Option<bool>("--developer") { Description = "Brings the developers' tools (F1, F2), and writes down what happens" };
        var shot = new Option<string>("--shot") { Description = "Draws the game into a picture, without a display, and ends", HelpName = "picture.png" };
        var gallery = new Option<string>("--gallery")
        {
            Description = "Shows one screen or piece by its name, or all, without a game around it", HelpName = "name", Arity = ArgumentArity.ZeroOrOne,
        };
        var sources = new Option<string>("--sources") { Description = "The gallery follows changes of the layout files in this folder", HelpName = "folder" };
        if (CommandLine.Read("Thornvale, a fantasy role-playing game", args, [data, port, link, lessons, developer, shot, gallery, sources], out exitCode) is not { } given)
            return null;
        return new()
        {
            Data = given.GetValue(data)!, Port = given.GetValue(port), Link = given.GetValue(link), Developer = given.GetValue(developer), Shot = given.GetValue(shot),
            Lessons = given.IsOn(lessons),
            Gallery = given.GetResult(gallery) != null, Page = given.GetValue(gallery), Sources = given.GetValue(sources),
        };
    }
}
