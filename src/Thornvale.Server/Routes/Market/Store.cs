using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.Routes.Market;

sealed class GetProducts(Trade.Store store) : Route<BaseRequestMsg, StoreGetProductsMessage.Response>
{
    public override string Name => NameOf<StoreGetProductsMessage>();

    protected override StoreGetProductsMessage.Response Handle(PlayerRequest player, BaseRequestMsg request) => store.ProductsFor(player);
}

sealed class Buy(Trade.Store store) : Route<StoreBuyMessage.Request>, ISharing
{
    /// <summary>Some offers are for the whole guild.</summary>
    public bool Shares(Player player, string payload) => player.State.ActiveCrmPromotions.Exists(promotion => promotion.Content is CrmContentGuildOfferMessage);

    protected override void Handle(PlayerRequest player, StoreBuyMessage.Request request) => store.Buy(player, request.ProductId);
}

sealed class EndSubscription : Route<StoreEndSubscriptionMessage.Request>
{
    protected override void Handle(PlayerRequest player, StoreEndSubscriptionMessage.Request request) => Trade.Store.EndSubscription(player, request.ProductId);
}
