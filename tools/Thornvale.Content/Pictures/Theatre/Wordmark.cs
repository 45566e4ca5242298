using Thornvale.Content.Sources;

namespace Thornvale.Content.Pictures;

/// <summary>Words cut from one board and gilded: the name of the game.</summary>
public sealed class Wordmark : Picture
{
    public required string Words { get; set; }
    public float Letters { get; set; } = 130;
    /// <summary>The first and the last letter are larger.</summary>
    public float Capital { get; set; } = 1.28f;
    /// <summary>How far the middle rises above the ends.</summary>
    public float Arch { get; set; } = 26;

    protected override int Spill => 80;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var words = Write(r);
        using var closed = Icons.Close(words);
        DrawBoard(c, closed);
        DrawLetters(c, words);
    }

    /// <summary>All letters, each on its place of the arch.</summary>
    SKPath Write(SKRect r)
    {
        using var face = SKTypeface.FromFile(NodePackages.File("@expo-google-fonts/cinzel/900Black/Cinzel_900Black.ttf"));
        var letters = new List<(SKPath Path, float X, float Width, float Size)>();
        float x = 0;
        for (var i = 0; i < Words.Length; i++)
        {
            var size = Letters * (i == 0 || i == Words.Length - 1 ? Capital : 1);
            using var font = new SKFont(face, size);
            var glyph = font.GetGlyphs(Words[i].ToString())[0];
            var width = font.GetGlyphWidths([glyph])[0];
            letters.Add((font.GetGlyphPath(glyph)!, x, width, size));
            x += width + Letters * .015f;
        }
        var all = new SKPath();
        foreach (var (path, at, width, size) in letters)
        {
            var across = (at + width / 2) / x * 2 - 1;
            var y = r.MidY + Letters * .36f - Arch * (1 - across * across) + (size - Letters) * .36f;
            all = all.Union(path.Map(SKMatrix.CreateTranslation(r.MidX - x / 2 + at, y)));
        }
        return all;
    }

    void DrawBoard(SKCanvas c, SKPath words)
    {
        var wood = Tones.Wood;
        using SKPath board = Grown(words, 19), edge = Grown(words, 25), rim = Grown(words, 31);
        c.Moved(0, 30, () => c.Paint(rim, Fill(Palette.Ink.A(.6f), 16)));
        for (var depth = 18; depth >= 0; depth -= 2) c.Moved(0, depth, () => c.Paint(rim, Fill(Palette.Ink)));
        for (var depth = 15; depth >= 1; depth--) c.Moved(0, depth, () => c.Paint(edge, Fill(Mix(wood.Mid, wood.Dark, depth / 15f))));
        c.Paint(edge, Fill(Palette.CutEdge));
        c.Paint(board, Down(board.Bounds, Palette.Hex(0x7a4cc0), Palette.Hex(0x45208c), Palette.Hex(0x1e0c4c)));
        c.Inside(board, () =>
        {
            Carving.WoodGrain(c, board.Bounds, .7f);
            c.Moved(-2, -4, () => c.Paint(board, Line(Palette.Ink.A(.6f), 9, 4)));
        });
        c.Paint(board, Line(Palette.GoldInk, 4));
    }

    /// <summary>The outline of the words, wider by so much, with a band that joins the letters.</summary>
    SKPath Grown(SKPath words, float by)
    {
        using var paint = new SKPaint { IsStroke = true, StrokeWidth = by * 2, StrokeJoin = SKStrokeJoin.Round };
        using var wide = paint.GetFillPath(words)!;
        var box = words.TightBounds;
        using var band = Round(new(box.Left + 30 - by, box.Top + Letters * .34f - by, box.Right - 30 + by, box.Bottom - Letters * .2f + by), 20 + by);
        return Icons.Close(wide.Union(words).Union(band));
    }

    static void DrawLetters(SKCanvas c, SKPath words)
    {
        c.Moved(0, 7, () => c.Paint(words, Fill(Palette.Ink.A(.8f), 4)));
        c.Paint(words, Line(Palette.GoldInk, 9));
        for (var depth = 5; depth > 0; depth--) c.Moved(0, depth, () => c.Paint(words, Fill(Palette.Hex(0x8a4a12))));
        var box = words.TightBounds;
        SKColor[] gold = [Palette.Hex(0xfffbe0), Palette.Hex(0xffe27a), Palette.Hex(0xf4b42c), Palette.Hex(0xc8781c), Palette.Hex(0xffd870), Palette.Hex(0xe89a2c)];
        c.Paint(words, Shade(SKShader.CreateLinearGradient(new(0, box.Top), new(0, box.Bottom), gold, [0, .3f, .5f, .54f, .72f, 1], SKShaderTileMode.Clamp)));
        c.Inside(words, () =>
        {
            c.Moved(-1.5f, -2.4f, () => c.Paint(words, Line(Palette.Hex(0x7a3c0c).A(.75f), 4.5f, 1.4f)));
            c.Moved(1.2f, 2f, () => c.Paint(words, Line(SKColors.White.A(.95f), 3f, .8f)));
        });
    }
}
