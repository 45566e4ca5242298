using Thornvale.Client.Services.Arena;

namespace Thornvale.Arena.Pvp;

/// <summary>Gives what past cycles and seasons have brought, one after the other.</summary>
public sealed class LeagueRewards(PvpArena arena, WindowStack windowStack, AnalyticsManager analytics)
{
    /// <returns>False when one of them is still there.</returns>
    public async Task<bool> Open(CancellationToken cancel)
    {
        while (arena.Current.CycleReward is { } cycle)
            if (!await Open(cycle, isCycle: true, cancel)) return false;
        while (arena.Current.SeasonReward is { } season)
            if (!await Open(season, isCycle: false, cancel)) return false;
        return true;
    }

    async Task<bool> Open(PvpReward reward, bool isCycle, CancellationToken cancel)
    {
        await windowStack.Ask(new LeagueRewardWindow(windowStack) { IsCycleReward = isCycle, Reward = reward }, cancel);
        if (cancel.IsCancellationRequested) return false;
        var claimed = false;
        await windowStack.Ask(new ClaimChestRewardWindow(windowStack)
        {
            Title = isCycle ? "pvp.cycle_reward.title" : "pvp.season_reward.title",
            Chest = isCycle ? "silver" : "golden",
            Source = isCycle ? EquipmentObtainAnalyticHelper.From.ARENA_CYCLE : EquipmentObtainAnalyticHelper.From.ARENA_SEASON,
            ChestName = $"pvp_battle_chest_{isCycle}",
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
