using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Services.Downloads;

/// <summary>Pages and pictures lie on several equal hosts: this gives one address on each of them.</summary>
public sealed class StaticContentManager
{
    /// <summary>What addresses on each host begin with.</summary>
    public List<string> StaticContentPrefixes { get; set; } = [];
    /// <summary>Where the help pages are.</summary>
    public string StaticContentPath { get; set; } = "";

    public IReadOnlyList<string> GetAlternativeAddresses(string address) =>
        address.Length > 0 && StaticContentPrefixes.Find(prefix => address.StartsWith(prefix, StringComparison.Ordinal)) is { } known
            ? [.. StaticContentPrefixes.Select(prefix => prefix + address[known.Length..])]
            : [address];

    /// <summary>Shows the player what he agrees to, in his browser.</summary>
    public void OpenPage(string page, string language, ISystemLinks links)
    {
        if (Uri.TryCreate(StaticContentPath, UriKind.Absolute, out var site)) links.Open(new(site, $"/{page}?game=thornvale&lang={language}"));
    }
}
