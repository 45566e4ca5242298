namespace Thornvale.Shop;

/// <summary>The questions before a purchase on a market. Whoever agrees can pay.</summary>
public sealed class MarketWindowHelper(WindowStack windowStack, CreatureWindowManager creatureWindows, DetailCards cards,
    NotEnoughResources notEnough, Gamestate gamestate, GameConfig config, LocalizationManager texts)
{
    const string Location = CreatureWindowLocation.MARKET;

    public async Task<bool> AskToUnlock(Price price)
    {
        var question = ConfirmWindow2.Create(windowStack, "market.unlock_slot_window.title", "market.unlock_slot.description", Cancel,
            ButtonConfigHelper.Buy(price, "market.item.buy"));
        return await windowStack.Ask(question) == ConfirmWindow2.ActionType.OPTION_2 && await notEnough.Covers(price, Location);
    }

    /// <param name="refresher">Takes the offer back when its goods may be gone.</param>
    public async Task<bool> AskToBuy(MarketSlotItem slot, IComponentRefresher refresher) =>
        await Ask(slot, refresher) == ConfirmWindow2.ActionType.OPTION_2 && await notEnough.Covers(slot.Cost, Location);

    static ButtonConfig Cancel => ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel");

    Task<ConfirmWindow2.ActionType> Ask(MarketSlotItem slot, IComponentRefresher refresher)
    {
        var buy = ButtonConfigHelper.Buy(slot.Cost, "market.item.buy");
        buy.Enabled = notEnough.CanPay(slot.Cost) || notEnough.IsSold(slot.Cost.CurrencyItem);
        if (slot.Category == GameItemCategory.HERO) return creatureWindows.OpenBuyHeroWindow(slot.ItemName, buy, Cancel, Location, refresher);
        return windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = LocalizationHelper.GenericTooltipLabel(texts, config.GameItemsConfig.GetType(slot.Item.Name)),
            Content = cards.Of(slot.Item), Refresher = refresher, Option1 = Cancel, Option2 = buy,
            Message = buy.Enabled ? "market.item.owned" : "market.item.not_enough",
            MessageParameters = [texts.FormatAsNumber(gamestate.GameItems.GetAmount(slot.Cost.CurrencyItem)),
                texts.GetText(LocalizationHelper.GameItemName(slot.Cost.CurrencyItem))],
        });
    }
}
