using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Guilds.War;

/// <summary>Sells one kind of goods for the next war. They belong to the guild, and it pays.</summary>
public sealed class GuildWarBattleItemsTab(IWarGoods goods, GuildWarService war, GuildsService guilds, WindowStack windowStack,
    ToastManager2 toasts, ItemLooks looks, LocalizationManager texts, AnalyticsManager analytics) : SelectableModelBase, IChanges
{
    public event Action? OnChange;

    /// <summary>Leads to where members give coins.</summary>
    public Action GoToBank { get; set; } = () => { };
    public IReadOnlyList<WarGood> Items { get; private set; } = [];
    public int TotalCount => goods.TotalCount;
    public int TotalLimit => goods.TotalLimit;
    public int LimitPerKind => goods.LimitPerKind;
    public bool CanBuy => goods.CanBuy;
    public int Step => goods.Step;
    public string TitleIds => $"guild_war.buy_window.header_{goods.Kind}";
    public string DescriptionIds => $"guild_war.{goods.Kind}.{(goods.CanBuy ? "can_buy" : goods.HasPermission ? "cannot_buy_war" : "cannot_buy_perm")}_description";

    /// <summary>What the sheep behind the counter says, who has tried them.</summary>
    public string TesterIds => $"guild_war.{goods.Kind}.tester";

    public string NameOf(WarGood item) => $"guild_war.{goods.Kind}.{item.Id}.name";

    public override void Selected()
    {
        DisposeOnDeselect(war.SubscribeForChanges(Refresh));
        Refresh();
    }

    void Refresh()
    {
        Items = [.. goods.Items];
        OnChange?.Invoke();
    }

    /// <summary>Sells some of them, or only tells about them.</summary>
    public async Task Open(WarGood item)
    {
        Report(GuildWarEvents.BuyAction.View, item, 1);
        var left = Math.Min(goods.TotalLimit - goods.TotalCount, goods.LimitPerKind - item.Amount);
        if (goods.CanBuy && !item.IsLocked && left > 0) await windowStack.Push(new GuildWarBuyItemWindow(windowStack, this, item, Describe(item), left));
        else
            await windowStack.Push(new GenericContentWindow(windowStack)
            {
                Title = TitleIds, Content = Describe(item, isFull: left <= 0), Option2 = ButtonConfigHelper.Ok("window.button.ok"),
            });
    }

    public async Task<Result> Unlock(WarGood item)
    {
        var answer = await windowStack.Ask(new ConfirmWindow2(windowStack)
        {
            Title = "guild_war.store.unlock_slot_window.title",
            Message = "guild_war.store.unlock_slot.description", MessageParameters = [texts.GetText(NameOf(item))],
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Buy(item.CostToUnlock, "guild_war.store.item.buy"),
        });
        var isStillLocked = goods.Items.Any(good => good.Id == item.Id && good.IsLocked); // others may have opened it meanwhile
        if (answer != ConfirmWindow2.ActionType.OPTION_2 || !isStillLocked) return Result.Ok;
        if (goods.CheckUnlock(item.Id) == UnlockAvailability.AVAILABLE) return await goods.Unlock(item.Id);
        await OfferBank(item.CostToUnlock);
        return Result.Ok;
    }

    public BuyAvailability Check(WarGood item, int amount) => goods.Check(item.Id, amount);

    /// <returns>Whether they are bought. Where not, the player has heard why.</returns>
    public async Task<Result<bool>> Buy(WarGood item, int amount)
    {
        switch (Check(item, amount))
        {
            case BuyAvailability.NOT_ENOUGH_CURRENCY: return new(await OfferBank(item.Cost with { Cost = item.Cost.Cost * amount }));
            case BuyAvailability.LIMIT_REACHED:
                toasts.Show(new Toast { Description = "guild_war.machine_limit_reached.toast" });
                return new(false);
            case not BuyAvailability.AVAILABLE: return new(false);
        }
        var bought = await goods.Buy(item.Id, amount);
        if (!bought.Success) return new(bought.Error);
        goods.PlaySound(item.Id);
        Report(GuildWarEvents.BuyAction.Buy, item, amount);
        toasts.Show(new Toast { Description = $"guild_war.{goods.Kind}.buy_toast", DescriptionParameters = [texts.FormatAsNumber(amount)] });
        return new(true);
    }

    /// <returns>Whether the player goes there.</returns>
    async Task<bool> OfferBank(Price price)
    {
        var answer = await windowStack.Ask(new GenericContentWindow(windowStack)
        {
            Title = "less_resource_window.title",
            Content = new DetailCard(LocalizationHelper.GameItemName(price.CurrencyItem))
            {
                Look = looks.Of(price.CurrencyItem) with { Amount = texts.FormatAsShortNumber(price.Cost) },
                Note = texts.GetText("less_resource_window.missing", texts.FormatAsNumber(price.Cost - guilds.GetItemAmount(price.CurrencyItem))),
                Description = texts.GetText("guild_war.not_enough.description"),
            },
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"), Option2 = ButtonConfigHelper.Default("guild_war.not_enough.to_bank"),
        });
        if (answer != ConfirmWindow2.ActionType.OPTION_2) return false;
        GoToBank();
        return true;
    }

    DetailCard Describe(WarGood item, bool isFull = false) => new(NameOf(item))
    {
        Look = new(AssetPaths.ItemIcon(item.Icon)), Description = texts.GetText($"guild_war.{goods.Kind}.{item.Id}.description"),
        Note = texts.GetText(isFull ? "guild_war.store.full" : "guild_war.store.owned", texts.FormatAsScope(item.Amount, goods.LimitPerKind)),
    };

    void Report(GuildWarEvents.BuyAction action, WarGood item, int amount) =>
        analytics.Send(analytics.GuildWarEvents.BuyGuildWarItemEvent(
            war.CurrentWarId, action, goods.ReportedAs, war.CurrentPhase, item.Id, item.Cost.Cost * amount, amount));
}
