using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player takes the prize of a step.</summary>
sealed class ClaimPathReward(PathSteps path) : Route<PodClaimRewardMessage.Request, PodClaimRewardMessage.Response>
{
    protected override PodClaimRewardMessage.Response Handle(PlayerRequest player, PodClaimRewardMessage.Request request) => new() { Rewards = path.Claim(player, request.PodId) };
}

/// <summary>The player looks at a part of the game that a quest wants him to see.</summary>
sealed class VisitFeature : Route<QuestVisitFeatureMessage.Request>
{
    protected override void Handle(PlayerRequest player, QuestVisitFeatureMessage.Request request) => player.Did("visit_feature", to: request.Feature);
}
