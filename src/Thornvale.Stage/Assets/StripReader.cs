using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Strips: the frames stand side by side in one picture, and the note also tells their number.</summary>
public sealed class StripReader : IAssetReader
{
    public string Kind => "strip";
    public Type Type => typeof(Strip);

    public object Read(Bundle bundle, string name)
    {
        var measures = Measures.Parse(bundle.Note(Kind, name));
        var all = new DecodedPicture(() => SpriteReader.Decode(bundle.Read(Kind, name)));
        return new Strip(name,
            [.. Enumerable.Range(0, measures.Frames).Select(i => measures.Sprite($"{name} {i}", new(() => Frame(all.Image, i, measures.Frames))))]);
    }

    static SKImage Frame(SKImage all, int index, int count)
    {
        int width = all.Width / count;
        return all.Subset(SKRectI.Create(index * width, 0, width, all.Height));
    }
}
