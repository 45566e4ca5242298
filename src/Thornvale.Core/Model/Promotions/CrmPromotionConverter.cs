/*
 * Chooses the content class of a promotion from the "Type" member of its JSON. VariantConverter
 * loads the whole object, calls Create for a promotion that already holds an empty content, and
 * then populates both. Content is declared as CrmContent, so the right subclass has to be in place
 * before that step for its own members to be filled.
 */
using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Promotions;

/// <summary>Gives each promotion the content that its type names, before the content is filled.</summary>
sealed class CrmPromotionConverter : VariantConverter<CrmPromotion>
{
    /// <summary>
    /// A missing "Type" gives null and ends in the default branch, whereas Discriminator in the
    /// base class would throw.
    /// </summary>
    protected override CrmPromotion Create(JObject json, Type declaredType) => new() { Content = CreateContent(json["Type"]?.ToString()) };

    /// <summary>
    /// Names match exactly, case included. "FirstPurchaseOfferClaimed" presets IsClaimed, which
    /// stays true unless the content's own members set it. An unknown type yields a bare
    /// CrmContent, so the promotion stays in the list but matches no specific class.
    /// </summary>
    static CrmContent CreateContent(string? type) => type switch
    {
        "SpecialOfferMessage" => new CrmContentSpecialOfferMessage(),
        "SpecialMultiOfferMessage" => new CrmContentSpecialMultiOfferMessage(),
        "SpecialFreeOfferMessage" => new CrmContentSpecialFreeOfferMessage(),
        "GuildOffer" => new CrmContentGuildOfferMessage(),
        "ChooseSetOffer" => new CrmContentChooseSetOfferMessage(),
        "AccumulatorOffer" => new CrmContentAccumulatorOffer(),
        "SendGiftOffer" => new SendGiftOfferContent(),
        "CalendarOffer" => new CrmContentCalendarOffer(),
        "PathOffer" => new PathOfferContent(),
        "FirstPurchaseOffer" => new FirstPurchaseOfferContent(),
        "FirstPurchaseOfferClaimed" => new FirstPurchaseOfferContent { IsClaimed = true },
        "RewardedVideoOffer" => new CrmContentRewardedVideoOfferMessage(),
        "BattlePassOffer" => new BattlePassOfferContent(),
        "SpecialGacha" => new SpecialGachaContent(),
        "FreeGearRemoval" => new BoostContent(),
        "ScrollDropRateBoost" => new ScrollsDropRateBoostContent(),
        "ScrollRarityBoost" => new ScrollsRarityBoostContent(),
        "ScrollFreeBlessingBoost" => new ScrollsFreeBlessingBoostContent(),
        "InboxMessageWithRewards" => new CrmContentInboxMessageWithRewards(),
        "MailingListMessage" => new CrmContentMailingListMessage(),
        "NewHeroMessage" => new NewHeroMessage(),
        "HeroSpotlightMessage" => new HeroesSpotlightMessage(),
        "SimpleNotificationMessage" => new SimpleNotificationMessage(),
        "RedeemCodeMessage" => new RedeemCodeMessage(),
        "RateUsMessage" => new RateUsMessage(),
        "ReferralsInviteMessage" => new ReferralsInviteMessage(),
        "SimpleInfoMessage" => new SimpleInfoMessage(),
        "RedirectInfoMessage" => new RedirectInfoMessage(),
        "MarketOfferMessage" => new MarketOfferMessage(),
        "AnalyticsEvent" => new AnalyticsEventContent(),
        _ => new CrmContent(),
    };
}
