namespace Thornvale.Arena.Pvp;

public sealed class PvpOpponentListPresenter : PanelBase<PvpOpponentList>
{
    [SceneField] RecycledRows _rows = null!;
    [SceneField] Template _row = null!;
    [SceneField] SceneObject _spinner = null!;
    [SceneField] ActionButton _sort = null!;
    [SceneField] GenericActionButton _refresh = null!;
    [SceneField] LocalizableText _refreshTimer = null!;
    [SceneField] SceneObject _free = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;

    /// <summary>The list stands still while a lesson speaks of it.</summary>
    public bool CanScroll { set => _rows.ScrollView!.Vertical = value; }

    /// <summary>Who can still be fought.</summary>
    public PvpOpponentRow? First =>
        Model.Items.FirstOrDefault(opponent => !opponent.IsDefeated) is { } opponent
            ? _rows.GetView(opponent.ProfileInfo.UserId)?.Object.Get<PvpOpponentRow>() : null;

    public override void Initialize() => _rows.SetViews<PvpOpponentRow, SimpleOpponentInfo>(_row, (row, opponent) => row.Show(opponent, Model));

    protected override void BindModel()
    {
        DisposeOnUnbind(_sort.Subscribe(Model.Sort));
        DisposeOnUnbind(_refresh.Subscribe(Model.Refresh));
        DisposeOnUnbind(_clock.Subscribe(ShowRefresh));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _rows.SetContent(Model.Items, opponent => opponent.ProfileInfo.UserId);
        _spinner.SetActive(Model.Items.Count == 0);
        ShowRefresh(_clock.CurrentServerTime);
    }

    void ShowRefresh(long now)
    {
        var left = Model.FreeRefreshTimestamp - now;
        _refreshTimer.Object.SetActive(left > 0);
        _free.SetActive(left <= 0);
        if (left > 0) _refreshTimer.SetParameters([_texts.FormatAsTimer(left, 2)]);
        if (left > 0) _refresh.Setup("pvp.get_opponents.button", Model.RefreshCost);
        else _refresh.Setup("pvp.get_opponents.button");
        _refresh.SetupColor(ButtonConfig.AppearanceType.UNIMPORTANT);
        _refresh.Interactable = !Model.IsRefreshing;
    }
}
