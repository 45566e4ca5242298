using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Inbox;

[GallerySamples]
static class InboxSamples
{
    public static InboxMessages Letters(InboxMessages messages, Gamestate gamestate, IServerClock clock)
    {
        gamestate.InboxMessages.Messages =
        [
            new() { Id = 1, Timestamp = clock.CurrentServerTime,
                Details = new GiftReceivedDeveloperMessageDetails { SenderNick = "Gravel Greta", RewardTitle = "offer.letter_welcome.reward_title", Rewards = [new() { Name = "coin", Amount = 500 }] } },
            new() { Id = 2, Timestamp = clock.CurrentServerTime - 1_000_000, Read = true, Details = new GuildOfferDeveloperMessageDetails { AuthorName = "Biscuit", GuildName = "The Late Shift" } },
        ];
        gamestate.ActiveCrmPromotions.Clear();
        gamestate.ActiveCrmPromotions.Add(new()
        {
            PromotionId = 3,
            Content = new CrmContentInboxMessageWithRewards
            {
                Title = "offer.letter_welcome.title", CreatedTimestamp = clock.CurrentServerTime - 500_000, Banner = "bundle://offer_present",
                Message = "offer.letter_welcome.message",
            },
        });
        messages.Refresh();
        return messages;
    }
}
