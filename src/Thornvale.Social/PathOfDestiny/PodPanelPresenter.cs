using Thornvale.Social.Quests;

namespace Thornvale.Social.PathOfDestiny;

public sealed class PodPanelPresenter : PanelBase<PodPanel>
{
    const float ScrollTime = .25f;

    [SceneField] PathBoard _board = null!;
    [SceneField] Plaque _progress = null!;
    [SceneField] Button _rewardButton = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] ClaimAllBar _claimAll = null!;
    [SceneField] RecycledRows _list = null!;
    [SceneField] Template _row = null!;
    [Inject] LocalizationManager _texts = null!;
    string _current = "";

    public override void Initialize()
    {
        RegisterPresenter(model => model.WebContent, _help);
        _list.SetViews<QuestItemPresenter, QuestItem>(_row, (row, item) =>
        {
            row.List = Model.PodQuestList;
            row.Show(item);
        });
    }

    protected override void BindModel()
    {
        _current = "";
        Model.PodQuestList.Selected();
        DisposeOnUnbind(_rewardButton.Subscribe(Model.OpenMainRewardPopup));
        DisposeOnUnbind(_claimAll.Subscribe(Model.PodQuestList.ClaimAll));
        Follow(Model, ShowProgress);
        Follow(Model.PodQuestList, ShowSteps);
    }

    void ShowProgress()
    {
        _progress.Label = _texts.GetText("path_of_destiny.progress", Model.CompletedQuests, Model.AllQuests);
        _board.Show(Model.CompletedQuests, Model.MainReward);
    }

    /// <summary>The present step comes into the middle; afterwards the list follows the player's steps.</summary>
    void ShowSteps()
    {
        var list = Model.PodQuestList;
        _claimAll.Show(list.Waiting.Count(), _list.Rect);
        _list.SetContent(list.Items, item => item.Id);
        var current = list.CurrentPodIndexInList < list.Items.Count ? list.Items[list.CurrentPodIndexInList].Id : "";
        if (current == _current) return;
        _list.ScrollTo(current, _current.Length > 0 ? ScrollTime : 0);
        _current = current;
    }
}
