namespace Thornvale.Client.Services.Bundles;

/// <summary>The folder on a content server that holds the bundles for this program.</summary>
public static class Utility
{
    public const string AssetBundlesOutputPath = "AssetBundles";

    public static string GetPlatformName() => OperatingSystem.IsMacOS() ? "OSX" : OperatingSystem.IsWindows() ? "Windows" : "Linux";

    public static string GetPlatformOutputPath() => $"{AssetBundlesOutputPath}/{typeof(Game).Assembly.GetName().Version}/{GetPlatformName()}";
}
