using Thornvale.Client.Services.Players;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Promotions.Gifts;

/// <summary>Which gifts there are, and who can get them.</summary>
public sealed class SendGiftService(CheckGiftOfferAvailabilityMessage checkAvailability, Gamestate gamestate, UserDetailsService players,
    ApplicationNavigation navigation, SendGiftAnalyticsHelper analytics)
{
    /// <summary>Nobody is led to gifts where there are none.</summary>
    public bool CanSendGift(int targetUserId) => CanReceiveGift(targetUserId) && GetSendGiftsPromotions().Count > 0;

    /// <summary>Computed players have no use for them.</summary>
    public bool CanReceiveGift(int userId) => userId > 0 && userId != gamestate.HeroId;

    /// <summary>Leads to the screen where the player chooses one for him.</summary>
    /// <param name="source">"guild", or "chat_" and its channel: for the statistics.</param>
    public void Open(int targetUserId, string source)
    {
        if (players.GetUserDetails(targetUserId, UserDetails.Sections.BaseInfo).BaseInfo is { } receiver) analytics.SendGiftListOpened(receiver, source);
        navigation.OpenSendGift(new() { ReceiverId = targetUserId });
    }

    public List<CrmPromotion> GetSendGiftsPromotions() => gamestate.ActiveCrmPromotions.GetByContentType<SendGiftOfferContent>();

    /// <summary>The server decides about special ones for each receiver.</summary>
    public async Task<bool> CanShowSpecialOffer(int receiverId, string promotionSeriesId, CancellationToken cancel) =>
        await checkAvailability.SendAsync(new() { ReceiverId = receiverId, PromotionSeriesId = promotionSeriesId }) is { Success: true, Response.IsPossible: true }
            && !cancel.IsCancellationRequested;
}
