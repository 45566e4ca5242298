using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Inbox;

/// <summary>Whoever reads a message the first time gets the present that comes with it.</summary>
sealed class ReadDeveloperMessage(Prizes prizes) : Route<NewsReadDevMessageRequest>
{
    protected override void Handle(PlayerRequest player, NewsReadDevMessageRequest request)
    {
        foreach (var message in player.Change(s => s.InboxMessages).Messages.Where(message => !message.Read && request.MessageId.Contains(message.Id)))
        {
            message.Read = true;
            if (message.Details is GiftReceivedDeveloperMessageDetails gift) prizes.Give(player, gift.Rewards, WaitingRewardType.PLAYER_GIFT, from: gift.SenderNick);
            if (message.Details is GuildOfferDeveloperMessageDetails offer) prizes.Give(player, offer.Rewards, WaitingRewardType.GUILD_OFFER, from: offer.AuthorName);
        }
    }
}
