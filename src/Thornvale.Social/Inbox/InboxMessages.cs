using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Inbox;

/// <summary>One letter in the list.</summary>
/// <param name="HoldsPresent">Reading it gives what comes with it.</param>
public sealed record InboxMessage(int Id, string Title, string BannerUrl, long CreatedTimestamp, bool IsRead, bool HoldsPresent, Func<Task> Open);

/// <summary>Letters of the game's team and of other players, the newest first.</summary>
public sealed class InboxMessages(Gamestate gamestate, NewsOpener news, WindowNotificationsManager windowNotifications, InboxService inbox, CrmService crm,
    AnalyticsManager analytics) : IChanges
{
    public event Action? OnChange;

    public IReadOnlyList<InboxMessage> AllMessages { get; private set; } = [];

    /// <summary>Presents stay closed until the player opens them himself.</summary>
    public bool CanReadAll => ToRead.Any();
    IEnumerable<InboxMessage> ToRead => AllMessages.Where(message => message is { IsRead: false, HoldsPresent: false });

    public void Refresh()
    {
        AllMessages = [.. gamestate.InboxMessages.Messages.Select(Describe).OfType<InboxMessage>()
            .Concat(gamestate.ActiveCrmPromotions.GetInboxPromotions().Select(Describe)).OrderByDescending(message => message.CreatedTimestamp)];
        OnChange?.Invoke();
    }

    public Task OpenMessage(InboxMessage message)
    {
        analytics.Send(analytics.GamePreparationEvents.NewsInfoOpen(message.Id));
        return message.Open();
    }

    public async Task<Result> ReadAllMessages()
    {
        var ids = ToRead.Select(message => message.Id).ToHashSet();
        var result = Result.Ok;
        if (gamestate.InboxMessages.Messages.Exists(message => ids.Contains(message.Id))) result = await inbox.ReadMessages(ids);
        foreach (var promotion in gamestate.ActiveCrmPromotions.GetInboxPromotions().Where(promotion => ids.Contains(promotion.PromotionId)))
            if (result.Success) result = await crm.SendPromotionShown(promotion.PromotionId);
        return result;
    }

    InboxMessage? Describe(DeveloperMessage message)
    {
        var (banner, rewards) = message.Details switch
        {
            GiftReceivedDeveloperMessageDetails gift => (gift.BannerUrl, gift.Rewards),
            GuildOfferDeveloperMessageDetails offer => (offer.BannerUrl, offer.Rewards),
            _ => ("", []),
        };
        return news.GetTitle(message) is { } title
            ? new(message.Id, title, banner, message.Timestamp, message.Read, HoldsPresent: !message.Read && rewards.Count > 0, () => news.Open(message)) : null;
    }

    InboxMessage Describe(CrmPromotion promotion)
    {
        var content = (CrmInboxContent)promotion.Content;
        return new(promotion.PromotionId, content.Title, content.Banner, content.CreatedTimestamp, promotion.TimestampShown > 0,
            content is CrmContentInboxMessageWithRewards { RewardsCollected: false, Rewards.Count: > 0 }, () => windowNotifications.OpenPromotion(promotion));
    }
}
