/*
 * Lists the prizes of the battle pass by prestige and hands out those of one level. A claim passes
 * from the check of the side to PassLevels, which yields what was taken, and on to Prizes, whose
 * result is the answer.
 */
using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Days;

/// <summary>The player looks at the pass.</summary>
sealed class GetPassRewards(PassLevels pass) : Route<BaseRequestMsg, GetBattlePassRewardsMessage.Response>
{
    /// <summary>
    /// BaseRequestMsg does not tell this message from others, so the name comes from the message
    /// type.
    /// </summary>
    public override string Name => NameOf<GetBattlePassRewardsMessage>();

    /// <summary>
    /// The list starts one prestige below the commander's: at prestige 3 the stored states 2, 3 and
    /// higher are kept.
    /// </summary>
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
        // This must come before Take, where a side other than PREMIUM counts as the free one.
        if (request.RewardType is not (Free or Premium)) throw new RequestRefused(ServerError.BAD_REQUEST, "The mine has no such side.");
        var taken = pass.Take(player, request.Prestige, request.Level, request.RewardType == Premium);
        player.Did("claim_battle_pass_rewards");
        return new() { Rewards = prizes.Give(player, taken, WaitingRewardType.BATTLE_PASS) };
    }
}
