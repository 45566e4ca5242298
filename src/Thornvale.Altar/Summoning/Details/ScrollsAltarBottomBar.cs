using System.Globalization;
using Thornvale.Altar.Summoning.Shards;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Summoning;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Altar.Summoning.Details;

/// <summary>What the player can do with what lies on the altar: open it, open ten, or buy another one.</summary>
public sealed class ScrollsAltarBottomBar : SelectableModelBase, IChanges
{
    const int Many = ScrollsService.MULTIPLE_SCROLLS_COUNT;

    readonly Summon _summon;
    readonly SummonRoom _room;
    readonly ScrollsService _scrolls;
    readonly ScrollsBoostService _boosts;
    readonly NotEnoughResources _resources;
    readonly DetailCards _cards;
    readonly WindowStack _windowStack;
    readonly ApplicationNavigation _navigation;
    readonly AnalyticsManager _analytics;
    readonly SignalBus _signals;
    readonly ShardActions _shards;
    readonly CustomButton _open, _openMany, _buy, _shop, _sell;

    public ScrollsAltarBottomBar(Summon summon, SummonRoom room, ScrollsService scrolls, ScrollsBoostService boosts, NotEnoughResources resources,
        ShardActions shards, DetailCards cards, WindowStack windowStack, ApplicationNavigation navigation, AnalyticsManager analytics, SignalBus signals)
    {
        (_summon, _room, _scrolls, _boosts, _resources, _shards, _cards) = (summon, room, scrolls, boosts, resources, shards, cards);
        (_windowStack, _navigation, _analytics, _signals) = (windowStack, navigation, analytics, signals);
        _open = new(() => Open(1), new() { DoubleLine = true }, () => _shards.TellWhatIsMissing(Item.Id));
        _openMany = new(() => Open(Many), new() { Label = "scroll_screen.buttons.summon_multiple", DoubleLine = true });
        _buy = new(Buy, ButtonConfigHelper.Buy(default, "scroll_screen.buttons.buy_and_summon"));
        _shop = new(GoToShop, ButtonConfigHelper.Buy(default, "scroll_screen.buttons.buy"));
        _sell = new(() => _shards.Sell(Item.Id), ButtonConfigHelper.Buy(default, "selling_shards.sell_button.sell_button"));
        Bar = new("Altar", navigation, analytics, _open, _openMany, _buy, _shop, _sell)
        {
            Leaving = () => analytics.Send(analytics.PortalEvents.ScrollAfterOpenAction(Item.Id, "back")),
        };
    }

    public event Action? OnChange;

    public CustomActionBottomBar Bar { get; }
    public AltarItem Item { get; private set; } = null!;
    public int Amount => Item.Amount();
    public OpenScrollStage Stage => _summon.Stage;

    /// <summary>Of a legend the player may choose one of two.</summary>
    public bool ShowBlessing { get; private set; }

    /// <summary>What makes this scroll better now.</summary>
    public ScrollBoostType Boost { get; private set; }

    public void Setup(AltarItem item)
    {
        Item = item;
        UpdateState();
    }

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(UpdateState));
        _summon.Changed += UpdateState;
        DisposeOnDeselect(new GenericDisposable(() => _summon.Changed -= UpdateState));
        UpdateState();
    }

    void UpdateState()
    {
        var (sold, canOpen) = (!string.IsNullOrEmpty(Item.BuyCost.CurrencyItem), Item.CanOpen());
        Set(_open, canOpen || Item.IsShard, Item.OpenCost);
        _open.Config.Label = Item.IsShard ? "scroll_screen.buttons.unlock" : "scroll_screen.buttons.summon";
        _open.Config.Enabled = canOpen;
        Set(_openMany, !Item.OpensSingly && !Item.IsShard && Amount >= Many, new(Item.OpenCost.Cost * Many, Item.OpenCost.CurrencyItem));
        Set(_buy, !Item.IsShard && Amount == 0 && sold, Item.BuyCost);
        Set(_shop, !Item.IsShard && Amount == 0 && !sold && Item.InShop, default);
        Set(_sell, Item.IsShard && _shards.AreSold(Item.Id), default);
        _sell.Config.Enabled = Amount > 0;
        Boost = canOpen || _buy.Config.Visible ? _boosts.GetBoostTypeForScroll(Item.Id) : ScrollBoostType.UNDEFINED;
        ShowBlessing = (canOpen || _buy.Config.Visible) && _scrolls.IsScrollLegendBlessed(Item.Id, Boost);
        Bar.NotifyChanges();
        OnChange?.Invoke();
    }

    static void Set(CustomButton button, bool visible, Price price) =>
        (button.Config.Visible, button.Config.Price, button.Config.Currency) = (visible, price.Cost, price.CurrencyItem ?? "");

    Task<Result> Open(int amount)
    {
        Report(amount == 1 ? "open_single" : "open_10");
        return Run(new(Item.OpenCost.Cost * amount, Item.OpenCost.CurrencyItem), amount, () =>
        {
            _analytics.Send(_analytics.PortalEvents.ScrollAfterOpenAction(Item.Id, "claim"));
            return Item.IsShard ? _summon.UseShards(Item.Id) : _summon.Open(Item.Id, amount);
        });
    }

    async Task<Result> Buy()
    {
        Report("buy");
        var source = Stage == OpenScrollStage.RESULTS ? ShopBuySource.Portal_quick_buy : ShopBuySource.Popup_portal;
        return await Run(Item.BuyCost, 1, async () =>
        {
            if (!await Confirm()) return Result.Ok;
            var bought = await _summon.Buy(Item.Id);
            _analytics.Send(_analytics.ShopEvents.ShopBuy(ShopAction.Buy, "scrolls", Item.Id, "1", Item.BuyCost.Cost.ToString(CultureInfo.InvariantCulture),
                ShopBuyCurrency.Hard_currency, bought.Success ? "SUCCESS" : "ERROR", $"{source}", null, "", ""));
            return bought;
        });
    }

    /// <summary>Shows once more what it is, and what it costs.</summary>
    async Task<bool> Confirm()
    {
        var answer = await _windowStack.Ask(new GenericContentWindow(_windowStack)
        {
            Title = "tooltip.scroll.label",
            Content = _cards.Of(new GameItem { Name = Item.Id }),
            Option1 = ButtonConfigHelper.EmptyCancel("global.confirm_window.cancel"),
            Option2 = ButtonConfigHelper.Buy(Item.BuyCost, "scroll_screen.buttons.buy_and_summon"),
        });
        var bought = answer == ConfirmWindow2.ActionType.OPTION_2;
        _analytics.Send(_analytics.PortalEvents.ScrollPopupAction(Item.Id, bought ? "buy" : "cancel"));
        return bought;
    }

    /// <summary>If the player can pay, and the heroes find a place.</summary>
    async Task<Result> Run(Price price, int heroes, Func<Task<Result>> summon)
    {
        if (!Item.IsShard && !await _resources.Covers(price, "SCROLL_SUMMON")) return Result.Ok;
        return await _room.Check(heroes) ? await summon() : Result.Ok;
    }

    Task GoToShop()
    {
        Report("go_to_shop");
        _navigation.OpenShop(Item.Id == "scroll_platinum" ? ShopSceneParameters.Mode.PLATINUM_SCROLL : ShopSceneParameters.Mode.DEFAULT);
        return Task.CompletedTask;
    }

    void Report(string action) => _analytics.Send(Stage == OpenScrollStage.RESULTS
        ? _analytics.PortalEvents.ScrollAfterOpenAction(Item.Id, action) : _analytics.PortalEvents.ScrollDetailsAction(Item.Id, action));
}
