using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Arena.Pvp;

/// <summary>Gives what past cycles and seasons have brought, one after the other.</summary>
public sealed class LeagueRewards(PvpArena arena, WindowStack windowStack, AnalyticsManager analytics)
{
    public async Task Open(CancellationToken cancel)
    {
        // A refused claim leaves the reward where it is: the next visit offers it again.
        if (arena.Current.CycleReward is { } cycle && !await Open(cycle, isCycle: true, cancel)) return;
        if (!cancel.IsCancellationRequested && arena.Current.SeasonReward is { } season) await Open(season, isCycle: false, cancel);
    }

    async Task<bool> Open(PvpReward reward, bool isCycle, CancellationToken cancel)
    {
        await windowStack.PushForResult<bool>(new LeagueRewardWindow(windowStack) { IsCycleReward = isCycle, Reward = reward }, cancel);
        if (cancel.IsCancellationRequested) return false;
        var claimed = false;
        await windowStack.PushForResult<bool>(new ClaimChestRewardWindow(windowStack)
        {
            Title = isCycle ? "pvp.cycle_reward.title" : "pvp.season_reward.title",
            Chest = isCycle ? "silver" : "golden",
            Source = isCycle ? EquipmentObtainAnalyticHelper.From.ARENA_CYCLE : EquipmentObtainAnalyticHelper.From.ARENA_SEASON,
            Location = CreatureWindowLocation.PVP,
            GetPrizes = async () =>
            {
                var prizes = await Claim(isCycle);
                claimed = prizes.Success;
                return prizes;
            },
        }, CancellationToken.None);
        return claimed;
    }

    async Task<Result<List<RewardItem>>> Claim(bool isCycle)
    {
        var prizes = await (isCycle ? arena.Current.ClaimCycleReward() : arena.Current.ClaimSeasonReward());
        if (prizes.Success) analytics.Send(analytics.PvpEvents.EndSeason(prizes.Data!, isCycle ? PvpEvents.EndSeasonType.CYCLE : PvpEvents.EndSeasonType.SEASONAL));
        return prizes;
    }
}
