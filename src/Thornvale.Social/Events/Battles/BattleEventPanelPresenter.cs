namespace Thornvale.Social.Events;

public sealed class BattleEventPanelPresenter : PanelBase<BattleEventPanel>
{
    /// <summary>Of a battle's row, with and without buttons that tell more of it.</summary>
    const float Tall = 330, Low = 230;

    [SceneField] Text _title = null!, _timer = null!;
    [SceneField] Figure _figure = null!;
    [SceneField] ChangePreviewBarPresenter _points = null!;
    [SceneField] ItemIcon _mainReward = null!;
    [SceneField] SceneObject _finds = null!, _tabs = null!;
    [SceneField] PrizeList _rewards = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] TabBarButton _normal = null!, _hard = null!, _brutal = null!, _inferno = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [Inject] EventFigures _figures = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;

    IEnumerable<(TabBarButton, Difficulty)> Tabs =>
        [(_normal, Difficulty.NORMAL), (_hard, Difficulty.HARD), (_brutal, Difficulty.BRUTAL), (_inferno, Difficulty.INFERNO)];

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _list.SetViews<EventBattleListItemPresenter, EventBattleListItem>(_row, (row, battle) => row.Show(battle, Model));
    }

    protected override void BindModel()
    {
        foreach (var (button, difficulty) in Tabs) DisposeOnUnbind(button.Subscribe(() => Model.TabClicked(difficulty)));
        _title.Value = Model.EventTitle;
        _list.Length = Model.HasDifficulties ? Tall : Low;
        _figures.Show(_figure, Model.BannerUrl, scale: 1.6f, mostHeight: 470);
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        ShowTime(_clock.CurrentServerTime);
        Follow(Model, Refresh);
        if (Model.BattleToShow is { } battle) _list.ScrollTo(battle);
    }

    void ShowTime(long now) => _timer.Value = _texts.GetText("events.time_left", _texts.FormatAsTimer(Math.Max(0, Model.EventEndTimestamp - now), 2));

    void Refresh()
    {
        _points.Value = Model.MaxPoints > 0 ? Math.Min(1, Model.CollectedPoints / Model.MaxPoints) : 0;
        _points.Label = _texts.FormatAsScope((int)Model.CollectedPoints, (int)Model.MaxPoints);
        _mainReward.Object.SetActive(Model.MainReward != null);
        if (Model.MainReward != null) _mainReward.Setup(Model.MainReward);
        _finds.SetActive(Model.HasDifficulties);
        _rewards.SetPrizeList(Model.CommonRewards, Model.ShowReward);
        _tabs.SetActive(Model.HasDifficulties && Model.BattleList.Difficulties.Count() > 1);
        foreach (var (button, difficulty) in Tabs)
        {
            button.Object.SetActive(Model.BattleList.Of(difficulty).Count > 0);
            button.Selected = difficulty == Model.CurrentDifficulty;
        }
        _list.SetContent(Model.BattleList.Of(Model.CurrentDifficulty), battle => battle.Id);
    }
}
