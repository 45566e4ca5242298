using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player takes the prize of a challenge, or those of a whole part.</summary>
sealed class ClaimChallengeReward(ChallengeLines challenges) : Route<ClaimChallengeRewardMessage.Request, ClaimChallengeRewardMessage.Response>
{
    protected override ClaimChallengeRewardMessage.Response Handle(PlayerRequest player, ClaimChallengeRewardMessage.Request request) =>
        new() { Rewards = challenges.Claim(player, request.Category, request.QuestId) };
}
