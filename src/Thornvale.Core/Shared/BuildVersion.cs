namespace Thornvale.Core.Shared;

/// <summary>The version of the client, in the forms that screens and servers need.</summary>
public static class BuildVersion
{
    public const int MAJOR = 0;
    public const int MINOR = 54;
    public const int BUILD = 874;
    public const string BRANCH = "master";

    public static string FormattedVersion => $"{MAJOR}.{MINOR}.{BUILD}";

    /// <summary>The folder of the asset bundles that belong to this client.</summary>
    public static string AssetBundleVersion => $"{MAJOR}_{MINOR}_{BUILD}_{BRANCH}".Replace('/', '_').Replace('\\', '_');
}
