using System.Text.Json;
using System.Text.Json.Nodes;
using Thornvale.Content.Building;
using Thornvale.Content.Figures;
using Thornvale.Content.Pictures;

namespace Thornvale.Content.Tableaux;

/// <summary>
/// Pictures with toys in them, from "content/tableaux". Their layers are those of "content/pictures", with toys and their things between:
/// <code>{ "draw": "drape", "size": [840, 420] }, { "toy": "sheep", "at": [0, 150], "scale": 1.2, "pose": { "armR": 60 } }, { "thing": "present violet 120" }</code>
/// </summary>
public sealed class TableauSource : IAssetSource
{
    sealed record Album
    {
        public required string Bundle { get; init; }
        public required Dictionary<string, JsonObject> Pictures { get; init; }
    }

    sealed record Recipe
    {
        public required float[] Size { get; init; }
        /// <summary>It ends at its edges. Others may reach beyond their size.</summary>
        public bool Ground { get; init; }
        public required JsonObject[] Of { get; init; }
    }

    public IEnumerable<Asset> List(Workshop workshop)
    {
        var book = CreatureBook.Open(workshop);
        var code = workshop.CodeHash("Drawing", "Figures", "Pictures", "Tableaux", Workshop.Colours, "../../src/Thornvale.Stage/Figures");
        foreach (var file in workshop.Files("tableaux"))
        {
            var album = Try(file, () => JsonNode.Parse(File.ReadAllBytes(file), documentOptions: Workshop.Json).Deserialize<Album>(PictureSource.Json)!);
            foreach (var (name, recipe) in album.Pictures)
            {
                var tableau = Try(file, () => recipe.Deserialize<Recipe>(PictureSource.Json)!);
                var layers = Try(file, () => tableau.Of.Select(layer => Read(layer, book)).ToList());
                yield return new(album.Bundle, "sprite", name, "webp", $"{code} {recipe.ToJsonString()} {string.Join(' ', layers.Select(layer => layer.Look))}",
                    () => Draw(tableau, layers));
            }
        }
    }

    static (string Look, Action<SKCanvas> Draw) Read(JsonObject layer, CreatureBook book)
    {
        if (layer.ContainsKey("draw"))
        {
            var picture = new Layers { Of = [layer.Deserialize<Picture>(PictureSource.Json)!] };
            return ("", c => picture.DrawAt(c, SKRect.Empty));
        }
        var actor = layer.Deserialize<Actor>(PictureSource.Json)!;
        var figure = actor.Build(book);
        using var stream = new MemoryStream();
        figure.Write(stream);
        return (Workshop.Hash(Convert.ToBase64String(stream.ToArray())), c => actor.Draw(c, figure, book));
    }

    static Made Draw(Recipe tableau, IEnumerable<(string Look, Action<SKCanvas> Draw)> layers)
    {
        int spill = tableau.Ground ? 0 : 48;
        var box = SKRectI.Create(spill, spill, (int)tableau.Size[0], (int)tableau.Size[^1]);
        using var bitmap = new SKBitmap(box.Right + spill, box.Bottom + spill, SKColorType.Bgra8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Empty);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(box.MidX, box.MidY);
            foreach (var (_, draw) in layers) draw(canvas);
        }
        return PictureFile.Write(bitmap, box, [], null, soft: true);
    }

    static T Try<T>(string file, Func<T> read)
    {
        try { return read(); }
        catch (Exception e) when (e is JsonException or ContentException) { throw new ContentException($"{file}: {e.Message}"); }
    }
}
