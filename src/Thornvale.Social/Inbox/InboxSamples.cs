using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Inbox;

[GallerySamples]
static class InboxSamples
{
    public static InboxMessages Letters(InboxMessages messages, Gamestate gamestate)
    {
        gamestate.InboxMessages.Messages =
        [
            new() { Id = 1, Timestamp = 1_900_000_000,
                Details = new GiftReceivedDeveloperMessageDetails { SenderNick = "Gravel Greta", RewardTitle = "offer.letter_welcome.reward_title", Rewards = [new() { Name = "coin", Amount = 500 }] } },
            new() { Id = 2, Timestamp = 1_899_000_000, Read = true, Details = new GuildOfferDeveloperMessageDetails { AuthorName = "Biscuit", GuildName = "The Late Shift" } },
        ];
        gamestate.ActiveCrmPromotions.Clear();
        gamestate.ActiveCrmPromotions.Add(new()
        {
            PromotionId = 3, Content = new CrmContentInboxMessageWithRewards { Title = "offer.letter_welcome.title", CreatedTimestamp = 1_899_500_000, Banner = "bundle://offer_present",
                Message = "offer.letter_welcome.message" },
        });
        messages.Refresh();
        return messages;
    }
}
