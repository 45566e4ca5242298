using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Promotions.Gifts;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Shows presents from other players, and from somebody of the guild: once by itself, and again whenever the player wants to read them.</summary>
public sealed class NewsOpener(Gamestate gamestate, WindowStack windows, ToastMessageCreator toasts, InboxService inbox,
    LocalizationManager texts, SendGiftService gifts) : INewsOpener
{
    public NotificationType Type => NotificationType.NEWS;

    public Task Open(InGameNotificationDetails details)
    {
        var id = ((NewsNotificationDetails)details).NewsId;
        return gamestate.InboxMessages.Messages.Find(message => message.Id == id) is { Read: false } message ? Open(message) : Task.CompletedTask;
    }

    /// <summary>What it is called in a list; null for what only the game's team understands.</summary>
    public string? GetTitle(DeveloperMessage message) => message.Details switch
    {
        GuildOfferDeveloperMessageDetails { AuthorName: "" } => texts.GetText("inbox.guild_offer_anonymous.title"),
        GuildOfferDeveloperMessageDetails offer => texts.GetText("inbox.news.guild_offer.title", Text.Escape(offer.AuthorName)),
        GiftReceivedDeveloperMessageDetails { IsAnonymous: true } => texts.GetText("inbox.gift_from_player_anonymous.description"),
        GiftReceivedDeveloperMessageDetails gift => texts.GetText("inbox.gift_from_player.description", Text.Escape(gift.SenderNick)),
        _ => null,
    };

    public async Task Open(DeveloperMessage message)
    {
        if (GetTitle(message) is not { } title) return;
        var window = message.Details switch
        {
            GuildOfferDeveloperMessageDetails offer => Describe(title, offer.AuthorName.Length == 0
                ? texts.GetText("inbox.news.guild_offer_anonymous.description", Text.Escape(offer.GuildName))
                : texts.GetText("inbox.news.guild_offer.description", Text.Escape(offer.GuildName), Text.Escape(offer.AuthorName)),
                "inbox.news.guild_offer.label", offer.BannerUrl, offer.Rewards),
            GiftReceivedDeveloperMessageDetails gift => Describe(gift.RewardTitle, title, "send_gift.pack_include", gift.BannerUrl, gift.Rewards),
            _ => throw new ArgumentException($"{message.Details.Type} has no window"),
        };
        await windows.Ask(window);
        if (!message.Read && !window.HasRewardsToClaim) await inbox.ReadMessages([message.Id]);

        DetailedMessage Describe(string title, string words, string rewardTitle, string banner, List<RewardItem> rewards) => new(windows, toasts)
        {
            Id = message.Id, Title = title, Message = words, Banner = banner, CreatedTimestamp = message.Timestamp,
            Rewards = rewards, RewardTitle = texts.GetText(rewardTitle), ViewOnly = message.Read,
            Claim = () => inbox.ReadMessages([message.Id]),
            SendGift = message.Details is GiftReceivedDeveloperMessageDetails { IsAnonymous: false } from && gifts.CanSendGift(from.SenderId)
                ? () => gifts.Open(from.SenderId, "inbox") : null,
        };
    }
}
