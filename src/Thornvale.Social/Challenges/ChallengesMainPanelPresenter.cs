using Thornvale.Social.Quests;

namespace Thornvale.Social.Challenges;

public sealed class ChallengesMainPanelPresenter : PanelBase<ChallengesMainPanel>
{
    /// <summary>In the order of the lines.</summary>
    [SceneField] TabBarButton[] _tabs = [];
    [SceneField] ImageFromBundle2 _banner = null!;
    [SceneField] LocalizableText _title = null!;
    [SceneField] Plaque _part = null!;
    [SceneField] ChallengeCup[] _cups = [];
    [SceneField] ChangePreviewBarPresenter _progress = null!;
    [SceneField] PrizeList _rewards = null!;
    [SceneField] ActionButton _claim = null!;
    [SceneField] ClaimAllBar _claimAll = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [Inject] LocalizationManager _texts = null!;
    (ChallengesCategory, int)? _shown;

    public override void Initialize() => _list.SetViews<QuestItemPresenter, QuestItem>(_row, (row, item) =>
    {
        row.List = Model.QuestList;
        row.Show(item);
    });

    protected override void BindModel()
    {
        _shown = null;
        foreach (var (category, tab) in _tabs.Index()) DisposeOnUnbind(tab.Subscribe(() => Model.OnTabRequest((ChallengesCategory)category)));
        DisposeOnUnbind(_claim.Subscribe(Model.ClaimTabRewards));
        DisposeOnUnbind(_claimAll.Subscribe(Model.ClaimAll));
        Follow(Model, Refresh);
    }

    void Refresh()
    {
        var (category, (part, parts), (done, all)) = (Model.CurrentCategory, Model.CurrentTabPart, Model.CurrentTabProgress);
        foreach (var (index, tab) in _tabs.Index()) (tab.Selected, tab.Notification) = (index == (int)category, Model.HasNotification((ChallengesCategory)index));
        foreach (var (index, cup) in _cups.Index())
        {
            cup.Object.SetActive(index < parts);
            cup.Show(index + 1 < part || Model.IsFinished ? 1 : index + 1 > part || all == 0 ? 0 : (float)done / all, isWon: index + 1 < part || Model.IsFinished);
        }
        _progress.Label = _texts.FormatAsScope(done, all);
        var isNew = _shown != (category, part);
        if (isNew) ShowPart(category, part, parts, all > 0 ? (float)done / all : 0);
        else _progress.Value = all > 0 ? (float)done / all : 0;
        _claim.Interactable = Model.CanClaimTabRewards;
        _claimAll.Show(Model.QuestList.Waiting.Count(), _list.Rect);
        _list.SetContent(Model.QuestList.Items, item => item.Id);
        if (isNew && Model.QuestList.Items.FirstOrDefault(item => item.CanClaim) is { } waiting) _list.ScrollTo(waiting.Id);
    }

    void ShowPart(ChallengesCategory category, int part, int parts, float progress)
    {
        if (_shown == (category, part - 1)) _cups[part - 2].Land();
        _shown = (category, part);
        var name = $"{category}".ToLowerInvariant();
        _banner.Setup($"challenges_{name}");
        _title.IDS = $"challenges.{name}.title";
        _part.Label = _texts.GetText("challenges.part", part, parts);
        _progress.Reset(progress);
        _rewards.SetPrizeList(Model.Rewards, Model.ShowRewardInfo);
        _list.ScrollView!.NormalizedPosition = new(0, 1);
    }
}
