using Thornvale.Client.Services.Shop;
using Thornvale.Shop.Shop.Items;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Shop.Purchase;

/// <summary>What follows a click on an offer: a question, unless it is free or plain, and the purchase.</summary>
public sealed class ShopPurchaseService(WindowStack windows, MarketBuyPackageMessage marketBuyPackageMessage, PurchaseService store,
    SubscriptionManagement management, NotEnoughResources resources, Gamestate gamestate, ItemLooks looks, DetailCards cards,
    LocalizationManager texts, ToastManager2 toasts, AnalyticsManager analytics)
{
    /// <returns>Why it could not be bought. Changing one's mind is no failure.</returns>
    public async Task<Result> OnBuy(ShopItemBase item)
    {
        if (item.IsSoldOut)
        {
            toasts.Show(new Toast { Description = "shop.offer.limit_achieved" });
            return Result.Ok;
        }
        bool isGroup = item.GroupId.Length > 0, asks = isGroup || (item.Package is MarketPackage ? !item.IsFree : item.Package.Items.Count > 1);
        if (asks)
        {
            ReportInfo(item, ShopInfoAction.View);
            if (!(isGroup ? await ChooseColor(item) : await Confirm(item)))
            {
                ReportInfo(item, ShopInfoAction.Close);
                return Result.Ok;
            }
        }
        return item.Package is MarketPackage package ? await BuyInGame(item, package) : await BuyForMoney(item);
    }

    async Task<bool> Confirm(ShopItemBase item) =>
        await windows.Ask(CreateQuestion(item)) == ConfirmWindow2.ActionType.OPTION_2;

    /// <summary>Shows what is in the package, and what the player has of what it costs.</summary>
    public GenericContentWindow CreateQuestion(ShopItemBase item)
    {
        var (items, look) = (item.Package.Items, new ItemLook(item.OfferId, item.Package.Items is [var first, ..] ? looks.Of(first).Rarity : default));
        var (name, package) = (LocalizationHelper.ShopOfferName(item.OfferId), item.Package as MarketPackage);
        return new(windows)
        {
            Title = "shop.group_window.title",
            Content = items is [var only]
                ? cards.Of(only) with { Name = name, Look = look with { Amount = looks.Of(only).Amount } }
                : new DetailCard(name) { Look = look, Contents = items },
            Timer = package == null ? null : () =>
                texts.GetText("shop.group_window.owned", package.CurrencyItem, texts.FormatAsNumber(gamestate.GameItems.GetAmount(package.CurrencyItem))),
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = package == null
                ? new() { Label = item.PriceFormatted(texts), Appearance = ButtonConfig.AppearanceType.PURCHASE }
                : ButtonConfigHelper.Buy(new(package.Cost, package.CurrencyItem)),
        };
    }

    async Task<bool> ChooseColor(ShopItemBase item)
    {
        var chosen = await windows.Ask(new ShopSelectColorWindow(windows, item));
        if (string.IsNullOrEmpty(chosen)) return false;
        item.SelectedPackageIndex = item.Packages.FindIndex(package => package.Id == chosen);
        return true;
    }

    async Task<Result> BuyInGame(ShopItemBase item, MarketPackage package)
    {
        if (!await resources.Covers(new(package.Cost, package.CurrencyItem), package.Id)) return Result.Ok;
        if (package.Id is "free_bronze_scroll" or "free_silver_scroll") analytics.Send(analytics.ShopEvents.FreeScroll(ShopAction.Claim, package.Id));
        else ReportPurchase(item, ShopAction.View, "CONFIRMED_BY_USER");
        var answer = await marketBuyPackageMessage.DecideAsync(new() { packageId = package.Id });
        ReportPurchase(item, ShopAction.Buy, answer.Success ? "SUCCESS" : "PAYMENT_FAILED");
        return answer;
    }

    async Task<Result> BuyForMoney(ShopItemBase item)
    {
        ReportPurchase(item, ShopAction.View, "CONFIRMED_BY_USER");
        var answer = await store.Buy(item.Package.Id);
        ReportPurchase(item, ShopAction.Buy, PurchaseService.StatusOf(answer));
        return answer;
    }

    /// <summary>One that waits is taken up again on the store's own page.</summary>
    public async Task<Result> Subscribe(ShopSubscriptionItem item)
    {
        if (item.Status is ShopSubscriptionItem.StatusType.PAUSED or ShopSubscriptionItem.StatusType.ON_HOLD)
        {
            Report(ShopAction.View, "REDIRECT");
            return await management.Open();
        }
        Report(ShopAction.View, "CONFIRMED_BY_USER");
        var answer = await store.Buy(item.PurchaseId);
        if (!answer.Data) Report(ShopAction.Buy, PurchaseService.StatusOf(answer));
        return answer;

        void Report(ShopAction action, string status)
        {
            var product = store.Find(item.PurchaseId);
            analytics.Send(analytics.ShopEvents.ShopBuy(action, "prime", item.PurchaseId, "1", FormattableString.Invariant($"{product?.Price}"),
                ShopBuyCurrency.Real_money, status, "Main", product?.CurrencyCode, item.PurchaseId, item.PurchaseId));
        }
    }

    void ReportInfo(ShopItemBase item, ShopInfoAction action)
    {
        var (price, currency, code, promotion, series) = Describe(item);
        analytics.Send(analytics.ShopEvents.ShopInfo(action, item.Package.Section, $"{item.Package.Items.Count}", price, currency, code, "Main", item.Package.Items,
            item.Package.Id, promotion, series));
    }

    void ReportPurchase(ShopItemBase item, ShopAction action, string status)
    {
        var (price, currency, code, promotion, series) = Describe(item);
        var amount = item.Package is { Section: "gems" or "coins", Items: [var first, ..] } ? first.Amount : 1;
        analytics.Send(analytics.ShopEvents.ShopBuy(action, item.Package.Section, item.Package.Id, $"{amount}", price, currency, status,
            "Main", code, promotion, series));
    }

    /// <summary>What no promotion offers is named by its package.</summary>
    (string Price, ShopBuyCurrency Currency, string Code, string Promotion, string Series) Describe(ShopItemBase item)
    {
        var (id, promotion) = (item.Package.Id, gamestate.ActiveCrmPromotions.GetCrmPromotion(item.Package.Id));
        var series = string.IsNullOrEmpty(promotion?.PromotionSeriesId) ? id : promotion.PromotionSeriesId;
        return item.Package is MarketPackage package
            ? ($"{package.Cost}", ShopBuyCurrency.Hard_currency, "", promotion == null ? id : $"{promotion.PromotionId}", series)
            : (FormattableString.Invariant($"{item.Product?.Price}"), ShopBuyCurrency.Real_money, item.Product?.CurrencyCode ?? "",
                promotion == null ? id : $"{promotion.PromotionId}", series);
    }
}
