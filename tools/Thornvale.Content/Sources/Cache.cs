namespace Thornvale.Content.Sources;

/// <summary>The folder that all working copies on this machine share. THORNVALE_CACHE overrides it.</summary>
public static class Cache
{
    public static string Folder { get; } = Environment.GetEnvironmentVariable("THORNVALE_CACHE") is { Length: > 0 } chosen
        ? Path.GetFullPath(chosen)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "thornvale");
}
