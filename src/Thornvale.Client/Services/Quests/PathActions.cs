using Thornvale.Client.Analytics;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using static Thornvale.Client.Analytics.GamePreparationEvents;

namespace Thornvale.Client.Services.Quests;

/// <summary>What the player can do with a step of the Path, on its screen and beside its icon.</summary>
public sealed class PathActions(PathOfDestinyService path, QuestsService quests, ApplicationNavigation navigation, ClaimRewardHelper rewards,
    EquipmentObtainAnalyticHelper equipment, AnalyticsManager analytics)
{
    /// <summary>The Path's own screen, for the statistics.</summary>
    public const string Screen = "pod_screen";
    const string Source = EquipmentObtainAnalyticHelper.From.POD;

    public async Task<Result> Claim(PodQuest step, string where)
    {
        var index = IndexOf(step);
        var claimed = await path.ClaimReward(step.PodId);
        if (!claimed.Success) return claimed;
        var prizes = claimed.Data ?? [];
        Report(where, PodButtonType.CLAIM, step, index, prizes);
        equipment.Send(prizes, Source);
        rewards.ShowClaimRewards(prizes, Source);
        return Result.Ok;
    }

    /// <summary>Nothing leads on with some steps.</summary>
    public bool CanGoTo(PodQuest step) => quests.GoToQuest(step.Quest.Id).Feature.Length > 0;

    public void GoTo(PodQuest step, string where)
    {
        Report(where, PodButtonType.GO_TO, step, IndexOf(step));
        var (feature, parameters) = quests.GoToQuest(step.Quest.Id);
        if (feature.Length > 0) navigation.TryOpenFeature(feature, parameters, allowFallback: true);
    }

    /// <param name="button">A <see cref="PodButtonType"/>.</param>
    public void Report(string where, string button, PodQuest step) => Report(where, button, step, IndexOf(step));

    /// <param name="index">From 0. The screen has a number at each step, and reports that.</param>
    void Report(string where, string button, PodQuest step, int index, List<RewardItem>? prizes = null)
    {
        var tier = path.GetQuestTier(step.PodId) is { Success: true, Data: var found } ? found : PodTier.NORMAL;
        analytics.Send(analytics.GamePreparationEvents.PodActionEvent(where, button, where == Screen ? index + 1 : index, step.Quest.Id, $"{tier}", prizes ?? []));
    }

    int IndexOf(PodQuest step) => path.GetQuests().FindIndex(other => other.PodId == step.PodId);
}
