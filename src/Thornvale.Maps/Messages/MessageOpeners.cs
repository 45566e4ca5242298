using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;

namespace Thornvale.Maps.Messages;

/// <summary>A present has come: from another player, or from somebody of the guild.</summary>
public sealed class NewsOpener(Gamestate gamestate, WindowStack windows, ItemTooltipHelper tooltips, InboxService inbox, LocalizationManager texts) : INewsOpener
{
    public NotificationType Type => NotificationType.NEWS;

    public async Task Open(InGameNotificationDetails details)
    {
        var id = ((NewsNotificationDetails)details).NewsId;
        if (gamestate.InboxMessages.Messages.Find(message => message.Id == id) is not { Read: false } message || Describe(message.Details) is not { } window) return;
        await windows.PushForResult<bool>(window);
        await inbox.ReadMessages([id]);
    }

    MessageWindow? Describe(DeveloperMessageDetails details) => details switch
    {
        GuildOfferDeveloperMessageDetails { AuthorName: "" } offer => new(windows, tooltips)
        {
            Title = "inbox.guild_offer_anonymous.title", Message = texts.GetText("inbox.news.guild_offer_anonymous.description", offer.GuildName),
            BannerUrl = offer.BannerUrl, Rewards = offer.Rewards,
        },
        GuildOfferDeveloperMessageDetails offer => new(windows, tooltips)
        {
            Title = texts.GetText("inbox.news.guild_offer.title", offer.AuthorName),
            Message = texts.GetText("inbox.news.guild_offer.description", offer.GuildName, offer.AuthorName), BannerUrl = offer.BannerUrl, Rewards = offer.Rewards,
        },
        GiftReceivedDeveloperMessageDetails gift => new(windows, tooltips)
        {
            Title = gift.RewardTitle, BannerUrl = gift.BannerUrl, Rewards = gift.Rewards,
            Message = gift.IsAnonymous ? "inbox.gift_from_player_anonymous.description" : texts.GetText("inbox.gift_from_player.description", gift.SenderNick),
        },
        _ => null,
    };
}

/// <summary>A letter to many players.</summary>
public sealed class MailingListOpener(WindowStack windows, ItemTooltipHelper tooltips) : IPromotionOpener
{
    public Type Content => typeof(CrmContentMailingListMessage);

    public Task Open(CrmPromotion promotion)
    {
        var letter = (CrmContentMailingListMessage)promotion.Content;
        return windows.PushForResult<bool>(new MessageWindow(windows, tooltips) { Title = letter.Title, Message = letter.Message, BannerUrl = letter.Banner });
    }
}

/// <summary>A letter that brings something.</summary>
public sealed class RewardMessageOpener(WindowStack windows, ItemTooltipHelper tooltips) : IPromotionOpener
{
    public Type Content => typeof(CrmContentInboxMessageWithRewards);

    public Task Open(CrmPromotion promotion)
    {
        var letter = (CrmContentInboxMessageWithRewards)promotion.Content;
        return windows.PushForResult<bool>(new MessageWindow(windows, tooltips)
        {
            Title = letter.Title, Message = letter.Message, BannerUrl = letter.Banner, Rewards = letter.Rewards,
        });
    }
}

/// <summary>A short word with a picture.</summary>
public sealed class SimpleNotificationOpener(WindowStack windows, ItemTooltipHelper tooltips) : IPromotionOpener
{
    public Type Content => typeof(SimpleNotificationMessage);

    public Task Open(CrmPromotion promotion)
    {
        var letter = (SimpleNotificationMessage)promotion.Content;
        return windows.PushForResult<bool>(new MessageWindow(windows, tooltips) { Title = letter.Title, Message = letter.Description, BannerUrl = letter.BackgroundImage });
    }
}
