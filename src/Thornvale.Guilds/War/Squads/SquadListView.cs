namespace Thornvale.Guilds.War;

/// <summary>How all lists of squads look, but for what stands above them.</summary>
public abstract class SquadListPanelPresenter<T> : PanelBase<T> where T : SquadListPanel
{
    [SceneField] SquadListView _view = null!;

    protected override void BindModel()
    {
        DisposeOnUnbind(_view.Bind(Model));
        Follow(Model, Refresh);
    }

    protected virtual void Refresh() => _view.Refresh(Model);
}

public sealed class SquadListView : Component
{
    [SceneField] ListHeader _header = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] EmptyPlace _empty = null!;
    [SceneField] GenericActionButton _action = null!;
    [Inject] LocalizationManager _texts = null!;

    /// <summary>A panel is filled before it is shown.</summary>
    void Prepare()
    {
        if (_list.LengthOf != null) return;
        _list.SetViews<WarSquadRow, WarSquadItem>(_row, (row, item) => row.Show(item));
        _list.LengthOf = item => WarSquadRow.HeightOf((WarSquadItem)item);
    }

    public IDisposable Bind(SquadListPanel panel)
    {
        Prepare();
        var choices = SquadOrder.Choices.Index().Select(choice => new DropdownChoice(choice.Item, () => panel.SortBy(choice.Index)));
        _sort.Setup("", [.. choices], panel.Order!.Sort);
        List<IDisposable> subscriptions = [_action.Subscribe(panel.Act), _header.Filter.Subscribe(panel.OpenFilters)];
        return new GenericDisposable(subscriptions.DisposeAndClear);
    }

    public void Refresh(SquadListPanel panel)
    {
        _header.SetCount(_texts.FormatAsScope(panel.Count.Count, panel.Count.Most));
        _header.Filter.On = panel.Order!.FilterEnabled;
        _empty.Object.SetActive(panel.Items.Count == 0);
        _empty.NoteIds = panel.Order.FilterEnabled ? "guild_war.squad.filtered_out" : panel.EmptyIds;
        _action.Object.SetActive(panel.ActionConfig != null);
        if (panel.ActionConfig is { } action) _action.Setup(action);
        _list.SetContent(panel.Items, item => item.Key);
    }
}
