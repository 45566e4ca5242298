using Thornvale.Client.Services.Quests;
using Thornvale.Social.Quests;

namespace Thornvale.Social.Challenges;

/// <summary>The quests of the chosen line, as far as it has come.</summary>
public sealed class ChallengesQuestList(IChallengesService challenges, QuestsService quests, ApplicationNavigation navigation, WindowStack windows,
    ToastManager2 toasts, ItemTooltipHelper itemWindows, ClaimRewardHelper rewards, LocalizationManager texts) : IQuestList
{
    public const string Source = CreatureWindowLocation.CHALLENGES;

    static readonly int Tiers = Enum.GetValues<PodTier>().Length;

    ChallengesCategory _category;

    public IReadOnlyList<QuestItem> Items { get; private set; } = [];
    public IEnumerable<QuestItem> Waiting => Items.Where(item => item.CanClaim);

    public void Update(ChallengesCategory category) => (_category, Items) = (category, Prepare(category));

    public async Task<Result> Claim(QuestItem item)
    {
        var claimed = await challenges.ClaimReward(_category, item.Id);
        if (claimed.Success) rewards.ShowClaimRewards(claimed.Data!, Source);
        return claimed;
    }

    public void GoToQuestFeature(QuestItem item)
    {
        var (feature, parameters) = quests.GoToQuest(item.Id);
        navigation.TryOpenFeature(feature, parameters, allowFallback: true);
    }

    public void OpenInfoWindow(QuestItem item)
    {
        if (challenges.GetQuestDescription(item.Id) is { Success: true, Data: var description })
            windows.Push(PodInfoWindow.Create(windows, texts, item, description)).Forget();
    }

    public void ShowLockedToast() => toasts.Show(new Toast { Description = "path_of_destiny.locked_toast" });
    public void ShowRewardInfo(RewardItem reward) => itemWindows.OpenItemWindowAsync(reward, Source).Forget();

    /// <summary>A quest that the configuration doesn't know is left out.</summary>
    List<QuestItem> Prepare(ChallengesCategory category)
    {
        var items = new List<QuestItem>();
        var (part, parts) = challenges.GetTabPart(category);
        foreach (var (index, quest) in challenges.GetQuests(category).Index())
        {
            if (challenges.GetQuestName(quest.Id) is not { Success: true, Data: var (name, parameters) })
            {
                CrashlyticsLogger.CrashlyticsLog($"The challenge {quest.Id} has no quest.");
                continue;
            }
            items.Add(new(quest.Id, quest, quests.GetQuestTarget(quest.Id))
            {
                QuestIndex = $"{part}.{index + 1}", QuestName = name, QuestNameParameters = parameters, RewardItems = challenges.GetQuestRewards(category),
                Tier = (PodTier)((part - 1) * Tiers / Math.Max(1, parts)), CanGo = quests.GoToQuest(quest.Id).Feature.Length > 0,
            });
        }
        return items;
    }
}
