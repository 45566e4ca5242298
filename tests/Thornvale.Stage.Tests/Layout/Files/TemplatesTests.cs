namespace Thornvale.Stage.Tests;

public sealed class TemplatesTests : IDisposable
{
    readonly Templates _templates = new(null, typeof(TemplatesTests).Assembly);
    readonly string _folder = Directory.CreateTempSubdirectory("layouts").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void A_screen_is_composed_from_files_and_fills_its_fields()
    {
        var game = new Game();
        var screen = _templates.Get("TestScreen").Instantiate<TestScreen>(game.NewScene("test").Root);
        game.Collect();

        Assert.Equal("Heroes", screen.Window!.Title);
        Assert.Equal(("Emberwing", "first"), (screen.First!.Title, screen.First.Object.Name));
        Assert.Equal((2, 2, 3), (screen.First.Stars.Length, screen.First.Tones.Count, screen.First.Steps.Length));
        Assert.Equal((3, Palette.Gold, "1 2"),
            (screen.First.Wave.Count, screen.First.Wave.Color, string.Join(' ', screen.First.Wave.Parts.Select(w => w.Count))));
        Assert.Equal([4, 5], screen.First.Waves.Select(w => w.Count));
        Assert.NotNull(screen.First.Group);
        Assert.False(screen.Message!.Object.ActiveSelf);
        // Children went into the slots of the window, and into its groups.
        Assert.Equal(new(0, 1), screen.List!.AnchorMin);
        Assert.Same(screen.Window.Object, screen.List.Object.Parent!.Parent);
        Assert.Equal(new(800 - 80, screen.First.Rect.Size.Y), screen.List.Size);
        Assert.Equal("TestCard", screen.Card!.Name);
        Assert.NotNull(screen.Close!.Object.Get<Image>());
    }

    [Theory]
    [InlineData("<TestCrad/>", 1, "there is no component or layout file <TestCrad>; did you mean 'TestCard'?")]
    [InlineData("<Node>\n  <Text fontsice='3'/>\n</Node>", 2, "Text has no 'fontsice'; did you mean 'FontSize'?")]
    [InlineData("<Text fontSize='big'/>", 1, "fontSize=\"big\": a number is wanted")]
    [InlineData("<Image color='gould'/>", 1, "color=\"gould\": there is no colour 'gould'; did you mean 'Gold'?")]
    [InlineData("<Text align='Centre'/>", 1, "align=\"Centre\": there is no Align 'Centre'; did you mean 'Center'?")]
    [InlineData("<Node at='topleftt 1 2 3 4'/>", 1, "at=\"topleftt 1 2 3 4\": 'topleftt' is no place; did you mean 'topleft'?")]
    [InlineData("<Node at='top 1 2 3'/>", 1, "at=\"top 1 2 3\": top takes x, y, width and height")]
    [InlineData("<TestWindow/>", 1, "TestWindow._title is not set: give an element id=\"title\"")]
    [InlineData("<TestWindow><Image id='title'/></TestWindow>", 1, "TestWindow._title wants a Text, which <Image> is not")]
    [InlineData("<TestWindow><Text id='titel'/></TestWindow>", 1, "no component around has a [SceneField] 'titel'; did you mean 'title'?")]
    [InlineData("<TestWindow><Text id='title'/><Text id='title'/></TestWindow>", 1, "'title' is given twice to TestWindow")]
    [InlineData("<Node><TestCard><Text/></TestCard></Node>", 1, "TestCard.xml has no <Slot/> for children")]
    [InlineData("<Node><TestWindow><Text slot='feet'/></TestWindow></Node>", 1, "TestWindow.xml has no <Slot name=\"feet\"/>")]
    [InlineData("<TestCard><Wave id='wave' cuont='3'/></TestCard>", 1, "Wave has no 'cuont'; did you mean 'Count'?")]
    [InlineData("<TestScreen card='TestKard'/>", 1, "card=\"TestKard\": there is no layout file TestKard.xml; did you mean 'TestCard'?")]
    [InlineData("<TestScreen hint='heros.title'/>", 1, "there is no text 'heros.title'; did you mean 'heroes.title'?")]
    [InlineData("<Node>\n  <Oops>\n</Node>", 3, "The 'Oops' start tag on line 2 position 4 does not match the end tag of 'Node'. Line 3, position 3.")]
    [InlineData("<Node><Loop/></Node>", 1, "layout files contain each other: Loop > Loop")]
    public void A_mistake_is_told_with_its_place_and_a_suggestion(string xml, int line, string message)
    {
        string name = xml.Contains("Loop")
            ? "Loop"
            : xml.StartsWith("<TestW") ? "TestWindow"
            : xml.StartsWith("<TestS") ? "TestScreen"
            : xml.StartsWith("<TestCard") ? "TestCard"
            : "Wrong";
        string file = Path.Combine(_folder, name + ".xml");
        File.WriteAllText(file, xml);
        _templates.AddFolder(_folder);
        var errors = _templates.Check([name], new HashSet<string> { "heroes.title" });
        Assert.Contains((file, line, message), errors.Select(e => (e.File, e.Line, e.Message)));
    }

    [Fact]
    public void A_mistake_in_a_file_that_others_use_is_named_each_time()
    {
        File.WriteAllText(Path.Combine(_folder, "TestCard.xml"), "<TestCrad/>");
        File.WriteAllText(Path.Combine(_folder, "User.xml"), "<Node><TestCard/></Node>");
        _templates.AddFolder(_folder);
        for (int i = 0; i < 2; i++)
            Assert.StartsWith("there is no component or layout file <TestCrad>", Assert.Throws<LayoutException>(() => _templates.Get("User")).Error.Message);
    }

    [Theory]
    [InlineData("", 200, 280)]
    [InlineData("size='50 60'", 50, 60)]
    [InlineData("at='fill 10'", 80, 80)]
    [InlineData("at='top 0 0 30 40'", 30, 40)]
    public void Who_uses_a_file_says_where_it_stands(string place, float width, float height)
    {
        File.WriteAllText(Path.Combine(_folder, "User.xml"), $"<Node><TestCard {place}/></Node>");
        _templates.AddFolder(_folder);
        Assert.Equal(new(width, height), _templates.Get("User").Instantiate(null).Children[0].Rect.Size);
    }

    [Fact]
    public void Files_of_a_folder_take_the_place_of_built_in_ones()
    {
        File.WriteAllText(Path.Combine(_folder, "TestWindow.xml"), "<TestWindow><Text id='title' value='tuned'/></TestWindow>");
        Assert.Equal("", _templates.Get("TestWindow").Instantiate<TestWindow>(null).Title);
        _templates.AddFolder(_folder);
        Assert.Equal("tuned", _templates.Get("TestWindow").Instantiate<TestWindow>(null).Title);
    }
}
