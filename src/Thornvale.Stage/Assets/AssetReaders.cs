namespace Thornvale.Stage;

/// <summary>The readers of all kinds of assets; every class that implements <see cref="IAssetReader"/> belongs to them.</summary>
public static class AssetReaders
{
    static readonly Dictionary<Type, IAssetReader> ByType = typeof(IAssetReader).Assembly.GetTypes()
        .Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(IAssetReader)))
        .Select(t => (IAssetReader)Activator.CreateInstance(t)!).ToDictionary(r => r.Type);

    public static IAssetReader For(Type type) => ByType.GetValueOrDefault(type) ?? throw new ArgumentException($"no assets have the type {type.Name}");

    /// <summary>
    /// One asset straight from a bundle, or nothing when the bundle lacks it. Who
    /// asks again gets another copy; <see cref="Assets"/> keeps them.
    /// </summary>
    public static T? Load<T>(this Bundle bundle, string name) where T : class
    {
        var reader = For(typeof(T));
        return bundle.Has(reader.Kind, name) ? (T)reader.Read(bundle, name) : null;
    }
}
