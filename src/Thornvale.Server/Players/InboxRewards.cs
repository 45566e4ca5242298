namespace Thornvale.Server.Players;

/// <summary>Takes rewards out of the inbox that nobody has collected in time. What ran out while the player was away waits one more day.</summary>
sealed class InboxRewards : Renewal
{
    /// <summary>Whoever plays asks for something more often.</summary>
    const long Away = 15 * 60, Day = 24 * 60 * 60;

    public override void Renew(PlayerRequest player)
    {
        foreach (var reward in player.State.InboxRewardsCollection.AllItemsEnumerable.Where(reward => reward.ValidTimestamp < player.Now).ToArray())
        {
            if (player.Now - reward.ValidTimestamp < Away || player.Memory<LateRewards>().Ids.Contains(reward.Id))
            {
                player.RemoveReward(reward.Id);
                continue;
            }
            player.Remember<LateRewards>().Ids.Add(reward.Id);
            player.ChangeItem(s => s.InboxRewardsCollection, reward.Id).ValidTimestamp = player.Now + Day;
        }
        if (player.Memory<LateRewards>().Ids.Exists(id => player.State.InboxRewardsCollection.GetItem(id) == null))
            player.Remember<LateRewards>().Ids.RemoveAll(id => player.State.InboxRewardsCollection.GetItem(id) == null);
    }
}

/// <summary>Those that have been waiting for one more day.</summary>
[StoredAs("LateRewards")]
sealed class LateRewards
{
    public List<int> Ids { get; set; } = [];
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
