using Thornvale.Content.Sources;

namespace Thornvale.Content.Building;

/// <summary>Draws pictures side by side with their names, to look at them.</summary>
public static class ContactSheet
{
    const int Width = 1600, Gap = 18, Label = 20;

    public static void Draw(string repository, string file, string pattern)
    {
        var assets = ContentBuild.List(new Workshop(repository))
            .Where(a => a.Kind is "sprite" or "strip" && System.Text.RegularExpressions.Regex.IsMatch(a.Name, pattern)).ToList();
        var made = ContentBuild.Make(AssetCache.Shared, assets);
        var pictures = assets.Select(a => (a.Name, Image: Fit(SKImage.FromEncodedData(made[a].Content)))).ToList();

        using var font = Font(15);
        var places = new List<SKPoint>();
        float x = Gap, y = Gap, row = 0;
        foreach (var (name, image) in pictures)
        {
            float w = Math.Max(image.Width, font.MeasureText(name));
            if (x + w + Gap > Width && x > Gap) (x, y, row) = (Gap, y + row + Label + Gap, 0);
            places.Add(new(x, y));
            x += w + Gap;
            row = Math.Max(row, image.Height);
        }

        using var surface = SKSurface.Create(new SKImageInfo(Width, (int)(y + row + Label + Gap)));
        surface.Canvas.Clear(Palette.Hex(0x43307e));
        using var text = Ink.Fill(Palette.TextSoft);
        foreach (var ((name, image), place) in pictures.Zip(places))
        {
            surface.Canvas.DrawImage(image, place.X, place.Y, SKSamplingOptions.Default);
            surface.Canvas.DrawText(name, place.X, place.Y + image.Height + 15, SKTextAlign.Left, font, text);
        }
        Save(surface, file);
    }

    public static SKFont Font(float size) => new(SKTypeface.FromFile(NodePackages.File("@expo-google-fonts/nunito/700Bold/Nunito_700Bold.ttf")), size);

    public static void Save(SKSurface surface, string file)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>Two large pictures stand side by side.</summary>
    static SKImage Fit(SKImage image)
    {
        float k = (Width - 3f * Gap) / 2 / image.Width;
        if (k >= 1) return image;
        using var surface = SKSurface.Create(new SKImageInfo((int)(image.Width * k), (int)(image.Height * k)));
        surface.Canvas.DrawImage(image, surface.Canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.Snapshot();
    }
}
