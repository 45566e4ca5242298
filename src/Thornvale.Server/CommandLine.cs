using System.CommandLine;

namespace Thornvale.Server;

/// <summary>How the game's programs read what they are started with.</summary>
public static class CommandLine
{
    /// <summary>Where the game keeps its data unless told. A new account's folder may not be there yet; without it they would lie wherever the program was started.</summary>
    public static string UsualData { get; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Thornvale");

    public static Option<string> Switch(string name, string description = "")
    {
        var option = new Option<string>(name) { Description = description };
        option.AcceptOnlyFromAmong("on", "off");
        return option;
    }

    /// <returns>Nothing when it was not given.</returns>
    public static bool? IsOn(this ParseResult given, Option<string> option) => given.GetValue(option) is { } chosen ? chosen == "on" : null;

    /// <param name="exitCode">For a program that ends here, since it was asked for help or for what it doesn't know.</param>
    /// <param name="explain">Says that in other words than the library, and returns what the program ends with.</param>
    public static ParseResult? Read(string program, string[] args, IEnumerable<Option> options, out int exitCode, Func<ParseResult, int>? explain = null)
    {
        exitCode = 0;
        var command = new RootCommand(program);
        foreach (var option in options) command.Add(option);
        var given = command.Parse(args);
        if (given.Action == null) return given;
        exitCode = explain?.Invoke(given) ?? given.Invoke();
        return null;
    }
}
