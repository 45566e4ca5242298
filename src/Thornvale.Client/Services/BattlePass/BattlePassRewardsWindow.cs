using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Services.BattlePass;

/// <summary>Lists all that a pass gives.</summary>
public sealed class BattlePassRewardsWindow(WindowStack windows, IReadOnlyList<RewardItem> rewards, Func<RewardItem, Task> showDetails)
{
    public IReadOnlyList<RewardItem> Rewards => rewards;

    public void Close() => windows.Pop().Forget();
    public Task ShowDetails(RewardItem reward) => showDetails(reward);
}
