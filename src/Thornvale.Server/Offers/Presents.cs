using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Chat;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.Offers;

/// <summary>What players buy for others: for one of them, or for their whole guild.</summary>
public sealed class Presents(GameWorld world, PlayerStore players, WaitingDeeds waiting, GuildBook guilds, ChatBook chat)
{
    const long Week = 7 * 24 * 60 * 60;

    /// <summary>Computed players have no use for presents.</summary>
    public string? WhyNot(PlayerRequest sender, int receiver, SendGiftOfferContent gift) =>
        receiver == sender.PlayerId ? "This is for somebody else."
        : receiver <= 0 || ComputedPlayers.Has(receiver) || players.Look(receiver) is not { } state ? "There is nobody to send it to."
        : CountLately(receiver, state, gift.BannerUrl, sender.Now) >= MostOf(gift) ? "Somebody was faster this week."
        : null;

    /// <summary>With a new account for each he would have gems without end.</summary>
    int MostOf(SendGiftOfferContent gift) => gift.IsSpecial ? 1 : world.Economy.Store.GivingFriends * (gift.Package.Limits?.Available ?? 1);

    int CountLately(int receiver, Gamestate state, string banner, long now) =>
        state.InboxMessages.Messages.Count(message => GameClock.IsAhead(message.Timestamp + Week, now, now + Week)
            && message.Details is GiftReceivedDeveloperMessageDetails gift && gift.BannerUrl == banner)
        + waiting.For<Gift>(receiver).Count(gift => gift.Banner == banner);

    /// <summary>Who gets the next one is asked anew.</summary>
    public static void Send(PlayerRequest sender, CrmPromotion promotion)
    {
        var gift = (SendGiftOfferContent)promotion.Content;
        var author = promotion.IsAnonymous() ? null : sender.State.Commander.Nick;
        sender.Do(promotion.GetReceiver(),
            new Gift(author == null ? 0 : sender.PlayerId, author, gift.Texts.GetValueOrDefault("shop_offer_title", ""), gift.BannerUrl, gift.Package.Items));
        promotion.Progress = null;
    }

    /// <summary>All others of the guild get something, too.</summary>
    public void Share(PlayerRequest buyer, CrmPromotion promotion)
    {
        var offer = (CrmContentGuildOfferMessage)promotion.Content;
        if (offer.ItemsForOthers is not { Count: > 0 } items || guilds.FindMine(buyer) is not { } guild) return;
        var buyerName = promotion.IsAnonymous() ? "" : buyer.State.Commander.Nick;
        var present = new GuildPresent(buyerName, guild.Details.Name, offer.Assets.GetValueOrDefault("guild_banner", ""), items);
        foreach (var member in guild.People.Where(member => member != buyer.PlayerId)) buyer.Do(member, present);
        if (promotion.IsAnonymous())
            chat.Tell(buyer, guild, new ChatMessage
            {
                Type = TextMessageType.GuildOffer, Content = new() { GuildName = guild.Details.Name, GuildAvatar = guild.Details.Banner },
            });
        else chat.Tell(buyer, guild, chat.Sign(buyer, TextMessageType.GuildOffer, new() { UserName = buyer.State.Commander.Nick }));
    }
}

/// <param name="SenderNick">Nothing when he stays unknown.</param>
[StoredAs("Gift")]
sealed record Gift(int SenderId, string? SenderNick, string Title, string Banner, List<RewardItem> Items);

[StoredAs("GuildPresent")]
sealed record GuildPresent(string AuthorName, string GuildName, string Banner, List<RewardItem> Items);

sealed class GiftArrives : Deed<Gift>
{
    protected override void Reach(PlayerRequest receiver, Gift gift) => receiver.Write<SendGiftToPlayerMessage>(new GiftReceivedDeveloperMessageDetails
    {
        SenderId = gift.SenderId, SenderNick = gift.SenderNick ?? "", IsAnonymous = gift.SenderNick == null,
        Title = gift.Title, RewardTitle = gift.Title, BannerUrl = gift.Banner, Rewards = gift.Items,
    });
}

sealed class GuildPresentArrives : Deed<GuildPresent>
{
    protected override void Reach(PlayerRequest receiver, GuildPresent present) =>
        receiver.Write<GuildOfferCollectedRewardMessage>(new GuildOfferDeveloperMessageDetails
        {
            AuthorName = present.AuthorName, GuildName = present.GuildName, BannerUrl = present.Banner, Rewards = present.Items,
        });
}
