using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Refresh;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.State;

namespace Thornvale.Social.Inbox;

public sealed class InboxRewardsPresenter2 : PanelBase<InboxRewards>
{
    [SceneField] LocalizableText _inboxAmount = null!;
    [SceneField] ActionButton _sortButton = null!, _filterButton = null!;
    [SceneField] SceneObject _filterOnMark = null!, _emptyInboxLabel = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] RefreshTimer _refreshTimer = null!;

    public override void Initialize() => _list.SetViews<WaitingRewardPresenter2, WaitingReward>(_row, (row, reward) => row.Show(reward, Model));

    protected override void BindModel()
    {
        DisposeOnUnbind(_sortButton.Subscribe(Model.SortRewards));
        DisposeOnUnbind(_filterButton.Subscribe(Model.OpenFiltersWindow));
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
        _inboxAmount.SetParameters([_texts.FormatAsScope(Model.Count, Model.Capacity)]);
        _emptyInboxLabel.SetActive(Model.Count == 0);
        _filterOnMark.SetActive(Model.FilterApplied);
        _sortButton.LabelIds = $"inbox_screen.sort.{Model.Sort.ToString().ToLowerInvariant()}";
        _list.SetContent(Model.FilteredRewards, reward => reward.Id);
    }
}
