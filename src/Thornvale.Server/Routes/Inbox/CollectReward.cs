using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Inbox;

/// <summary>Gives what waits in the inbox. A hero, gear or relic without a place goes on waiting; what a chest holds may wait again.</summary>
sealed class CollectReward(Prizes prizes) : Route<InboxCollectRewardRequest, InboxCollectRewardMessage.Response>
{
    protected override InboxCollectRewardMessage.Response Handle(PlayerRequest player, InboxCollectRewardRequest request)
    {
        var waiting = player.State.InboxRewardsCollection.GetItem(request.RewardId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This prize is gone.");
        if (!prizes.HasRoom(player, waiting.Item)) throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no room for this prize.");
        player.RemoveReward(waiting.Id);
        var given = prizes.Give(player, [waiting.Item], waiting.Type);
        return new() { Prize = given is [var prize] ? prize : new ChestReward { Name = waiting.Item.Name, Rewards = given } };
    }
}
