using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Type faces.</summary>
public sealed class FontReader : IAssetReader
{
    public string Kind => "font";
    public Type Type => typeof(SKTypeface);
    public object Read(Bundle bundle, string name) => SKTypeface.FromStream(new MemoryStream(bundle.Read(Kind, name)));
}
