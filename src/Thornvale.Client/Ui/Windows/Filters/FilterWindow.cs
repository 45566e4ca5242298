using Thornvale.Client.Services.Filters;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Ui.Windows;

/// <summary>
/// Lets the player choose what a list shows. <see cref="FilterWindowManager"/> makes one for each kind of list. Only saving changes the filter.
/// </summary>
/// <param name="report">Hears that the player opens the window, and that he saves his choice.</param>
public sealed class FilterWindow(WindowStack windowStack, Action<FilterAction> report, HeroesFilterOptionsSaver? optionsSaver = null) : IQuestion<bool>
{
    readonly List<FilterSection> _sections = [];
    readonly List<Action> _save = [];

    /// <summary>What the window shows, from top to bottom.</summary>
    public IReadOnlyList<FilterSection> Sections => _sections;
    public ButtonConfig ClearButtonConfig { get; } = ButtonConfigHelper.EmptyCancel("windows.filtering.clear");
    public ButtonConfig FilterButtonConfig { get; } = ButtonConfigHelper.Ok("windows.filtering.save");

    /// <summary>A section with the values that the player can choose. A single one is no choice.</summary>
    /// <param name="selected">Holds what is chosen; empty for no restriction.</param>
    public FilterWindow With<T>(string titleIds, T[] all, ICollection<T> selected) where T : notnull => With(new FilterSection<T>(titleIds, all), selected);

    /// <summary>A long section that opens as the player has left it.</summary>
    public FilterWindow WithExpandable<T>(string titleIds, T[] all, ICollection<T> selected, bool isExpanded) where T : notnull =>
        With(new FilterSection<T>(titleIds, all) { Expandable = true, IsExpanded = isExpanded }, selected);

    FilterWindow With<T>(FilterSection<T> section, ICollection<T> selected) where T : notnull =>
        section.AllFilters.Length < 2 ? this : With(section, selected, chosen => Replace(selected, chosen));

    /// <summary>Values that can be ticked, each for itself.</summary>
    public FilterWindow WithCheckBoxes<T>(string titleIds, T[] all, ICollection<T> selected) where T : notnull =>
        With(new FilterSection<T>(titleIds, all, []), selected, chosen => Replace(selected, chosen));

    public FilterWindow With<T>(FilterSection<T> section, IEnumerable<T> selected, Action<IReadOnlyList<T>> save) where T : notnull
    {
        section.Select(selected);
        _sections.Add(section);
        _save.Add(() => save(section.Selected));
        return this;
    }

    /// <returns>Whether the player has saved a choice, which then stands in the filter.</returns>
    public async Task<bool> Choose()
    {
        report(FilterAction.OPEN);
        if (!await windowStack.Ask(this)) return false;
        report(FilterAction.SAVE);
        return true;
    }

    public void Clear() => _sections.ForEach(section => section.BackToDefault());

    public Task SaveAction()
    {
        _save.ForEach(save => save());
        return windowStack.Answer(this, true);
    }

    public void Close() => windowStack.Answer(this, false).Forget();

    public float GetContentPosition() => optionsSaver?.ContentPos ?? 0;

    public void SaveContentPosition(float position)
    {
        bool IsExpanded<T>() where T : notnull => _sections.OfType<FilterSection<T>>().Any(section => section.IsExpanded);
        optionsSaver?.Save(position, IsExpanded<HeroesStatusesBuffFilter>(), IsExpanded<HeroesStatusesDebuffFilter>());
    }

    static void Replace<T>(ICollection<T> selected, IReadOnlyList<T> chosen)
    {
        selected.Clear();
        foreach (var value in chosen) selected.Add(value);
    }
}
