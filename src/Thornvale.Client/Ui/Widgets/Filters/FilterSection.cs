namespace Thornvale.Client.Ui.Widgets;

/// <summary>
/// One kind of choice in a window of filters. Which values are chosen is known here by their places: code for a dozen types of values would be compiled
/// a dozen times, and hold up the first window.
/// </summary>
/// <param name="defaults">What is active while nothing is chosen.</param>
public abstract class FilterSection(string titleIds, int[] defaults)
{
    public string TitleIds => titleIds;
    public abstract IReadOnlyList<FilterLook> Looks { get; }
    /// <summary>A long section, which the player opens and closes.</summary>
    public bool Expandable { get; init; }
    public bool IsExpanded { get; set; }
    /// <summary>A new choice takes the place of the last one.</summary>
    public bool SingleChoice { get; init; }

    public event Action? OnRefresh;

    protected int[] Active { get => field ?? defaults; private set; }
    protected int[] Chosen => Active.Length == defaults.Length && Active.All(defaults.Contains) ? [] : Active;

    public bool IsMarked(int index) => Chosen.Contains(index);

    public void ButtonClicked(int index)
    {
        List<int> chosen = [.. Chosen];
        if (!chosen.Remove(index))
        {
            if (SingleChoice) chosen.Clear();
            chosen.Add(index);
        }
        Choose([.. chosen]);
    }

    /// <summary>Nothing is chosen any more.</summary>
    public void BackToDefault() => Choose([]);

    public void ExpandButtons()
    {
        IsExpanded = !IsExpanded;
        OnRefresh?.Invoke();
    }

    protected void Choose(int[] places)
    {
        Active = places.Length > 0 ? places : defaults;
        OnRefresh?.Invoke();
    }
}

/// <summary>
/// The values that a section offers, and those that are active. The default ones mean that nothing is chosen: then no button is marked, the
/// first click begins a choice, and the last one that is taken back leads here again.
/// </summary>
/// <param name="defaultFilters">Usually all of them. Without any the buttons are boxes to tick.</param>
public sealed class FilterSection<T>(string titleIds, T[] allFilters, T[]? defaultFilters = null)
    : FilterSection(titleIds, defaultFilters == null ? [.. Enumerable.Range(0, allFilters.Length)] : PlacesOf(defaultFilters, allFilters)) where T : notnull
{
    public T[] AllFilters => allFilters;
    public T[] ActiveFilters => Array.ConvertAll(Active, place => allFilters[place]);
    /// <summary>What the player has chosen; nothing while the defaults are active.</summary>
    public T[] Selected => Array.ConvertAll(Chosen, place => allFilters[place]);
    public override IReadOnlyList<FilterLook> Looks => field ??= Array.ConvertAll(allFilters, value => FilterLook.Of(value));

    /// <summary>What is not on offer any more is forgotten.</summary>
    public void Select(IEnumerable<T> values) => Choose(PlacesOf(values, allFilters));

    public void ButtonClicked(T value) => ButtonClicked(Array.IndexOf(allFilters, value));

    static int[] PlacesOf(IEnumerable<T> values, T[] all)
    {
        List<int> places = [];
        foreach (var value in values)
            if (Array.IndexOf(all, value) is >= 0 and var place) places.Add(place);
        return [.. places];
    }
}
