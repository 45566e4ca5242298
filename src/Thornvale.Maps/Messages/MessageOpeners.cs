using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Gifts;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;

namespace Thornvale.Maps.Messages;

/// <summary>A present has come: from another player, or from somebody of the guild.</summary>
public sealed class NewsOpener(Gamestate gamestate, WindowStack windows, ToastMessageCreator toasts, InboxService inbox, LocalizationManager texts, SendGiftService gifts) : INewsOpener
{
    public NotificationType Type => NotificationType.NEWS;

    public async Task Open(InGameNotificationDetails details)
    {
        var id = ((NewsNotificationDetails)details).NewsId;
        if (gamestate.InboxMessages.Messages.Find(message => message.Id == id) is not { Read: false } message) return;
        var window = message.Details switch
        {
            GuildOfferDeveloperMessageDetails { AuthorName: "" } offer => Describe(texts.GetText("inbox.guild_offer_anonymous.title"),
                texts.GetText("inbox.news.guild_offer_anonymous.description", Text.Escape(offer.GuildName)), "inbox.news.guild_offer.label", offer.BannerUrl, offer.Rewards),
            GuildOfferDeveloperMessageDetails offer => Describe(texts.GetText("inbox.news.guild_offer.title", Text.Escape(offer.AuthorName)),
                texts.GetText("inbox.news.guild_offer.description", Text.Escape(offer.GuildName), Text.Escape(offer.AuthorName)), "inbox.news.guild_offer.label", offer.BannerUrl, offer.Rewards),
            GiftReceivedDeveloperMessageDetails gift => Describe(gift.RewardTitle,
                gift.IsAnonymous ? texts.GetText("inbox.gift_from_player_anonymous.description") : texts.GetText("inbox.gift_from_player.description", Text.Escape(gift.SenderNick)),
                "send_gift.pack_include", gift.BannerUrl, gift.Rewards),
            _ => null,
        };
        if (window == null) return;
        await windows.Ask(window);
        if (!window.HasRewardsToClaim) await inbox.ReadMessages([id]);

        DetailedMessage Describe(string title, string words, string rewardTitle, string banner, List<RewardItem> rewards) => new(windows, toasts)
        {
            Title = title, Message = words, Banner = banner, CreatedTimestamp = message.Timestamp, Rewards = rewards, RewardTitle = texts.GetText(rewardTitle),
            Claim = () => inbox.ReadMessages([id]),
            SendGift = message.Details is GiftReceivedDeveloperMessageDetails { IsAnonymous: false } from && gifts.CanSendGift(from.SenderId)
                ? () => gifts.Open(from.SenderId, "inbox") : null,
        };
    }
}

/// <summary>A letter, perhaps with a present.</summary>
public sealed class LetterOpener(WindowStack windows, ToastMessageCreator toasts, CrmService crm) : IPromotionOpener
{
    public Type Content => typeof(CrmContentInboxMessageWithRewards);

    public Task Open(CrmPromotion promotion)
    {
        var letter = (CrmContentInboxMessageWithRewards)promotion.Content;
        var window = new DetailedMessage(windows, toasts)
        {
            Id = promotion.PromotionId, Title = letter.Title, Message = letter.Message, Banner = letter.Banner, Texts = letter.Texts,
            CreatedTimestamp = letter.CreatedTimestamp, RewardTitle = letter.RewardTitle, Rewards = letter.Rewards, ViewOnly = letter.RewardsCollected,
            Claim = () => crm.SendPromotionShown(promotion.PromotionId),
        };
        if (!window.HasRewardsToClaim) crm.SendPromotionShown(promotion.PromotionId).Forget();
        return windows.Ask(window);
    }
}

/// <summary>A letter to many players.</summary>
public sealed class MailingListOpener(WindowStack windows, ToastMessageCreator toasts, CrmService crm, Gamestate gamestate) : IPromotionOpener
{
    public Type Content => typeof(CrmContentMailingListMessage);

    public Task Open(CrmPromotion promotion)
    {
        var letter = (CrmContentMailingListMessage)promotion.Content;
        crm.SendPromotionShown(promotion.PromotionId).Forget();
        return windows.Ask(new DetailedMessage(windows, toasts)
        {
            Id = promotion.PromotionId, Title = letter.Title, Banner = letter.Banner, Texts = letter.Texts, CreatedTimestamp = letter.CreatedTimestamp,
            Message = letter.IsParameterized ? PersonalLinks.Add(letter.Message, gamestate.HeroId, gamestate.Commander.Nick) : letter.Message,
        });
    }
}
