namespace Thornvale.Core.Shared;

/// <summary>The mail to the game's support.</summary>
public static class Support
{
    /// <summary>The address, a setting of the build.</summary>
    public static string EMAIL { get; set; } = "";

    public const string SUBJECT = "Support request";

    /// <summary>Escapes a part of a mail link. Spaces become %20, which mail programs show as spaces.</summary>
    public static string MyEscapeURL(string url) => Uri.EscapeDataString(url);
}
