using Thornvale.Server.Days;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player takes the prize of a challenge, or those of a whole part.</summary>
sealed class ClaimChallengeReward(ChallengeLines challenges) : Route<ClaimChallengeRewardMessage.Request, ClaimChallengeRewardMessage.Response>
{
    protected override ClaimChallengeRewardMessage.Response Handle(PlayerRequest player, ClaimChallengeRewardMessage.Request request) =>
        new() { Rewards = challenges.Claim(player, request.Category, request.QuestId) };
}

/// <summary>The player takes the prize of a step.</summary>
sealed class ClaimPathReward(PathSteps path) : Route<PodClaimRewardMessage.Request, PodClaimRewardMessage.Response>
{
    protected override PodClaimRewardMessage.Response Handle(PlayerRequest player, PodClaimRewardMessage.Request request) =>
        new() { Rewards = path.Claim(player, request.PodId) };
}

/// <summary>The player looks at a part of the game that a quest wants him to see.</summary>
sealed class VisitFeature : Route<QuestVisitFeatureMessage.Request>
{
    protected override void Handle(PlayerRequest player, QuestVisitFeatureMessage.Request request) => player.Did("visit_feature", to: request.Feature);
}

/// <summary>The player looks at the pass.</summary>
sealed class GetPassRewards(PassLevels pass) : Route<BaseRequestMsg, GetBattlePassRewardsMessage.Response>
{
    public override string Name => NameOf<GetBattlePassRewardsMessage>();

    protected override GetBattlePassRewardsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) => new()
    {
        PrestigeRewards = [.. player.State.BattlePass.PrestigeStates.Keys.Where(prestige => prestige >= player.State.Commander.Prestige - 1)
            .Select(prestige => new GetBattlePassRewardsMessage.PrestigeReward { Prestige = prestige, Rewards = pass.GetNames() })],
    };
}

/// <summary>The player takes the prizes of a level, from one side of the mine.</summary>
sealed class ClaimPassReward(PassLevels pass, Prizes prizes) : Route<ClaimBattlePassRewardMessage.Request, ClaimBattlePassRewardMessage.Response>
{
    const string Free = "FREE", Premium = "PREMIUM";

    protected override ClaimBattlePassRewardMessage.Response Handle(PlayerRequest player, ClaimBattlePassRewardMessage.Request request)
    {
        if (request.RewardType is not (Free or Premium)) throw new RequestRefused(ServerError.BAD_REQUEST, "The mine has no such side.");
        var taken = pass.Take(player, request.Prestige, request.Level, request.RewardType == Premium);
        player.Did("claim_battle_pass_rewards");
        return new() { Rewards = prizes.Give(player, taken, WaitingRewardType.BATTLE_PASS) };
    }
}
