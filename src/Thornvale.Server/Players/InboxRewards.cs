using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

/// <summary>Takes rewards out of the inbox that nobody has collected in time.</summary>
sealed class InboxRewards : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        foreach (var reward in player.State.InboxRewardsCollection.AllItemsEnumerable.Where(reward => reward.ValidTimestamp < player.Now).ToArray())
            player.RemoveReward(reward.Id);
    }
}

static class InboxRewardsExtensions
{
    /// <summary>It is collected or lost, and nobody has to hear of it any more.</summary>
    public static void RemoveReward(this PlayerRequest player, int id)
    {
        player.RemoveItem(s => s.InboxRewardsCollection, id);
        player.Withdraw<InboxNotificationDetails>(notice => notice.MessageId == $"{id}");
    }
}
