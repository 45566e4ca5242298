using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Offers;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Promotions;

sealed class PathOfferClaimFreeReward(OfferSales offers) : Route<PathOfferClaimFreeRewardMessage.Request, PathOfferClaimFreeRewardMessage.Response>
{
    public override string Name => "crm/PathOfferClaimFreeReward";

    protected override PathOfferClaimFreeRewardMessage.Response Handle(PlayerRequest player, PathOfferClaimFreeRewardMessage.Request request) =>
        new() { Rewards = offers.TakeFreeStep(player, request.PromotionId, request.Index) };
}

/// <summary>The player may only choose. How far he is with an offer is the server's own.</summary>
sealed class UpdatePromotionProgress : Route<CrmUpdatePromotionProgressMessage.Request, CrmUpdatePromotionProgressMessage.Response>
{
    public override string Name => "crm/UpdatePromotionProgress";

    protected override CrmUpdatePromotionProgressMessage.Response Handle(PlayerRequest player, CrmUpdatePromotionProgressMessage.Request request)
    {
        var promotion = player.State.ActiveCrmPromotions.GetCrmPromotionById(request.PromotionId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This offer has ended.");
        if (promotion.Content is not CrmContentChooseSetOfferMessage offer || (string?)request.Progress?[OfferProgress.Set] is not { } set || !offer.PotentialGearSet.Sets.Contains(set))
            throw new RequestRefused(ServerError.BAD_REQUEST, "This can't be chosen.");
        player.Change(s => s.ActiveCrmPromotions);
        promotion.SetProgress(OfferProgress.Set, set);
        return new() { Promotion = promotion };
    }
}
