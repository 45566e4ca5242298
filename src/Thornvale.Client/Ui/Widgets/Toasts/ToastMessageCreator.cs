using System.Text;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Tells players what they have just got. While somebody blocks it, and on the way to another screen, the words wait.</summary>
public sealed class ToastMessageCreator(ToastManager2 toastManager, GameConfig config, LocalizationManager localizationManager,
    NavigationManager navigation, MainLoop loop)
{
    const string Added = "toast.prize_added.message", AddedToInbox = "toast.prize_added_to_inbox.message";

    readonly HashSet<object> _blockers = [];

    public void Block(object source) => _blockers.Add(source);
    public void Unblock(object source) => _blockers.Remove(source);

    public void CreateRewardAddToast(params IEnumerable<RewardItem> rewards) => CreateRewardAddToastAsync(rewards).Forget();

    /// <summary>First what waits in the inbox, then what the player has at once.</summary>
    public async Task CreateRewardAddToastAsync(IEnumerable<RewardItem> rewards)
    {
        foreach (var place in rewards.ToLookup(reward => reward.SendToInbox.Days > 0).OrderByDescending(place => place.Key))
            await CreatePrizeAddedToastAsync([.. place], place.Key ? AddedToInbox : Added);
    }

    public void CreatePrizeAddedToast(params IReadOnlyList<RewardItem> rewards) => CreatePrizeAddedToastAsync(rewards).Forget();

    /// <summary>One toast, in which a chest counts as what is in it.</summary>
    /// <param name="info">The key of the words before the list.</param>
    public async Task CreatePrizeAddedToastAsync(IReadOnlyList<RewardItem> rewards, string info = Added)
    {
        var text = new StringBuilder(localizationManager.GetText(info));
        foreach (var (index, item) in ClaimRewardHelper.GetActualRewards(rewards).Index())
        {
            if (index > 0) text.Append(", ");
            AddItemDescription(text, item);
        }
        await loop.Until(() => _blockers.Count == 0 && !navigation.InTransition);
        await toastManager.ShowAsync(new RewardToast { Items = rewards, Description = text.ToString() });
    }

    void AddItemDescription(StringBuilder text, RewardItem item)
    {
        switch (item is ShardReward ? GameItemCategory.SHARD : config.GameItemsConfig.GetCategory(item.Name))
        {
            case GameItemCategory.HERO:
                text.Append(localizationManager.GetText(LocalizationHelper.CreatureName(item.Name)));
                return;
            case GameItemCategory.SHARD:
                text.Append(localizationManager.GetText(LocalizationHelper.ScrollShardNameKey((item as ShardReward)?.RelatedGameItem ?? item.Name)));
                break;
            default:
                var toastName = LocalizationHelper.GameItemToastName(item.Name);
                text.Append('\n')
                    .Append(localizationManager.GetText(localizationManager.HasText(toastName) ? toastName : LocalizationHelper.GameItemName(item.Name)));
                break;
        }
        text.Append(localizationManager.GetText("toast.prize_added.count", localizationManager.FormatAsShortNumber(item.Amount)));
    }
}
