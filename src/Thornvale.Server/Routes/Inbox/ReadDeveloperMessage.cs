using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Inbox;

/// <summary>Whoever reads a message the first time gets the present that comes with it.</summary>
sealed class ReadDeveloperMessage(Prizes prizes) : Route<NewsReadDevMessageRequest>
{
    public override string Name => "inbox/ReadDeveloperMessage";

    protected override void Handle(PlayerRequest player, NewsReadDevMessageRequest request)
    {
        foreach (var message in player.Change(s => s.InboxMessages).Messages.Where(message => !message.Read && request.MessageId.Contains(message.Id)))
        {
            message.Read = true;
            prizes.Give(player, message.Details switch
            {
                GiftReceivedDeveloperMessageDetails gift => gift.Rewards,
                GuildOfferDeveloperMessageDetails offer => offer.Rewards,
                _ => [],
            });
        }
    }
}
