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

/// <summary>Whoever reads a message the first time gets the present that comes with it.</summary>
sealed class ReadDeveloperMessage(Prizes prizes) : Route<NewsReadDevMessageRequest>
{
    protected override void Handle(PlayerRequest player, NewsReadDevMessageRequest request)
    {
        foreach (var message in player.Change(s => s.InboxMessages).Messages.Where(message => !message.Read && request.MessageId.Contains(message.Id)))
        {
            message.Read = true;
            if (message.Details is GiftReceivedDeveloperMessageDetails gift)
                prizes.Give(player, gift.Rewards, WaitingRewardType.PLAYER_GIFT, from: gift.SenderNick);
            if (message.Details is GuildOfferDeveloperMessageDetails offer)
                prizes.Give(player, offer.Rewards, WaitingRewardType.GUILD_OFFER, from: offer.AuthorName);
        }
    }
}

/// <summary>The player has heard of it. What is gone already does no harm.</summary>
sealed class RemoveNotifications : Route<RemoveNotificationsRequest>
{
    protected override void Handle(PlayerRequest player, RemoveNotificationsRequest request)
    {
        foreach (var id in request.Ids) player.RemoveItem(s => s.NotificationCollection, id);
    }
}
