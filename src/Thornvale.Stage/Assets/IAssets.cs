namespace Thornvale.Stage;

/// <summary>Assets by type and name: what layout files and components ask.</summary>
public interface IAssets
{
    /// <summary>The asset. A missing one gives its plain stand-in, or null if its kind has none, and one line in the log.</summary>
    object? Get(Type type, string name);

    bool Has(Type type, string name);

    /// <summary>Every name of a type, for checks and suggestions.</summary>
    IEnumerable<string> Names(Type type);
}

public static class AssetsExtensions
{
    public static T Get<T>(this IAssets assets, string name) where T : class =>
        (T?)assets.Get(typeof(T), name) ?? throw new KeyNotFoundException($"there is no {typeof(T).Name} named '{name}'");
}
