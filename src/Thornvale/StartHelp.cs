using System.CommandLine;
using System.CommandLine.Help;
using System.CommandLine.Parsing;

namespace Thornvale;

/// <summary>Explains the options in the player's language. The library that reads them speaks few of them, and those in part.</summary>
static class StartHelp
{
    /// <param name="data">The usual folder of his settings.</param>
    /// <returns>What the program ends with.</returns>
    public static int Show(ParseResult given, Option<string> dataOption, string data)
    {
        if (given.Errors.Count == 0 && given.Action is not HelpAction) return given.Invoke(); // its version
        var texts = StartTexts.Open(given.GetResult(dataOption)?.Tokens.FirstOrDefault()?.Value ?? data);
        string[] unknown = [.. given.UnmatchedTokens, .. given.Errors.Select(error => OptionOf(error.SymbolResult)).OfType<OptionResult>()
            .Select(option => string.Join(' ', [option.Option.Name, .. option.Tokens.Select(token => token.Value)]))];
        if (given.Errors.Count > 0) Console.Error.WriteLine($"{texts.GetText("start.help.unknown", string.Join(", ", unknown.Distinct()))}\n");

        Console.WriteLine($"{texts.GetText("start.help")}\n");
        var options = given.RootCommandResult.Command.Options.Select(option =>
        {
            var key = $"start.help.{option.Name.TrimStart('-')}";
            return (Usage: texts.HasText($"{key}.value") ? $"{option.Name} <{texts.GetText($"{key}.value")}>" : option.Name, Key: key);
        }).ToArray();
        var width = options.Max(option => option.Usage.Length);
        foreach (var (usage, key) in options) Console.WriteLine($"  {usage.PadRight(width)}  {texts.GetText(key, data)}");
        return given.Errors.Count > 0 ? 1 : 0;
    }

    static OptionResult? OptionOf(SymbolResult? symbol) => symbol is null or OptionResult ? (OptionResult?)symbol : OptionOf(symbol.Parent);
}
