using System.Text.RegularExpressions;

namespace Thornvale.Client.Tests.Example;

public partial class ExampleTests
{
    [GeneratedRegex(@"`([\w.]+\.(?:cs|xml|json))`\n```\w+\n(.*?)```", RegexOptions.Singleline)]
    private static partial Regex Files();

    [Theory]
    [InlineData("screens.md", "src/Thornvale.Client/Ui/Gallery/Trophies")]
    [InlineData("features.md", "tests/Thornvale.Client.Tests/Example")]
    public void The_examples_in_the_pages_for_newcomers_are_those_that_are_built(string page, string folder)
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Thornvale.slnx"))) root = Path.GetDirectoryName(root)!;
        var files = Files().Matches(File.ReadAllText(Path.Combine(root, "docs", page)));
        Assert.NotEmpty(files);
        Assert.All(files, file => Assert.Equal(File.ReadAllText(Path.Combine(root, folder, file.Groups[1].Value)), file.Groups[2].Value));
    }

    [Fact]
    public void The_example_of_a_feature_opens_by_its_name()
    {
        using var game = new RunningGame();
        game.Do(() => game.App.Get<ApplicationNavigation>().GoToFeature("Almanac").Forget());
        game.Run(1);
        game.Click("Says who?");
        game.Run(1);
        Assert.Contains("An owl who has seen it all, and tells half of it.", game.Texts());
    }
}
