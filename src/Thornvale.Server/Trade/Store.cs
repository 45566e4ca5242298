using Thornvale.Server.Days;
using Thornvale.Server.Offers;

namespace Thornvale.Server.Trade;

/// <summary>Where real servers check what players have paid in a store. This one is for trying things out, and takes play money.</summary>
public sealed class Store(GameWorld world, ServerOptions options, PlayMoney money, PackageSale sale, OfferSales offers, PurchaseBonus bonus)
{
    public StoreGetProductsMessage.Response ProductsFor(PlayerRequest player)
    {
        var store = world.Economy.Store;
        return new()
        {
            IsOpen = options.TestStore, Currency = store.Currency, CurrencySign = store.CurrencySign, Purse = money.Left(player),
            Prices = options.TestStore ? store.Prices.Concat(Trials()).Concat(offers.PricesFor(player)).ToDictionary() : [],
        };
    }

    /// <summary>They cost what the subscription costs that follows them.</summary>
    IEnumerable<KeyValuePair<string, decimal>> Trials() => world.Config.SubscriptionsConfig.Where(offer => offer.TrialId.Length > 0)
        .Select(offer => KeyValuePair.Create(offer.TrialId, world.Economy.Store.Prices[offer.Id]));

    public void Buy(PlayerRequest player, string product)
    {
        if (!ProductsFor(player).Prices.TryGetValue(product, out var price)) throw new RequestRefused(ServerError.BAD_REQUEST, "The store does not sell this.");
        var isTrial = player.Config.SubscriptionsConfig.Exists(offer => offer.TrialId == product);
        if (player.Config.SubscriptionsConfig.Find(offer => offer.Id == product || offer.TrialId == product) is { } offer) Subscribe(player, offer, product);
        else if (player.Config.PackagesConfig.Find(package => package.Id == product) is { } package)
        {
            if (package.Section == PassLevels.Section) PassLevels.Unlock(player, package.Id);
            sale.Give(player, package);
        }
        else offers.Give(player, OfferSales.Find<InAppPurchasePackage>(player, product) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This is not sold now."));
        if (isTrial) return; // who only tries has bought nothing
        if (!money.Pay(player, price)) throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "You have too little play money left for this.");
        bonus.Give(player);
    }

    void Subscribe(PlayerRequest player, InAppPurchaseSubscription offer, string id)
    {
        var subscriptions = player.State.Subscriptions;
        if (subscriptions.IsUpgradeable(offer.Id) || subscriptions.IsUpgradeable(offer.TrialId))
            throw new RequestRefused(ServerError.BAD_REQUEST, "You have this subscription.");
        if (subscriptions.HasBetter(player.Config.SubscriptionsConfig, offer.Id))
            throw new RequestRefused(ServerError.BAD_REQUEST, "You have a better subscription.");
        var isTrial = id == offer.TrialId;
        if (isTrial && subscriptions.AllItemsEnumerable.Any(other => other.Status != SubscriptionStatus.UNDEFINED))
            throw new RequestRefused(ServerError.BAD_REQUEST, "Only the first subscription begins with a present.");
        Prime.Subscribe(player, id, isTrial ? world.Economy.Store.TrialDays : world.Economy.Store.SubscriptionDays);
    }

    public static void EndSubscription(PlayerRequest player, string id)
    {
        if (player.State.Subscriptions.GetStatus(id) != SubscriptionStatus.ACTIVE)
            throw new RequestRefused(ServerError.BAD_REQUEST, "This subscription does not go on anyway.");
        player.ChangeItem(s => s.Subscriptions, id).Status = SubscriptionStatus.CANCELLED;
    }
}
