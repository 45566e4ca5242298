using Thornvale.Client.Services.Downloads;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Promotions;

/// <summary>The letters, offers and boosts that the server has for this player. They are part of his state.</summary>
public sealed class CrmService(CrmGetPromotionsMessage getPromotions, CrmPromotionShownMessage promotionShown, CrmCodeRedeemedMessage codeRedeemed,
    SpriteDownloadService sprites, Gamestate gamestate)
{
    public void RefreshPromotions() => getPromotions.Send(new(), _ => { });

    /// <summary>The player has seen it. What comes with a letter is given then.</summary>
    public async Task<Result> SendPromotionShown(int promotionId) => await promotionShown.SendAsync(new() { PromotionId = promotionId });

    /// <summary>Whatever the server says of a code is an answer, not a failure.</summary>
    public async Task<Result<CrmCodeRedeemedMessage.Response>> ClaimRedeemCode(string code)
    {
        var answer = await codeRedeemed.DecideAsync(new() { Code = code });
        return new(answer, answer.Response);
    }

    /// <summary>Loads its pictures, so that its window opens complete.</summary>
    /// <param name="owner">Holds them.</param>
    public Task PreparePromotion(int promotionId, object owner, CancellationToken cancel) =>
        sprites.WarmUpAssets(GetAssets(gamestate.ActiveCrmPromotions.GetCrmPromotionById(promotionId)?.Content).Where(url => url.Length > 0), owner, cancel);

    /// <summary>Lets go of the pictures of offers that have ended.</summary>
    public void ReleaseEnded(object owner) =>
        sprites.ReleaseAssetsNotOnList([.. gamestate.ActiveCrmPromotions.SelectMany(promotion => GetAssets(promotion.Content))], owner);

    static IEnumerable<string> GetAssets(CrmContent? content) => content switch
    {
        CrmContentGuildOfferMessage offer => [.. offer.Assets.Values, .. offer.AssetsForOthers.Values],
        CrmContentSpecialMultiOfferMessage offer => [.. offer.Assets.Values, .. offer.Variants.SelectMany(variant => variant.Assets.Values)],
        PathOfferContent offer => [.. offer.Assets.Values, .. offer.Path.SelectMany(step => step.Assets.Values)],
        CrmWindowContent offer => offer.Assets.Values,
        HeroesSpotlightMessage letter => [.. letter.Heroes.SelectMany(hero => hero.Assets.Values), letter.Banner],
        SimpleNotificationMessage letter => [letter.Banner, letter.BackgroundImage, letter.BottomImage],
        CrmInboxContent letter => [letter.Banner],
        _ => [],
    };
}
