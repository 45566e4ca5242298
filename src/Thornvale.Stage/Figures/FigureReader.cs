namespace Thornvale.Stage;

/// <summary>Figures, by the appearance id of their creature.</summary>
public sealed class FigureReader : IAssetReader
{
    public string Kind => "figure";
    public Type Type => typeof(FigureData);

    public object Read(Bundle bundle, string name)
    {
        using var stream = new MemoryStream(bundle.Read(Kind, name));
        return FigureData.Read(stream);
    }
}
