using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Thornvale.Tests;

public class StartTextsTests
{
    /// <summary>They stand in the code in English, and are the keys of their texts.</summary>
    [Fact]
    public void Every_reason_not_to_start_can_be_translated()
    {
        var texts = StartTexts.Open("");
        var code = ((string[])["Thornvale", "Thornvale.Server"])
            .SelectMany(project => Directory.EnumerateFiles(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../src", project), "*.cs", SearchOption.AllDirectories));
        var said = code.SelectMany(file => Regex.Matches(File.ReadAllText(file), """(?:StartException|OtherWorldException)\(\s*"(?<key>[^"]+)"(?:, port,\s*"(?<key>[^"]+)")?"""))
            .SelectMany(reason => reason.Groups["key"].Captures).Select(key => key.Value).ToArray();
        Assert.True(said.Length > 8);
        Assert.All(said, key => Assert.True(texts.HasText(key), key));
    }

    static string ThisFile([CallerFilePath] string path = "") => path;
}
