using Thornvale.Client.Services.Quests;

namespace Thornvale.Social.Missions;

public sealed class MissionsPanelPresenter : PanelBase<MissionsPanel>
{
    [SceneField] TabBarButton _daily = null!, _weekly = null!, _monthly = null!;
    [SceneField] MetaMissionItemPresenter _metaMission = null!;
    [SceneField] LocalizableText _timer = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ClaimAllBar _claimAll = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] ToolTipManager2 _toolTips = null!;

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _list.SetViews<MissionItemPresenter, MissionItem>(_row, (row, item) => row.Show(item));
    }

    protected override void BindModel()
    {
        foreach (var (tab, group) in Tabs) DisposeOnUnbind(tab.Subscribe(() => ChangeTab(group)));
        DisposeOnUnbind(_claimAll.Subscribe(Model.ClaimAll));
        DisposeOnUnbind(_clock.Subscribe(ShowTime));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _toolTips.Hide();

    IEnumerable<(TabBarButton, MissionsGroupType)> Tabs =>
        [(_daily, MissionsGroupType.DAILY), (_weekly, MissionsGroupType.WEEKLY), (_monthly, MissionsGroupType.MONTHLY)];

    void ChangeTab(MissionsGroupType group)
    {
        _list.ScrollView!.NormalizedPosition = new(0, 1);
        Model.ChangeMissionsList(group);
    }

    void Refresh()
    {
        foreach (var (tab, group) in Tabs) (tab.Selected, tab.Notification) = (group == Model.CurrentGroup, Model.HasNotification(group));
        _metaMission.Object.SetActive(Model.MetaMission != null);
        if (Model.MetaMission is { } all) _metaMission.Show(all);
        _claimAll.Show(Model.Waiting.Count(), _list.Rect);
        _list.SetContent(Model.MissionItems, item => item.Mission.Id);
        ShowTime(_clock.CurrentServerTime);
    }

    void ShowTime(long now) => _timer.SetParameters([_texts.FormatAsTimer(Math.Max(0, Model.ResetTimestamp - now), 3)]);
}
