using Thornvale.Core.Model;
using Thornvale.Server.Pvp;

namespace Thornvale.Server.Routes.Pvp;

/// <summary>The player knows that a new week has begun.</summary>
sealed class MarkNewCycleAsSeen(PvpRecords records) : Route<ArenaPvpMarkNewCycleAsSeenMessage.Request, EmptyResponse>
{
    protected override EmptyResponse Handle(PlayerRequest player, ArenaPvpMarkNewCycleAsSeenMessage.Request request)
    {
        if (request.CycleId == player.State.ArenaPvpParticipantData.CurrentCycle.CycleId)
            records.Change(player, data => data.CurrentCycle.NewCycle = data.CurrentCycle.NewSeason = false);
        return new();
    }
}

sealed class MarkCycle(PvpRecords records) : Route<BaseRequestMsg, EmptyResponse>
{
    public override string Name => NameOf<PvpMarkCycleAsSeen>();

    protected override EmptyResponse Handle(PlayerRequest player, BaseRequestMsg request)
    {
        if (PvpRecords.IsSignedUp(player)) records.Change(player, data => data.CurrentCycle.NewCycle = data.CurrentCycle.NewSeason = false);
        return new();
    }
}

/// <summary>The player takes what he has won in a past week.</summary>
sealed class ClaimCycleRewards(PvpRecords records) : Route<ClaimCycleRewardsMessage.Request, ClaimCycleRewardsMessage.Response>
{
    protected override ClaimCycleRewardsMessage.Response Handle(PlayerRequest player, ClaimCycleRewardsMessage.Request request) =>
        new() { Prizes = records.Claim(player, cycle => cycle.CycleId == request.CycleId, ofSeason: false) };
}

/// <summary>The same for a whole season.</summary>
sealed class ClaimSeasonRewards(PvpRecords records) : Route<ClaimSeasonRewardsMessage.Request, ClaimSeasonRewardsMessage.Response>
{
    protected override ClaimSeasonRewardsMessage.Response Handle(PlayerRequest player, ClaimSeasonRewardsMessage.Request request) =>
        new() { Prizes = records.Claim(player, cycle => cycle.CycleId == request.CycleId, ofSeason: true) };
}

sealed class ClaimReward(PvpRecords records) : Route<PvpClaimRewardMessage.Request, PvpClaimRewardMessage.Response>
{
    protected override PvpClaimRewardMessage.Response Handle(PlayerRequest player, PvpClaimRewardMessage.Request request) =>
        new() { Prizes = records.Claim(player, _ => true, ofSeason: !request.IsCycleReward) };
}

/// <summary>What each league gives at the end of the week.</summary>
sealed class GetCyclePotentialRewards(PvpRecords records) : Route<BaseRequestMsg, GetCyclePotentialRewardsMessage.Response>
{
    public override string Name => NameOf<GetCyclePotentialRewardsMessage>();

    protected override GetCyclePotentialRewardsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { PotentialRewards = player.Config.PvpLeaguesConfig.ToDictionary(league => league.Id, records.CyclePrizesOf) };
}

/// <summary>The best players.</summary>
sealed class GetRanking(PvpOpponents opponents) : Route<BaseRequestMsg, ArenaPvpGetRankingMessage.Response>
{
    const int Shown = 100;

    public override string Name => NameOf<ArenaPvpGetRankingMessage>();

    protected override ArenaPvpGetRankingMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) =>
        new() { TopParticipants = opponents.Best(player, 0, Shown) };
}

sealed class OlderGetRanking(PvpOpponents opponents) : Route<GetRankingMessage.Request, GetRankingMessage.Response>
{
    const int Most = 50;

    protected override GetRankingMessage.Response Handle(PlayerRequest player, GetRankingMessage.Request request) =>
        new() { RankingInfos = opponents.Best(player, Math.Max(0, request.offset), Math.Clamp(request.limit, 1, Most)) };
}
