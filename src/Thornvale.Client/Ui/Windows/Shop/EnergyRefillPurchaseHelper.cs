using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Sells energy and tickets to who has run out of them, and tells when the next ones come for free.</summary>
public sealed class EnergyRefillPurchaseHelper(WindowStack windowStack, Gamestate gamestate, GameConfig config, IServerClock clock, ItemLooks looks,
    LocalizationManager texts, NotEnoughResources notEnoughResources, BuyPackageService packages, AnalyticsManager analytics)
{
    public enum RefillAction
    {
        /// <summary>There is nothing to sell.</summary>
        NONE,
        REFILL,
        /// <summary>The player has changed his mind, or has gone to the shop for gems.</summary>
        CANCEL,
    }

    const string Energy = "default_energy", Ticket = "pvp_ticket";

    public Task<RefillAction> ShowEnergyRefillAsync(ShopEvents.EnergyBuySource source) => Show("energy_refill", Energy, "no_energy_dialog", () =>
    {
        var timers = gamestate.Regenerators;
        return gamestate.GameItems.GetAmount(Energy) >= timers.GetMaxAmountOfRegeneratedGameItem(Energy) ? null : timers.GetNextRegeneratedGameItemTime(Energy);
    }, action => analytics.ShopEvents.EnergyBuy(action, source));

    /// <param name="getRefillTimestamp">When the next free tickets come, in server seconds; 0 when nobody knows.</param>
    public Task<RefillAction> ShowPvpTicketRefillAsync(Func<long> getRefillTimestamp, ShopEvents.EnergyBuySource source) =>
        Show("pvp_ticket_1", Ticket, "no_pvp_ticket_dialog",
            () => gamestate.GameItems.GetAmount(Ticket) >= config.PvpBattleConfig.MaxTicketsAmount ? null : getRefillTimestamp(),
            action => analytics.ShopEvents.TokenBuy(action, source));

    /// <returns>The cost in the package's currency; 0 when the shop does not have it.</returns>
    public int MarketRefillCost(string packageId) => Find(packageId)?.Cost ?? 0;

    /// <summary>Buys without asking, as runs of many battles do.</summary>
    /// <returns>A failure when the player cannot pay.</returns>
    public Task<Result> BuyMarketRefill(string packageId) => packages.InternalBuyAction(Find(packageId) ?? new() { Id = packageId });

    MarketPackage? Find(string packageId) => config.MarketPackagesConfig.Find(package => package.Id == packageId);

    async Task<RefillAction> Show(string packageId, string item, string dialog, Func<long?> next, Func<ShopEvents.ShopAction, AnalyticsEvent> report)
    {
        if (Find(packageId) is not { } package) return RefillAction.NONE;
        var price = new Price(package.Cost, package.CurrencyItem);
        analytics.Send(report(ShopEvents.ShopAction.View));
        // Also whoever can't pay sees when the next one comes by itself.
        bool buys = await windowStack.Ask(Offer(package, price, item, dialog, next)) == ConfirmWindow2.ActionType.OPTION_2;
        analytics.Send(report(buys ? ShopEvents.ShopAction.Buy : ShopEvents.ShopAction.Cancel));
        if (!buys) return RefillAction.CANCEL;
        if (!await notEnoughResources.Covers(price, packageId)) return RefillAction.CANCEL;
        var purchase = await BuyMarketRefill(packageId);
        if (purchase.Success) return RefillAction.REFILL;
        await WindowsHelper.PushErrorWindow(windowStack, purchase.Error);
        return RefillAction.CANCEL;
    }

    GenericContentWindow Offer(MarketPackage package, Price price, string item, string dialog, Func<long?> next) => new(windowStack)
    {
        Title = $"{dialog}.title",
        Content = new DetailCard(LocalizationHelper.GameItemName(item))
        {
            Look = looks.Of(item) with { Amount = texts.FormatAsNumber(package.Items.Count == 1 ? package.Items[0].Amount : 1, withSign: true) },
            Description = texts.GetText($"{dialog}.description"),
        },
        Timer = () => next() switch
        {
            null => texts.GetText($"{dialog}.confirm_renewal"),
            0 => "",
            { } time => texts.GetText($"{dialog}.another_renewal", texts.FormatAsTimer((int)Math.Max(0, time - clock.CurrentServerTime), 3)),
        },
        Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
        Option2 = ButtonConfigHelper.Buy(price),
    };
}
