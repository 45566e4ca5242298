using Thornvale.Client.Services.Community;

namespace Thornvale.Social.Library;

/// <summary>All pages of the help, in chapters that open and fold. A heading that is alone in its chapter isn't shown.</summary>
public sealed class LibraryPanel(GameConfig config, WebViewHelp help, CommunityPlaces places, SignalBus signals) : SelectableModelBase, IChanges
{
    readonly HashSet<string> _open = [];

    public event Action? OnChange;

    public IReadOnlyList<LibraryLine> Lines => [.. config.LibraryCategoriesSectionsConfig.SelectMany(ReadChapter)];

    public override void Selected()
    {
        _open.Clear();
        DisposeOnDeselect(signals.Subscribe<OnConfigChangedSignal>(() => OnChange?.Invoke()));
    }

    IEnumerable<LibraryLine> ReadChapter(LibraryMainCategorySectionConfig chapter, int book)
    {
        var headings = chapter.AdditionalCategories.FindAll(heading => Pages(heading).Any());
        if (headings.Count == 0) yield break;
        var line = Fold(chapter.MainCategory, LibraryLevel.CHAPTER, book, $"library.category.{chapter.MainCategory}", $"library_{chapter.IconId}_icon");
        yield return line;
        if (!line.IsOpen) yield break;
        foreach (var heading in headings)
        {
            var below = Fold($"{chapter.MainCategory}/{heading.NameId}", LibraryLevel.HEADING, book, $"library.additional_category.{heading.NameId}");
            if (headings.Count > 1) yield return below;
            if (headings.Count > 1 && !below.IsOpen) continue;
            foreach (var page in Pages(heading))
                yield return new($"{below.Key}/{page.NameId}", LibraryLevel.PAGE, book, $"library.link.{page.NameId}", "", false, () => Open(page));
        }
    }

    /// <summary>Places outside the game only with an address.</summary>
    IEnumerable<LibrarySubcategoryConfig> Pages(AdditionalCategoryConfig heading) =>
        heading.Subcategories.Where(page => page is { NameId.Length: > 0, Url.Length: > 0 } && (page.LinkType == LinkType.HTML || places.Has(page.Url)));

    void Open(LibrarySubcategoryConfig page)
    {
        if (page.LinkType == LinkType.HTML) help.OpenHelpAsWindow(page.NameId, page.Url);
        else places.Visit(page.Url).Forget();
    }

    LibraryLine Fold(string key, LibraryLevel level, int book, string titleIds, string icon = "") =>
        new(key, level, book, titleIds.ToLowerInvariant(), icon.ToLowerInvariant(), _open.Contains(key), () =>
    {
        if (!_open.Remove(key)) _open.Add(key);
        OnChange?.Invoke();
    });
}
