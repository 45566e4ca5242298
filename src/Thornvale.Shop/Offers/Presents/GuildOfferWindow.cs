using Thornvale.Client.Services.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Offers.Presents;

/// <summary>Something for the buyer, and something for everybody in his guild. Who has none is warned.</summary>
public sealed class GuildOfferWindow(Offer offer, OfferSale sale, CrmUpdatePromotionProgressMessage update, Gamestate gamestate, AnalyticsManager analytics)
    : PresentWindow(offer, sale, update)
{
    protected override async Task<bool> IsSure()
    {
        if (gamestate.ClanId is { Length: > 0 }) return true;
        var warning = ConfirmWindow2.Create(Sale.Windows, "guild_offer.buy_prompt_label", "guild_offer.buy_prompt_description",
            ButtonConfigHelper.EmptyCancel("guild_offer.button.cancel"), ButtonConfigHelper.Ok("guild_offer.button.confirm"));
        return await Sale.Windows.Ask(warning) == ConfirmWindow2.ActionType.OPTION_2;
    }

    protected override Task<Result> Pay()
    {
        Report(GuildOfferAction.Buy);
        return base.Pay();
    }

    public void Report(GuildOfferAction action) => analytics.Send(analytics.ShopEvents.GuildOffer(action, Items, ItemsForOthers, IsAnonymousBuy));
}
