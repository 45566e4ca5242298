namespace Thornvale.Content.Building;

/// <summary>
/// One asset to be made. `Key` says everything that its content depends on: the recipe's text and the hash of the code that draws it.
/// Equal keys share one result, also between working copies.
/// </summary>
public sealed record Asset(string Bundle, string Kind, string Name, string Extension, string Key, Func<Made> Make)
{
    public string Path => $"{Kind}/{Name}.{Extension}";
}

/// <summary>The finished bytes, and a note that the reader needs before it reads them.</summary>
public sealed record Made(byte[] Content, string Note = "");
