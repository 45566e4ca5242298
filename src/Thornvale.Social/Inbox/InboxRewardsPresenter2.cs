using Thornvale.Client.Services.Refresh;

namespace Thornvale.Social.Inbox;

public sealed class InboxRewardsPresenter2 : PanelBase<InboxRewards>
{
    [SceneField] ListHeader _header = null!;
    [SceneField] ActionButton _sortButton = null!;
    [SceneField] EmptyPlace _empty = null!;
    [SceneField] ClaimAllBar _claimAll = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;

    public override void Initialize() => _list.SetViews<WaitingRewardPresenter2, WaitingReward>(_row, (row, reward) => row.Show(reward, Model));

    protected override void BindModel()
    {
        DisposeOnUnbind(_sortButton.Subscribe(Model.SortRewards));
        DisposeOnUnbind(_claimAll.Subscribe(Model.CollectAll));
        DisposeOnUnbind(_header.Filter.Subscribe(Model.OpenFiltersWindow));
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = nameof(InboxRewards),
            Condition = now => Model.FilteredRewards.Any(reward => reward.ValidTimestamp < now),
            OnTick = now => _list.ForEachView((_, view) => view.Object.Get<WaitingRewardPresenter2>()!.ShowTime(now)),
        }));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        _header.SetCount(_texts.FormatAsScope(Model.Count, Model.Capacity));
        _empty.Object.SetActive(Model.FilteredRewards.Count == 0);
        _empty.NoteIds = Model.Count == 0 ? "inbox_screen.empty" : "inbox_screen.filtered_out";
        _header.Filter.On = Model.FilterApplied;
        _sortButton.LabelIds = $"inbox_screen.sort.{Model.Sort.ToString().ToLowerInvariant()}";
        _claimAll.Show(Model.Collectable.Count(), _list.Rect);
        _list.SetContent(Model.FilteredRewards, reward => reward.Id);
    }
}
