using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>The stall with a tab for each market. Below it other goods can be asked for, where the market has any.</summary>
public sealed class MarketPanel : SelectableModelBase, IChanges
{
    readonly MarketService _service;
    readonly Gamestate _gamestate;
    readonly SignalBus _signals;
    readonly NotEnoughResources _notEnough;
    readonly AnalyticsManager _analytics;
    readonly IServerClock _clock;
    readonly BackButtonManager _back;
    readonly MarketContentPanel[] _markets;
    readonly CustomButton _refresh;

    public MarketPanel(Func<MarketKind, MarketContentPanel> markets, MarketService service, Gamestate gamestate, SignalBus signals, NotEnoughResources notEnough,
        ApplicationNavigation navigation, AnalyticsManager analytics, WebContent help, IServerClock clock, BackButtonManager back)
    {
        (_service, _gamestate, _signals, _notEnough, _analytics, _clock, _back, Help) = (service, gamestate, signals, notEnough, analytics, clock, back, help);
        help.SetTargetContent(WebViewHelpContent.MARKET);
        _markets = [.. MarketKind.All.Select(markets)];
        foreach (var market in _markets) market.OnChange += () => Follow(market);
        _refresh = new(RefreshMarket, new() { Label = "market.refresh.title" });
        BottomBar = new(ApplicationFeatures.MARKET, navigation, analytics, _refresh);
        TabBar = new(TabClicked, MarketKind.All.Select(market => market.Label));
    }

    /// <summary>Another tab is shown.</summary>
    public event Action? TabChanged;
    /// <summary>Something about the market that is shown.</summary>
    public event Action? OnChange;

    public WebContent Help { get; }
    public GenericTabBar TabBar { get; }
    public CustomActionBottomBar BottomBar { get; }
    public MarketPanelTab CurrentTab { get; private set; }
    public MarketContentPanel Market => _markets.First(market => market.Kind.Tab == CurrentTab);

    /// <summary>When all of the market's goods change; 0 when each slot has its own time, or the player need not wait.</summary>
    public long ResetTimestamp => _service.ShowsFreeRefresh(Market.Kind) ? 0 : Market.ResetTimestamp;

    public override void Selected()
    {
        DisposeOnDeselect(_signals.Subscribe<OnGamestateChangedSignal>(UpdateState));
        DisposeOnDeselect(_clock.Subscribe(now => Market.RefreshWhenDue(now)));
        UpdateState();
    }

    /// <summary>Who comes back later finds the tab that he has left.</summary>
    void TabClicked(int index)
    {
        SwitchTab(MarketKind.All[index].Tab);
        _back.SetActiveFeature(ApplicationFeatures.MARKET, new MarketSceneParameters { TabId = CurrentTab });
    }

    /// <summary>One that is not there leads to the player's own market.</summary>
    public void SwitchTab(MarketPanelTab tab)
    {
        CurrentTab = MarketKind.All.Any(market => market.Tab == tab && _service.IsVisible(market)) ? tab : MarketPanelTab.PLAYER_MARKET;
        UpdateState();
        TabChanged?.Invoke();
    }

    void UpdateState()
    {
        Market.Update();
        if (_service.HasNews(Market.Kind)) _service.RemoveNews(Market.Kind);
        foreach (var (button, market) in TabBar.Buttons.Zip(MarketKind.All))
            (button.Visible, button.Notification) = (_service.IsVisible(market), _service.HasNews(market));
        TabBar.SelectTab(Array.IndexOf(_markets, Market));
    }

    void Follow(MarketContentPanel market)
    {
        if (market != Market) return;
        ShowRefresh();
        OnChange?.Invoke();
    }

    void ShowRefresh()
    {
        var price = _gamestate.Markets.GetItem(Market.Kind.Id)?.RefreshCost ?? default;
        (_refresh.Config.Visible, _refresh.Config.Enabled) = (_service.ShouldShowRefreshButton(Market.Kind), !Market.IsRefreshing);
        (_refresh.Config.Price, _refresh.Config.Currency) = (price.Cost, price.CurrencyItem ?? "");
        _refresh.FreeUses = _service.ShowsFreeRefresh(Market.Kind)
            ? [$"{_service.GetAvailableMarketRefreshAmount()}", $"{_service.GetFreeMarketRefreshBonusAmount()}"] : null;
        BottomBar.NotifyChanges();
    }

    async Task<Result> RefreshMarket()
    {
        var market = Market;
        var isFree = market.Kind.Id == Markets.PLAYER_MARKET && _service.IsFreeRefreshAvailable();
        if (!isFree && _gamestate.Markets.GetItem(market.Kind.Id) is { } state && !await _notEnough.Covers(state.RefreshCost, "MARKET")) return Result.Ok;
        _analytics.Send(_analytics.GamePreparationEvents.MarketRefresh(GamePreparationEvents.Store.GetAnalyticsStoreFromMarketId(market.Kind.Id), isFree));
        return await market.Restock();
    }
}
