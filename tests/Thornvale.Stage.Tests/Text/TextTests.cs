using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage.Tests;

public class TextTests
{
    readonly Game _game = new Game().WithFonts();

    Text Make(string value, float width, float height, Action<Text>? set = null)
    {
        var text = new Text { Value = value, FontSize = 40 };
        set?.Invoke(text);
        return _game.Canvas().At("text", 100, 100, width, height).Add(text);
    }

    static string[] Lines(Text text) => [.. text.Layout.Lines.Select(l => text.Layout.Text[l.Start..l.End].TrimEnd())];

    [Fact]
    public void A_text_shrinks_then_wraps_then_ends_in_dots()
    {
        Assert.Equal(40, Make("Equip", 300, 50).FittedSize);
        var shrunk = Make("Equip all heroes", 200, 50);
        Assert.InRange(shrunk.FittedSize, 24, 39);
        Assert.InRange(shrunk.Layout.Width, 180, 200.5f);
        var wrapped = Make("Equip all heroes with their best gear", 250, 80);
        Assert.Equal((24, 2), (wrapped.FittedSize, Lines(wrapped).Length));
        var whole = Make("Incomprehensibilities", 200, 80);
        Assert.Equal(["Incomprehensibilities"], Lines(whole));
        Assert.InRange(whole.FittedSize, 19, 24);
        var cut = Make("Equip all heroes with their best gear at once", 200, 40);
        Assert.Single(Lines(cut));
        Assert.EndsWith("…", Lines(cut)[0]);
        Assert.True(cut.Layout.Width <= 200.5f);
    }

    [Theory]
    [InlineData("one two three four", 200, "one two|three four")]
    [InlineData("three four five one", 320, "three four|five one")]
    [InlineData("one two threefour", 250, "one two|threefour")]
    [InlineData("one\n\ntwo", 200, "one||two")]
    [InlineData("incomprehensibilities", 200, "incompre|hensibiliti|es")]
    [InlineData("well-known", 150, "well-|known")]
    [InlineData("кто-то и овца", 190, "кто-то|и овца")]
    [InlineData("и овца", 100, "и|овца")]
    [InlineData("один — два", 190, "один —|два")]
    [InlineData("", 200, "")]
    public void Lines_break_between_words(string value, float width, string lines) =>
        Assert.Equal(lines, string.Join('|', Lines(Make(value, width, 400, t => t.Wrap = true))));

    [Fact]
    public void A_letter_that_the_face_lacks_changes_the_whole_text()
    {
        string FaceOf(string value, FontRole role)
        {
            var pieces = Make(value, 900, 60, t => t.Font = role).Layout.Pieces.ToArray();
            return string.Join('|', pieces.Select(p => p.Face!.Typeface.FamilyName).Distinct());
        }
        Assert.Equal("Lilita One", FaceOf("Fire", FontRole.Name));
        Assert.Equal("Rubik", FaceOf("Zażółć gęślą", FontRole.Name));
        Assert.Equal("Alegreya", FaceOf("Привет", FontRole.Title));
        Assert.Equal("Lilita One|Nunito", FaceOf("Fight!", FontRole.Name));
        Assert.Contains("Arabic", FaceOf("مرحبا", FontRole.Value));
        _game.Fonts.Letters = "ą";
        Assert.Equal("Rubik", FaceOf("Fight!", FontRole.Name));
    }

    [Theory]
    [InlineData(FontRole.Value)]
    [InlineData(FontRole.Name)]
    [InlineData(FontRole.Title)]
    [InlineData(FontRole.Sentence)]
    public void French_thousands_stand_apart_in_every_face(FontRole role)
    {
        float WidthOf(string value) => Make(value, 900, 60, t => t.Font = role).Layout.Width;
        Assert.True(WidthOf("61\u202f200") - WidthOf("61200") > 6);
    }

    [Fact]
    public void Ink_around_small_letters_keeps_them_open()
    {
        _game.Renderer.Background = SKColors.Black;
        double LightOf(bool outline)
        {
            var text = Make("goose 889", 300, 40, t => (t.FontSize, t.Outline, t.OutlineColor, t.Color) = (26, outline, SKColors.Black, SKColors.White));
            using var host = new HeadlessHost(506, 900);
            host.Draw(_game);
            text.Object.Destroy();
            double light = 0;
            foreach (var part in host.Pixels) light += part;
            return light - host.Pixels.Length / 4 * 255.0; // the pixels' alpha
        }
        Assert.InRange(LightOf(outline: true) / LightOf(outline: false), .5, .95);
    }

    [Fact]
    public void Arabic_runs_to_the_left_and_numbers_in_it_to_the_right()
    {
        var pieces = Make("أهلا 12 بك", 900, 60).Layout.Pieces.ToArray().Where(p => !p.IsSpace).ToArray();
        Assert.True(pieces[0].X > pieces[1].X && pieces[1].X > pieces[2].X);
        Assert.False(pieces[1].Glyphs!.RightToLeft);
    }

    [Fact]
    public void A_preferred_size_counts_the_lines_of_a_width()
    {
        var text = Make("one two three four", 10, 10, t => t.Font = FontRole.Sentence);
        Assert.Equal(MathF.Ceiling(40 * 1.32f), text.PreferredSize().Y);
        Assert.Equal(MathF.Ceiling(2 * 40 * 1.32f), text.PreferredSize(200).Y);
        Assert.InRange(text.PreferredSize(200).X, 100, 200);
    }

    [Fact]
    public void Links_are_clicked_where_their_words_stand()
    {
        var text = Make("ask the <link=guard>guard</link>", 400, 60);
        string? clicked = null;
        text.Object.Add<TextLinks>().Clicked += link => clicked = link;
        _game.Input.Click(new Vector2(120, 130));
        Assert.Null(clicked);
        _game.Input.Click(new Vector2(100 + text.Layout.Width - 20, 130));
        Assert.Equal("guard", clicked);
    }

    [Fact]
    public void Letters_appear_one_by_one_in_colour_and_ink()
    {
        using var host = new HeadlessHost(1080, 1920);
        var text = Make("IIII", 400, 60, t => (t.Color, t.Font) = (SKColors.Red, FontRole.Value));
        int Red() => Enumerable.Range(100, 200).Count(x => host[x, 1920 - 130] is { Red: > 200, Green: < 40 });
        host.Draw(_game);
        int all = Red();
        text.VisibleCharacters = 2;
        host.Draw(_game);
        Assert.InRange(Red(), all / 2 - 2, all / 2 + 2);
        text.RevealTo(1);
        _game.Loop.Step(.5f);
        _game.Loop.Step(.6f);
        host.Draw(_game);
        Assert.Equal(all, Red());
        Assert.Equal(Palette.Ink.Blue, host[100, 1920 - 130].Blue, 3f);
    }
}
