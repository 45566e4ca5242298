namespace Thornvale.Social.Quests;

/// <summary>What the rows of a line of quests ask for.</summary>
public interface IQuestList
{
    Task<Result> Claim(QuestItem item);
    void GoToQuestFeature(QuestItem item);
    void OpenInfoWindow(QuestItem item);
    void ShowLockedToast();
    void ShowRewardInfo(RewardItem reward);
}
