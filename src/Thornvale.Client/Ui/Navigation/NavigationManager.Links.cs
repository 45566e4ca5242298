using System.Diagnostics.CodeAnalysis;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Navigation;

public sealed partial class NavigationManager
{
    /// <summary>
    /// Reads a link such as <c>https://any.host/links/Heroes/DETAILS?HeroId=3</c>: the feature's name, and what it is opened with.
    /// </summary>
    public bool ResolveLink(string url, [NotNullWhen(true)] out string? feature, out object? parameters)
    {
        (feature, parameters) = (null, null);
        if (!Uri.TryCreate(url, UriKind.Absolute, out var link) || link.IsFile) return Refuse($"Invalid url: {url}");

        var path = link.AbsolutePath.Split('/').Skip(1).Select(Uri.UnescapeDataString).ToList();
        if (path is ["links", ..]) path.RemoveAt(0);
        if (path is [] or ["", ..]) return Refuse($"Missing feature name in url: {url}");

        var query = link.Query.TrimStart('?').Split('&').Select(part => part.Split('=')).Where(part => part.Length == 2)
            .Select(part => new Parameter(part[0], Uri.UnescapeDataString(part[1]))).ToArray();
        if (query.Any(parameter => parameter.Name == "deep_link_value")) return false;

        if (!features.FeaturesMap.TryGetValue(path[0], out var entry)) return Refuse($"Feature {path[0]} not found, url: {url}");
        var resolved = entry.ResolveParameters(path[1..], query, out parameters);
        if (parameters is LinkProblem problem)
        {
            log.Error(problem.Message);
            parameters = null;
        }
        if (!resolved)
        {
            toastManager.Show(ContentLocked());
            return Refuse($"Feature {path[0]} failed to parse parameters, url: {url}");
        }
        feature = entry.Name;
        return true;
    }

    internal static Toast ContentLocked() => new() { Description = "onboard.content.locked" };

    bool Refuse(string why)
    {
        log.Error(why);
        return false;
    }
}
