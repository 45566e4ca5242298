using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Promotions;

/// <summary>The player tries a code. One that is no good is an answer like any other.</summary>
sealed class RedeemCode(Codes codes) : Route<CrmCodeRedeemedMessage.Request, CrmCodeRedeemedMessage.Response>
{
    protected override CrmCodeRedeemedMessage.Response Handle(PlayerRequest player, CrmCodeRedeemedMessage.Request request) => codes.Redeem(player, request.Code);
}
