using Thornvale.Client.Services.Promotions;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Maps.Messages;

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
