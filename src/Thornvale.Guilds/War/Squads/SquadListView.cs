using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.GuildWar;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Guilds.War;

/// <summary>How all lists of squads look.</summary>
public abstract class SquadListPanelPresenter<T> : PanelBase<T> where T : SquadListPanel
{
    [SceneField] SquadListView _view = null!;
    [Inject] IServerClock _clock = null!;

    public override void Initialize() => RegisterPresenter(model => model.Help, _view.Help);

    protected override void BindModel()
    {
        DisposeOnUnbind(_view.Bind(Model));
        Follow(Model, () => _view.Refresh(Model, _clock.CurrentServerTime));
        DisposeOnUnbind(_clock.Subscribe(now =>
        {
            if (now > Model.EditableUntil && Model.EditableUntil > 0) Model.Refresh();
            else _view.RefreshTimer(Model, now);
        }));
    }
}

public sealed class SquadListView : Component
{
    [SceneField] TitleRibbon _title = null!;
    [SceneField] Plaque _note = null!, _status = null!;
    [SceneField] ListHeader _header = null!;
    [SceneField] DropdownPresenter _sort = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] EmptyPlace _empty = null!;
    [SceneField] GenericActionButton _action = null!;
    [SceneField] WebContentPresenter _help = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] GuildWarFieldsService _fields = null!;

    public WebContentPresenter Help => _help;

    protected override void Awake() => _list.SetViews<WarSquadRow, WarSquadItem>(_row, (row, item) => row.Show(item));

    public IDisposable Bind(SquadListPanel panel)
    {
        var choices = SquadOrder.Choices.Index().Select(choice => new DropdownChoice(choice.Item, () => panel.SortBy(choice.Index)));
        _sort.Setup("", [.. choices], panel.Order?.Sort ?? 0);
        _sort.Object.SetActive(panel.Order != null);
        _header.Filter.Object.SetActive(panel.Order != null);
        List<IDisposable> clicks = [_action.Subscribe(panel.Act), _header.Filter.Subscribe(panel.OpenFilters)];
        return new GenericDisposable(clicks.DisposeAndClear);
    }

    public void Refresh(SquadListPanel panel, long now)
    {
        _title.TitleIds = panel.TitleIds;
        _header.SetCount(_texts.FormatAsScope(panel.Count.Count, panel.Count.Most));
        _header.Filter.On = panel.Order is { FilterEnabled: true };
        _empty.Object.SetActive(panel.Items.Count == 0);
        _empty.NoteIds = panel.EmptyIds;
        _action.Object.SetActive(panel.ActionConfig != null);
        if (panel.ActionConfig is { } action) _action.Setup(action);
        _list.SetContent(panel.Items, item => item.Key);
        _status.Label = panel.Status;
        _status.Object.SetActive(panel.Status.Length > 0);
        RefreshTimer(panel, now);
    }

    public void RefreshTimer(SquadListPanel panel, long now)
    {
        _note.Label = panel.Field is { } field ? DescribeField(field, panel.EditableUntil - now) : _texts.DescribeWarPhase(panel.Phase, panel.PhaseEnd - now);
        _note.Object.SetActive(_note.Label.Length > 0);
    }

    string DescribeField(FieldIdType field, long secondsLeft)
    {
        if (secondsLeft > 0) return _texts.GetText("guild_war.field_panel.time", _texts.FormatAsTimer(secondsLeft, 2));
        var most = _fields.GetMaxFieldRarity(field);
        return most == CreatureRarity.LEGENDARY ? "" : _texts.GetText("guild_war.field_panel.rarity", _texts.DescribeRarity(most));
    }
}
