using Thornvale.Client.Analytics;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions.Gifts;

/// <summary>Reports who looks at gifts for whom.</summary>
public sealed class SendGiftAnalyticsHelper(AnalyticsManager analytics, Gamestate gamestate)
{
    /// <summary>Where the player has come from.</summary>
    string _source = "";

    public void SendGiftListOpened(UserDetailsBaseInfo receiver, string source)
    {
        _source = source;
        Report(receiver, "gifts_list", SendGiftOfferAction.VIEW);
    }

    public void SendGiftListClosed(UserDetailsBaseInfo receiver)
    {
        Report(receiver, "gifts_list", SendGiftOfferAction.CLOSE);
        _source = "";
    }

    public void SendGiftOffer(UserDetailsBaseInfo receiver, string action, string promotionId, IEnumerable<RewardItem> items, bool? isAnonymous) =>
        Report(receiver, "gift_confirmation", action, promotionId, items, isAnonymous);

    void Report(UserDetailsBaseInfo receiver, string window, string action, string promotionId = "", IEnumerable<RewardItem>? items = null, bool? isAnonymous = null) =>
        analytics.Send(analytics.ShopEvents.SendGiftOffer(gamestate.ClanId, receiver.GuildId, gamestate.HeroId, receiver.UserId, window, action, promotionId, items, _source,
            isAnonymous));
}
