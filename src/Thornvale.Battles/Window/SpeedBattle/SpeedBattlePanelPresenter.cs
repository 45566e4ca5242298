namespace Thornvale.Battles.Window.SpeedBattle;

/// <summary>Lists the battles of a series. The button below ends the whole series or, when a battle drags on, only that battle.</summary>
public sealed class SpeedBattlePanelPresenter : PanelBase<SpeedBattlePanel>
{
    /// <summary>A short series still fills the list.</summary>
    const int MIN_ITEMS_COUNT = 15;
    [SceneField] ScrollView _list = null!;
    [SceneField] Template _row = null!;
    [SceneField] GenericActionButton _stopSessionsButton = null!, _stopBattleButton = null!;
    [SceneField] Image _loadingIndicator = null!;
    [Inject] IServerClock _serverClock = null!;
    readonly List<SpeedBattlePanelItemPresenter> _items = [];
    Tween? _loading;

    public override void Initialize()
    {
        _stopSessionsButton.Setup(ButtonConfigHelper.Quit("skip_ticket.summary_window.stop_all"));
        _stopBattleButton.Setup(ButtonConfigHelper.Quit("skip_ticket.summary_window.stop_battle"));
    }

    protected override void BindModel()
    {
        DisposeOnUnbind(_stopSessionsButton.Subscribe(Model.AbortSession));
        DisposeOnUnbind(_stopBattleButton.Subscribe(Model.AbortBattle));
        DisposeOnUnbind(_serverClock.Subscribe(RefreshTime));
        _loading = _loadingIndicator.Rect.RotateTo(-360, 1.5f).From(0).Ease(Eases.Linear).Loops(-1);
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _loading?.Kill();

    void Refresh()
    {
        var battles = Model.Battles;
        while (_items.Count < Math.Max(MIN_ITEMS_COUNT, battles.Count))
            _items.Add(_row.Instantiate<SpeedBattlePanelItemPresenter>(_list.Content.Object));
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < Math.Max(MIN_ITEMS_COUNT, battles.Count));
            _items[i].Setup(i < battles.Count ? battles[i] : null, Model.OpenBattleStats);
        }
        RefreshTime(_serverClock.CurrentServerTime);
        if (Model.CurrentBattle is { } current) _list.ScrollTo(_items[current.Index].Rect, .5f);
    }

    void RefreshTime(long serverTime)
    {
        foreach (var item in _items) item.SetRunningStatus(serverTime);
        var dragging = Model.IsBattleDraggingOn(serverTime);
        _stopSessionsButton.Object.SetActive(!dragging);
        _stopSessionsButton.Interactable = Model.CanAbortSession;
        _stopBattleButton.Object.SetActive(dragging);
        _stopBattleButton.Interactable = !Model.IsStoppingBattle;
        _loadingIndicator.Object.SetActive(Model.IsStoppingBattle || !dragging && !Model.IsSessionCompleted);
    }
}
