using System.Diagnostics;
using Thornvale.Client.Analytics;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>
/// Opens what texts and pages link to: the game's own links in the game, pages and mail with the programs of this computer. Nothing else is opened.
/// </summary>
public sealed class LinkOpener(ApplicationNavigation navigation, AnalyticsManager analytics, ISystemLinks system, ILog log)
{
    /// <param name="source">Where the link stands, for the statistics.</param>
    public void Open(string url, string source)
    {
        analytics.Send(analytics.GamePreparationEvents.OpenDeepLink(url, source));
        if (!Uri.TryCreate(url, UriKind.Absolute, out var link) || link.Scheme is not (ApplicationNavigation.DEEP_LINK_SCHEME or "https" or "mailto"))
            log.Warn($"A link that leads nowhere: {url}");
        else if (link.Scheme == ApplicationNavigation.DEEP_LINK_SCHEME) navigation.OpenDeepLink(url);
        else system.Open(link);
    }
}

/// <summary>The browser and the mail program of this computer.</summary>
public interface ISystemLinks
{
    void Open(Uri link);
}

public sealed class SystemLinks(ILog log) : ISystemLinks
{
    public void Open(Uri link)
    {
        try { Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true })?.Dispose(); }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException) { log.Warn($"Nothing on this computer opens {link}", e); }
    }
}
