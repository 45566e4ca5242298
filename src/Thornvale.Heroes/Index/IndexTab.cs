using Thornvale.Client.Contracts.Index;

namespace Thornvale.Heroes.Index;

/// <summary>One half of the book. It leads from page to page, and remembers each step for the way back.</summary>
public abstract class IndexTab(BackButtonManager backButtonManager) : IChanges
{
    public event Action? OnChange;

    /// <summary>Where the player is.</summary>
    public IndexParameters Place { get; private set; } = new();
    /// <summary>The model of what he sees there.</summary>
    public object? Page { get; private set; }

    /// <summary>The first page, from which the way back leads out of the book.</summary>
    protected abstract bool IsContents(IndexParameters place);

    /// <returns>Nothing when there is no such page.</returns>
    protected abstract object? PageOf(IndexParameters place);

    /// <summary>Lists that show only what waits to be claimed.</summary>
    public abstract IReadOnlyList<GiftsFilter> Gifts { get; }
    /// <summary>Only lists can be filtered.</summary>
    public abstract bool CanFilter { get; }
    public abstract bool FilterApplied { get; }
    public abstract Task OpenFiltersWindow();

    /// <param name="pushBack">Going back leads to where the player is now.</param>
    public void Open(IndexParameters place, bool pushBack = true)
    {
        var page = PageOf(place);
        if (page == null) page = PageOf(place = new());
        (Place, Page) = (place, page);
        backButtonManager.ArriveAt(ApplicationFeatures.INDEX, place, () => Open(place, pushBack: false), isFirst: IsContents(place), isStep: pushBack);
        OnChange?.Invoke();
    }

    protected abstract bool IsFilteredList(IndexParameters place);
    /// <summary>Whether there is anything to filter by.</summary>
    protected abstract bool IsFiltered(IndexParameters place);

    /// <summary>Without any filter left the player sees the contents again, and whoever had none stays where he is.</summary>
    protected void OpenFiltered(IndexParameters place)
    {
        var wasFiltered = IsFilteredList(Place);
        if (IsFiltered(place)) Open(place, pushBack: !wasFiltered);
        else if (wasFiltered) Open(new(), pushBack: false);
    }

    /// <summary>The next visit begins afresh.</summary>
    public virtual void Leave() => Page = null;

    /// <summary>Something has been found or claimed, or the world has changed.</summary>
    public void Refresh()
    {
        if (PageOf(Place) is { } page) Page = page;
        else Open(new(), pushBack: false);
        OnChange?.Invoke();
    }
}

/// <summary>A button for a list of what waits to be claimed.</summary>
/// <param name="Label">A key.</param>
/// <param name="Any">Something waits there.</param>
public sealed record GiftsFilter(string Label, bool Selected, bool Any, Action Toggle);
