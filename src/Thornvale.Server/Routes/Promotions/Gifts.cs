using Thornvale.Server.Days;

namespace Thornvale.Server.Routes.Promotions;

/// <summary>The player takes a gift that everybody gets once.</summary>
sealed class ClaimGift(GameWorld world, Prizes prizes) : Route<ClaimPromoCodeRequest>
{
    protected override void Handle(PlayerRequest player, ClaimPromoCodeRequest request)
    {
        var name = $"{request.Category}.{request.Name}";
        if (!world.Economy.Gifts.TryGetValue(name, out var gift)) throw new RequestRefused(ServerError.NOT_FOUND, "There is no such gift.");
        if (player.State.ClaimedPromotionList.ContainsKey(name)) throw new RequestRefused(ServerError.LIMIT_REACHED, "You have this gift already.");
        player.SetItem(s => s.ClaimedPromotionList, name, new() { ClaimedTimestamp = player.Now });
        prizes.Give(player, [.. gift.Select(prize => prize.Clone())]);
    }
}

/// <summary>The player tries a code. One that is no good is an answer like any other.</summary>
sealed class RedeemCode(Codes codes) : Route<CrmCodeRedeemedMessage.Request, CrmCodeRedeemedMessage.Response>
{
    protected override CrmCodeRedeemedMessage.Response Handle(PlayerRequest player, CrmCodeRedeemedMessage.Request request) => codes.Redeem(player, request.Code);
}
