namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    const int WarsWithRewards = 10;

    readonly Dictionary<string, WarRewardsInfo> _potentialRewardsCache = [];
    readonly Dictionary<(string War, int Index), List<RewardItem>> _rewardsDetailsCache = [];

    /// <summary>The chests of a war, and who has opened them. It is remembered until <see cref="InvalidateRewardsCache"/>.</summary>
    public async Task<Result<WarRewardsInfo>> GetPotentialRewards(string warLocationId, CancellationToken cancel = default)
    {
        if (_potentialRewardsCache.TryGetValue(warLocationId, out var known)) return new(known);
        var reply = await rewardMessages.OfWar.SendAsync(new() { WarLocationId = warLocationId }, cancel);
        if (!reply.Success) return reply;
        var war = reply.Response;
        return new(_potentialRewardsCache[warLocationId] = new()
        {
            GuildWarRewards = war.GuildWarRewards, CommonChestAmount = war.CommonChestAmount, TreasureChestAmount = war.TreasureChestAmount,
            OpponentGuildId = war.OpponentGuildId, OpponentGuildLeague = war.OpponentGuildLeague,
            DidLoseWar = war.DidLoseWar, DidWinWar = war.DidWinWar, DidGuildCaptureTreasury = war.DidGuildCaptureTreasury,
            DidCollectAnyPoints = war.DidCollectAnyPoints,
        });
    }

    /// <summary>What was in a chest that somebody has opened.</summary>
    public async Task<Result<List<RewardItem>>> GetClaimedRewardDetails(string warLocationId, int index, CancellationToken cancel = default)
    {
        if (_rewardsDetailsCache.TryGetValue((warLocationId, index), out var known)) return new(known);
        var reply = await rewardMessages.Claimed.SendAsync(new() { WarLocationId = warLocationId, Index = index }, cancel);
        if (!reply.Success) return reply;
        return new(_rewardsDetailsCache[(warLocationId, index)] = reply.Response.Rewards);
    }

    /// <summary>Opens one of the guild's chests. Somebody else may have been quicker, which the response tells.</summary>
    public async Task<Result<GuildWarClaimGuildChestsMessage.Response>> ClaimGuildChest(string warLocationId, int index, CancellationToken cancel = default)
    {
        var reply = await rewardMessages.Claim.DecideAsync(new() { WarLocationId = warLocationId, Index = index }, cancel);
        if (reply.Success && _potentialRewardsCache.TryGetValue(warLocationId, out var war))
            _potentialRewardsCache[warLocationId] = war with
            {
                GuildWarRewards = reply.Response.GuildWarRewards,
                CommonChestAmount = reply.Response.CommonChestAmount,
                TreasureChestAmount = reply.Response.TreasureChestAmount,
                DidCollectAnyPoints = false,
            };
        return new(reply, reply.Response);
    }

    /// <summary>Opens the player's next chest.</summary>
    public async Task<Result<List<RewardItem>>> ClaimIndividualChest(CancellationToken cancel = default)
    {
        if (IsNewRewardSystem)
        {
            var opened = await rewardMessages.ClaimIndividualNew.SendAsync(new(), cancel);
            return new(opened, opened.Response?.Rewards!);
        }
        var reply = await rewardMessages.ClaimIndividual.SendAsync(new(), cancel);
        return new(reply, reply.Response?.Rewards!);
    }

    /// <summary>What the guild's chests hold in a league.</summary>
    public async Task<Result<GuildWarGetPotentialGuildRewardsMessage.Response>> GetPotentialGuildRewards(GuildWarLeague league, ChestType chestType,
        CancellationToken cancel = default)
    {
        var reply = await rewardMessages.GuildPools.SendAsync(new() { GuildWarLeague = league, ChestType = chestType.ToString() }, cancel);
        return new(reply, reply.Response);
    }

    public async Task<Result<List<PotentialRewardItem>[]>> GetPotentialIndividualRewards(GuildWarLeague league, CancellationToken cancel = default)
    {
        var reply = await rewardMessages.IndividualPools.SendAsync(new() { GuildWarLeague = league }, cancel);
        return new(reply, reply.Response?.PotentialIndividualChestRewardPools!);
    }

    /// <summary>What is in the player's own chest, and what may be. That was so before leagues had chests of their own.</summary>
    public async Task<Result<GuildWarGetIndividualChestRewardsMessage.Response>> GetPotentialIndividualChestRewards(CancellationToken cancel = default)
    {
        var reply = await rewardMessages.OwnChest.DecideAsync(new(), cancel);
        return new(reply, reply.Response);
    }

    public void InvalidateRewardsCache() => _potentialRewardsCache.Clear();

    /// <summary>By war; false while the player's chest waits.</summary>
    public IReadOnlyDictionary<string, bool> GetRewardsStatusByLocationId() => gamestate.Wars.RewardsStatus;

    /// <summary>A chest of the guild, or one of the player's own.</summary>
    public bool HasReward => IsAnyGuildRewardAvailable() || IsIndividualRewardAvailable();

    bool IsAnyGuildRewardAvailable() => gamestate.Wars.WarsHistory.OrderByDescending(war => war.EndTimestamp).Take(WarsWithRewards)
        .Any(war => gamestate.Wars.RewardsStatus.TryGetValue(war.LocationId, out var claimed) && !claimed);

    public bool IsIndividualRewardAvailable() =>
        IsNewRewardSystem ? GetAvailableIndividualChestsAmount() > 0 : gamestate.GameItems.GetAmount("guild_war_points") >= GetPointsForIndividualReward();

    bool IsNewRewardSystem => features.IsFeatureActive(Features.NEW_GUILD_WAR_REWARDS_SYSTEM);

    public int GetPointsForIndividualReward() => config.GuildWarIndividualChestConfig.PointsForReward;
    public int GetAvailableIndividualChestsAmount() => gamestate.IndividualChestTypesToClaim.Length;
}
