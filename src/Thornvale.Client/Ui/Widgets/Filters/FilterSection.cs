namespace Thornvale.Client.Ui.Widgets;

/// <summary>One kind of choice in a window of filters, as its presenter sees it: by the place of each value.</summary>
public abstract class FilterSection(string titleIds)
{
    public string TitleIds => titleIds;
    public abstract IReadOnlyList<FilterLook> Looks { get; }
    /// <summary>A long section, which the player opens and closes.</summary>
    public bool Expandable { get; init; }
    public bool IsExpanded { get; set; }

    public event Action? OnRefresh;

    public abstract bool IsMarked(int index);
    public abstract void ButtonClicked(int index);
    /// <summary>Nothing is chosen any more.</summary>
    public abstract void BackToDefault();

    public void ExpandButtons()
    {
        IsExpanded = !IsExpanded;
        Refresh();
    }

    protected void Refresh() => OnRefresh?.Invoke();
}

/// <summary>
/// The values that a section offers, and those that are active. The default ones mean that nothing is chosen: then no button is marked, the
/// first click begins a choice, and the last one that is taken back leads here again.
/// </summary>
/// <param name="defaultFilters">Usually all of them. Without any the buttons are boxes to tick.</param>
public sealed class FilterSection<T>(string titleIds, IReadOnlyList<T> allFilters, IReadOnlyList<T> defaultFilters) : FilterSection(titleIds) where T : notnull
{
    public FilterSection(string titleIds, IReadOnlyList<T> allFilters) : this(titleIds, allFilters, allFilters)
    {
    }

    public IReadOnlyList<T> AllFilters => allFilters;
    public IReadOnlyList<T> DefaultFilters { get; } = defaultFilters;
    public IReadOnlyList<T> ActiveFilters { get => field ?? DefaultFilters; private set; }
    /// <summary>A new choice takes the place of the last one.</summary>
    public bool SingleChoice { get; init; }
    /// <summary>What the player has chosen; nothing while the defaults are active.</summary>
    public IReadOnlyList<T> Selected => IsDefault ? [] : ActiveFilters;
    public override IReadOnlyList<FilterLook> Looks => field ??= [.. allFilters.Select(value => FilterLook.Of(value))];

    bool IsDefault => ActiveFilters.ToHashSet().SetEquals(DefaultFilters);

    /// <summary>What is not on offer any more is forgotten.</summary>
    public void Select(IEnumerable<T> values)
    {
        T[] offered = [.. values.Where(allFilters.Contains)];
        ActiveFilters = offered.Length > 0 ? offered : DefaultFilters;
        Refresh();
    }

    public void ButtonClicked(T value)
    {
        List<T> active = [.. Selected];
        if (!active.Remove(value))
        {
            if (SingleChoice) active.Clear();
            active.Add(value);
        }
        Select(active);
    }

    public override bool IsMarked(int index) => Selected.Contains(allFilters[index]);
    public override void ButtonClicked(int index) => ButtonClicked(allFilters[index]);
    public override void BackToDefault() => Select([]);
}
