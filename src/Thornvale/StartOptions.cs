using System.CommandLine;
using Thornvale.Server;

namespace Thornvale;

/// <summary>What the program was started with. Players add nothing.</summary>
sealed record StartOptions
{
    public string Data { get; init; } = CommandLine.UsualData;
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

        var data = new Option<string>("--data") { DefaultValueFactory = _ => usual.Data };
        var port = new Option<int?>("--port");
        var link = new Option<string>("--link");
        var lessons = CommandLine.Switch("--lessons");
        var developer = new Option<bool>("--developer");
        var shot = new Option<string>("--shot");
        var gallery = new Option<string>("--gallery") { Arity = ArgumentArity.ZeroOrOne };
        var sources = new Option<string>("--sources");
        Option[] all = [data, port, link, lessons, developer, shot, gallery, sources];
        if (CommandLine.Read("Thornvale", args, all, out exitCode, given => StartHelp.Show(given, data, usual.Data)) is not { } given) return null;
        return new()
        {
            Data = given.GetValue(data)!, Port = given.GetValue(port), Link = given.GetValue(link),
            Developer = given.GetValue(developer), Shot = given.GetValue(shot),
            Lessons = given.IsOn(lessons),
            Gallery = given.GetResult(gallery) != null, Page = given.GetValue(gallery), Sources = given.GetValue(sources),
        };
    }
}
