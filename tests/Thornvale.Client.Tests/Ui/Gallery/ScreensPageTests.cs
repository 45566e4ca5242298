using System.Text.RegularExpressions;

namespace Thornvale.Client.Tests.Ui.Gallery;

public partial class ScreensPageTests
{
    [GeneratedRegex(@"`([\w.]+\.(?:cs|xml|json))`\n```\w+\n(.*?)```", RegexOptions.Singleline)]
    private static partial Regex Files();

    [Fact]
    public void The_example_in_the_page_for_newcomers_is_the_one_that_is_built()
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Thornvale.slnx"))) root = Path.GetDirectoryName(root)!;
        var files = Files().Matches(File.ReadAllText(Path.Combine(root, "docs/screens.md")));
        Assert.Equal(5, files.Count);
        Assert.All(files,
            file => Assert.Equal(File.ReadAllText(Path.Combine(root, "src/Thornvale.Client/Ui/Gallery/Trophies", file.Groups[1].Value)), file.Groups[2].Value));
    }
}
