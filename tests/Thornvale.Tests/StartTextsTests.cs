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

    [Fact]
    public void Who_can_not_read_his_settings_is_told_so()
    {
        var data = Directory.CreateTempSubdirectory("thornvale-start-").FullName;
        File.WriteAllText(Path.Combine(data, "settings.json"), "{");
        Directory.CreateDirectory(Path.Combine(data, "settings.json.broken")); // so that the damaged file can't be put aside
        Assert.True(StartTexts.Open(data).HasText("start.no_access"));
        Directory.Delete(data, recursive: true);
    }

    static string ThisFile([CallerFilePath] string path = "") => path;
}
