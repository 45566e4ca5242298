using System.Globalization;
using Thornvale.Content.Building;
using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>Pictures of many figures at once, to look at while drawing them.</summary>
static class FigureSheet
{
    /// <summary>file.png [scale=1] [columns=8] [grey] [busts] [strip=attack] [group, body kind or id ...]</summary>
    public static int Run(string repository, string[] words)
    {
        var book = CreatureBook.Open(new(repository));
        string? Option(string name) => words.FirstOrDefault(w => w.StartsWith(name + "="))?[(name.Length + 1)..];
        var wanted = words[1..].Where(w => !w.Contains('=') && w is not ("grey" or "busts")).ToList();
        var entries = book.Roster.Where(r => wanted.Count == 0 || wanted.Contains(r.Group) || wanted.Contains(r.Id) || wanted.Contains(r.Body)).ToList();
        if (words.Contains("busts")) DrawBusts(book, words[0], entries, int.Parse(Option("columns") ?? "8", CultureInfo.InvariantCulture));
        else Draw(book, words[0], entries, float.Parse(Option("scale") ?? "1", CultureInfo.InvariantCulture),
            int.Parse(Option("columns") ?? "8", CultureInfo.InvariantCulture), words.Contains("grey"), Option("strip"));
        return 0;
    }

    static void DrawBusts(CreatureBook book, string file, IReadOnlyList<RosterEntry> entries, int columns)
    {
        const int width = 256, height = 256;
        using var surface = SKSurface.Create(new SKImageInfo(width * columns, height * ((entries.Count + columns - 1) / columns)));
        surface.Canvas.Clear(new(0xff4a3890));
        for (int i = 0; i < entries.Count; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % columns * width, i / columns * height);
            surface.Canvas.ClipRect(new(2, 2, width - 2, height - 2));
            surface.Canvas.Clear(Tones.Get(entries[i].Color.ToLowerInvariant()).Mid);
            Portrait.Draw(surface.Canvas, FigureBuilder.Build(book, entries[i], bust: true), width, height);
            surface.Canvas.Restore();
        }
        ContactSheet.Save(surface, file);
    }

    static void Draw(CreatureBook book, string file, IReadOnlyList<RosterEntry> entries, float scale, int columns, bool silhouettes, string? strip = null)
    {
        int width = (int)(250 * scale), height = (int)(300 * scale), rows = strip == null ? (entries.Count + columns - 1) / columns : entries.Count;
        using var surface = SKSurface.Create(new SKImageInfo(width * columns, height * rows));
        var c = surface.Canvas;
        c.Clear(silhouettes ? new(0xffd8d4e4) : new(0xff4a3890));
        var pictures = new (SKImage Image, SKRectI At)[strip == null ? entries.Count : rows * columns];
        Parallel.For(0, entries.Count, i =>
        {
            var figure = FigureBuilder.Build(book, entries[i]);
            var painter = new FigurePainter(figure, figure, scale / Math.Max(1, (figure.Bounds[3] - figure.Bounds[1]) * figure.Scale / 250));
            var pose = new FigurePose(figure.Bones.Length);
            for (int f = 0; f < (strip == null ? 1 : columns); f++)
            {
                if (strip != null) { var a = figure.Find(strip)!; a.Sample(a.Duration * f / columns, pose); }
                var bones = pose.At(figure.Bones);
                pictures[strip == null ? i : i * columns + f] = (painter.Draw(bones), painter.Reach(bones));
            }
        });
        using var grey = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(0xff55506a), SKBlendMode.SrcIn) };
        using var font = ContactSheet.Font(13);
        using var text = Ink.Fill(silhouettes ? SKColors.Black : SKColors.White);
        for (int i = 0; i < pictures.Length; i++)
        {
            float x = (i % columns + .5f) * width, y = (i / columns + 1) * height - 40 * scale;
            c.DrawImage(pictures[i].Image, x + pictures[i].At.Left, y + pictures[i].At.Top, SKSamplingOptions.Default, silhouettes ? grey : null);
            if (strip == null) c.DrawText(entries[i].Id, x, y + 38 * scale, SKTextAlign.Center, font, text);
        }
        ContactSheet.Save(surface, file);
    }
}
