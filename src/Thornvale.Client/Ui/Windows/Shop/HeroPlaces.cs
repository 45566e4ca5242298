using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Components;
using Thornvale.Client.Ui.Framework;
using static Thornvale.Client.Analytics.ShopEvents;
using Action = Thornvale.Client.Analytics.GamePreparationEvents.HeroesStorageAction;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Sells more room for heroes, in the collection or in a storage.</summary>
public sealed class HeroPlaces(HeroCollectionService heroes, WindowStack windowStack, NotEnoughResources resources,
    CurrencyPanel2 currencies, LocalizationManager texts, AnalyticsManager analytics)
{
    /// <param name="storageIndex">0 is the collection.</param>
    /// <param name="source">Where the player was asked.</param>
    public async Task<Result> Expand(int storageIndex, ShopBuySource source = ShopBuySource.Collection_buy)
    {
        if (heroes.GetNextCollectionExtension(storageIndex) is not { } extension) return Result.Ok;
        var (inStorage, before) = (source == ShopBuySource.Storage_buy, heroes.GetCapacity(storageIndex));
        var places = heroes.GetNextCollectionExpandSize(storageIndex) - before;
        Report(Action.View);
        if (inStorage) ReportOffer(ShopAction.View, extension.MaxSlots, soft: false, success: true);
        var answer = await Ask(extension, storageIndex);
        if (answer == ConfirmWindow2.ActionType.DEFAULT_CLOSE) return Result.Ok;
        var soft = answer == ConfirmWindow2.ActionType.OPTION_2;
        Price price = soft ? new(extension.cost.SoftCurrency, "coin") : new(extension.cost.HardCurrency, "gold");
        if (!await resources.Covers(price, "heroes_slots")) return Result.Ok;
        Report(soft ? Action.Buy_Soft : Action.Buy_Hard);
        var bought = await heroes.ExpandStorage(soft, storageIndex);
        if (inStorage || !soft) ReportOffer(ShopAction.Buy, inStorage ? places : extension.MaxSlots, soft, bought.Success);
        return bought;

        void Report(Action action) => analytics.Send(analytics.GamePreparationEvents.HeroesStorageSlotsBuy(action, before, storageIndex));

        void ReportOffer(ShopAction action, int slots, bool soft, bool success) => analytics.Send(analytics.ShopEvents.ShopBuy(action,
            inStorage ? "storage" : "collection", "slots", $"{slots}", $"{(soft ? extension.cost.SoftCurrency : extension.cost.HardCurrency)}",
            soft ? ShopBuyCurrency.SOFT_CURRENCY : ShopBuyCurrency.Hard_currency, success ? "SUCCESS" : "ERROR", $"{source}", "", "", ""));
    }

    /// <summary>For gems or for coins. Meanwhile the player sees what he has of both.</summary>
    async Task<ConfirmWindow2.ActionType> Ask(SlotsExtenstion extension, int storageIndex)
    {
        var place = storageIndex == 0 ? "collection" : "storage";
        using var lit = currencies.Light(CurrencyType.COIN, CurrencyType.GOLD);
        return await windowStack.Ask(new ConfirmWindow2(windowStack)
        {
            Title = $"heroes.expand_{place}.title",
            Message = $"heroes.expand_{place}.description",
            MessageParameters = [texts.FormatAsNumber(heroes.GetNextCollectionExpandSize(storageIndex))],
            Option1 = ButtonConfigHelper.BuyHard(extension.cost.HardCurrency),
            Option2 = ButtonConfigHelper.BuySoft(extension.cost.SoftCurrency),
        });
    }
}
