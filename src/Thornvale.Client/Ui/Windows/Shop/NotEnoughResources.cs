using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells that something costs more than the player has, and offers the shop, if that can help.</summary>
public sealed class NotEnoughResources(WindowStack windowStack, NavigationManager navigationManager, ShopShelves shelves, Gamestate gamestate, ItemLooks looks,
    LocalizationManager texts, AnalyticsManager analytics, ApplicationNavigation navigation)
{
    public bool CanPay(Price price) => gamestate.GameItems.CanPay(price);

    /// <summary>Whether the shop has some of it now. Otherwise it has to be earned.</summary>
    public bool IsSold(string currency) => navigationManager.Exists(ApplicationFeatures.SHOP) && shelves.Has(currency);

    /// <summary>Whether the player can pay. Who can't is offered the page of the shop that sells the currency.</summary>
    public async Task<bool> Covers(Price price, string windowId)
    {
        if (CanPay(price)) return true;
        if (!await Ask(price, windowId)) return false;
        await windowStack.Clear(); // whoever asked may be a window
        navigation.OpenShop(ShopShelves.PageOf(price.CurrencyItem) ?? ShopSceneParameters.Mode.DEFAULT);
        return false;
    }

    /// <param name="windowId">Which place asks, for the statistics of the game.</param>
    /// <returns>Whether the player wants to go to the shop, which the caller opens.</returns>
    public async Task<bool> Ask(Price price, string windowId)
    {
        void Report(ShopEvents.NotEnoughCurrencyAction action) => analytics.Send(analytics.ShopEvents.NotEnoughCurrency(action, windowId, price.CurrencyItem));
        Report(ShopEvents.NotEnoughCurrencyAction.View);
        bool hasShop = IsSold(price.CurrencyItem);
        bool shop = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "less_resource_window.title",
            Content = new DetailCard(LocalizationHelper.GameItemName(price.CurrencyItem))
            {
                Look = looks.Of(price.CurrencyItem) with { Amount = texts.FormatAsShortNumber(price.Cost) },
                Note = texts.GetText("less_resource_window.missing", texts.FormatAsNumber(price.Cost - gamestate.GameItems.GetAmount(price.CurrencyItem))),
                Description = texts.GetText(hasShop ? "less_resource_window.description" : "less_resource_window.description.no_shop"),
            },
            Option1 = hasShop ? ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel") : ButtonConfigHelper.Ok("window.button.ok"),
            Option2 = hasShop ? new() { Label = "global.buttons.go_to_shop", Appearance = ButtonConfig.AppearanceType.PURCHASE } : null,
        }) == ConfirmWindow2.ActionType.OPTION_2;
        Report(shop ? ShopEvents.NotEnoughCurrencyAction.GoToShop : ShopEvents.NotEnoughCurrencyAction.Cancel);
        return shop;
    }
}
