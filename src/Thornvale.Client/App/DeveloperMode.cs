namespace Thornvale.Client.App;

/// <summary>Whether the program was started with "--developer". Without it there are no developer tools, and nothing is recorded.</summary>
/// <param name="Folder">Where developer tools write.</param>
public sealed record DeveloperMode(bool On = false, string Folder = "");
