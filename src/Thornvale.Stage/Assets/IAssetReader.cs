namespace Thornvale.Stage;

/// <summary>Turns the entries of one kind into the objects that components use. One class for each kind of asset.</summary>
public interface IAssetReader
{
    /// <summary>The folder inside a bundle.</summary>
    string Kind { get; }

    Type Type { get; }

    /// <summary>Reads an asset that the bundle has.</summary>
    object Read(Bundle bundle, string name);

    /// <summary>What stands in for a missing asset; null when nothing can.</summary>
    object? StandIn(string name) => null;
}
