namespace Thornvale.Core.Shared;

/// <summary>The version of the client, in the forms that screens and servers need. Directory.Build.props has the number.</summary>
public static class BuildVersion
{
    static readonly Version Built = typeof(BuildVersion).Assembly.GetName().Version!;

    public static readonly int MAJOR = Built.Major;
    public static readonly int MINOR = Built.Minor;
    public static readonly int BUILD = Built.Build;
    public const string BRANCH = "master";

    public static string FormattedVersion => $"{MAJOR}.{MINOR}.{BUILD}";

    /// <summary>The folder of the asset bundles that belong to this client.</summary>
    public static string AssetBundleVersion => $"{MAJOR}_{MINOR}_{BUILD}_{BRANCH}".Replace('/', '_').Replace('\\', '_');
}
