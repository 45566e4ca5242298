namespace Thornvale.Client.Services.Bundles;

/// <summary>Where bundles lie on this computer.</summary>
/// <param name="Program">What was installed with the program; only read.</param>
/// <param name="Cache">What was downloaded.</param>
public sealed record BundleFolders(string Program, string Cache);
