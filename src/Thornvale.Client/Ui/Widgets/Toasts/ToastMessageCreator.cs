using System.Text;
using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Tells players what they have just claimed.</summary>
public sealed class ToastMessageCreator(ToastManager2 toastManager, GameConfig config, LocalizationManager localizationManager)
{
    const string Added = "toast.prize_added.message", AddedToInbox = "toast.prize_added_to_inbox.message";

    public void CreateRewardAddToast(params IEnumerable<RewardItem> rewards) => CreateRewardAddToastAsync(rewards).Forget();

    /// <summary>First what waits in the inbox, then what the player has at once.</summary>
    public async Task CreateRewardAddToastAsync(IEnumerable<RewardItem> rewards)
    {
        foreach (var place in rewards.ToLookup(reward => reward.SendToInbox.Days > 0).OrderByDescending(place => place.Key))
            await CreatePrizeAddedToastAsync([.. place], place.Key ? AddedToInbox : Added);
    }

    public void CreatePrizeAddedToast(RewardItem reward, string info = Added) => CreatePrizeAddedToastAsync(reward is ChestReward chest ? chest.Rewards : [reward], info).Forget();

    public Task CreatePrizeAddedToastAsync(IReadOnlyList<RewardItem> rewards, string info)
    {
        var text = new StringBuilder(localizationManager.GetText(info));
        foreach (var (index, reward) in rewards.Index())
            foreach (var item in reward is ChestReward chest ? chest.Rewards : [reward])
                AddItemDescription(text, index, item);
        return toastManager.ShowAsync(new RewardToast { Items = rewards, Description = text.ToString() });
    }

    void AddItemDescription(StringBuilder text, int index, RewardItem item)
    {
        if (index > 0) text.Append(", ");
        switch (config.GameItemsConfig.GetCategory(item.Name))
        {
            case GameItemCategory.HERO:
                text.Append(config.CreaturesConfig.GetCreatureConfig(item.Name)?.Name);
                return;
            case GameItemCategory.SHARD:
                text.Append(localizationManager.GetText(LocalizationHelper.ScrollShardNameKey(item.Name)));
                break;
            default:
                var toastName = LocalizationHelper.GameItemToastName(item.Name);
                text.Append('\n').Append(localizationManager.GetText(localizationManager.HasText(toastName) ? toastName : LocalizationHelper.GameItemName(item.Name)));
                break;
        }
        text.Append(localizationManager.GetText("toast.prize_added.count", localizationManager.FormatAsShortNumber(item.Amount)));
    }
}
