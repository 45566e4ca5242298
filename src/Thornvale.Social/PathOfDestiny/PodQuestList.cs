using Thornvale.Client.Services.Quests;
using Thornvale.Social.Quests;

namespace Thornvale.Social.PathOfDestiny;

/// <summary>The steps around the one where the player stands.</summary>
public sealed class PodQuestList(PathOfDestinyService path, QuestsService quests, PathActions actions, WindowStack windows, ToastManager2 toasts,
    ItemTooltipHelper itemWindows, ClaimRewardHelper rewards, LocalizationManager texts) : SelectableModelBase, IChanges, IQuestList
{
    const int _MAX_OLD_QUESTS = 10, _MAX_NEW_QUESTS = 11;

    public event Action? OnChange;

    public IReadOnlyList<QuestItem> Items { get; private set; } = [];

    /// <summary>Where the present step stands in the list.</summary>
    public int CurrentPodIndexInList { get; private set; }

    public override void Selected() => Prepare();

    public void Update()
    {
        Prepare();
        OnChange?.Invoke();
    }

    public Task<Result> Claim(QuestItem item) => actions.Claim(StepOf(item), PathActions.Screen); // the reply brings the next step

    /// <summary>The steps that the player has done already, one behind the other.</summary>
    public IEnumerable<PodQuest> Waiting => path.GetQuests().Where(step => !step.Quest.Claimed)
        .TakeWhile(step => step.Quest.Counter >= quests.GetQuestTarget(step.Quest.Id));

    public Task<Result> ClaimAll() => rewards.ClaimAll(Waiting.Select(step => actions.Claim(step, PathActions.Screen)), PathActions.Screen);

    public void GoToQuestFeature(QuestItem item) => actions.GoTo(StepOf(item), PathActions.Screen);
    public void ShowLockedToast() => toasts.Show(new Toast { Description = "path_of_destiny.locked_toast" });
    public void ShowRewardInfo(RewardItem reward) => itemWindows.OpenItemWindowAsync(reward, CreatureWindowLocation.POD).Forget();

    public void OpenInfoWindow(QuestItem item)
    {
        actions.Report(PathActions.Screen, GamePreparationEvents.PodButtonType.POPUP_INFO, StepOf(item));
        if (path.GetQuestDescription(item.Quest.Id) is { Success: true, Data: var description })
            windows.Push(PodInfoWindow.Create(windows, texts, item, description)).Forget();
    }

    static PodQuest StepOf(QuestItem item) => new(item.Id, item.Quest);

    /// <summary>A step that the configuration doesn't know is left out.</summary>
    void Prepare()
    {
        var current = path.GetCurrentPodIndex();
        var items = new List<QuestItem>();
        foreach (var (index, step) in path.GetQuests().Index())
        {
            if (index <= current - _MAX_OLD_QUESTS || index >= current + _MAX_NEW_QUESTS) continue;
            if (path.GetQuestName(step.Quest.Id) is not { Success: true, Data: var (name, parameters) }
                || path.GetQuestRewards(step.PodId) is not { Success: true, Data: { } rewards })
            {
                CrashlyticsLogger.CrashlyticsLog($"The step {step.PodId} of the Path has no quest or no prize.");
                continue;
            }
            if (index == current) CurrentPodIndexInList = items.Count;
            items.Add(new(step.PodId, step.Quest, quests.GetQuestTarget(step.Quest.Id))
            {
                QuestIndex = $"{index + 1}", QuestName = name, QuestNameParameters = parameters, RewardItems = rewards, Tier = path.GetQuestTier(step.PodId).Data,
                CanGo = actions.CanGoTo(step),
            });
        }
        Items = items;
    }
}
