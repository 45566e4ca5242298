using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Help;

/// <summary>The page of the help that is open. One serves them all.</summary>
public sealed class WebViewHelpPanel(ApplicationNavigation applicationNavigation, LinkOpener links, AnalyticsManager analytics, GameConfig config)
{
    readonly Stack<(string Page, float Below)> _before = [];

    /// <summary>A link into the game was clicked: its address, and the anchor to come back to.</summary>
    public event Action<string, string?>? DeepLinkOpened;
    public event Action? PageChanged;

    /// <summary>Where on the page to begin.</summary>
    public string? ContentAnchor { get; private set; }
    /// <summary>The same without an anchor: so far below its top.</summary>
    public float ContentBelow { get; private set; }
    /// <summary>The topic.</summary>
    public string ContentName { get; private set; } = "";
    public string ContentUrl { get; private set; } = "";
    /// <summary>The picture of the library's chapter that has the page; that of questions when none has it.</summary>
    public string Sign => config.LibraryCategoriesSectionsConfig.Find(HasPage) is { } found ? AssetPaths.LibraryIcon(found.IconId) : "feature_help_large";
    public bool CanTurnBack => _before.Count > 0;

    bool HasPage(LibraryMainCategorySectionConfig chapter) =>
        chapter.AdditionalCategories.Exists(heading => heading.Subcategories.Exists(page => page.Url == ContentUrl));

    public void Setup(string name, string url, string? anchor = null)
    {
        _before.Clear();
        (ContentName, ContentUrl, ContentAnchor, ContentBelow) = (name, url, anchor, 0);
    }

    public void Close() => applicationNavigation.GoBack();

    /// <summary>Back to the page that led here, as the player has left it.</summary>
    public void TurnBack()
    {
        var (page, below) = _before.Pop();
        Turn(page, null, below);
    }

    /// <param name="below">How far below the top of the page the player was.</param>
    public void OpenLink(string link, float below = 0)
    {
        if (!Uri.TryCreate(link, UriKind.Absolute, out var address))
        {
            var (page, anchor) = link.Split('#') is [var first, var second] ? (first, second) : (link, null);
            _before.Push((ContentUrl, below));
            Turn(page.Length > 0 ? page : ContentUrl, anchor);
        }
        else if (address.Scheme == ApplicationNavigation.DEEP_LINK_SCHEME)
        {
            analytics.Send(analytics.GamePreparationEvents.OpenDeepLink(link, ContentName));
            var query = System.Web.HttpUtility.ParseQueryString(address.Query);
            DeepLinkOpened?.Invoke(link, query["backAnchor"]);
        }
        else links.Open(link, ContentName);
    }

    void Turn(string page, string? anchor, float below = 0)
    {
        (ContentUrl, ContentAnchor, ContentBelow) = (page, anchor, below);
        PageChanged?.Invoke();
    }
}
