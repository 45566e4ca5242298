using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>The goods of one market. It does one thing after the other, and asks for new goods when it is time.</summary>
public sealed class MarketContentPanel(MarketKind kind, Gamestate gamestate, MarketService service, MarketSlots slots, MarketWindowHelper windows,
    ToastMessageCreator toasts, EquipmentObtainAnalyticHelper equipmentObtained, AnalyticsManager analytics, ProcessingPanelHelper processing)
    : IComponentRefresher
{
    const int LongestPause = 60;

    Task _request = Task.CompletedTask;
    int _pause = 1;
    long _nextRefresh;

    public event Action? OnChange;
    /// <summary>The player has bought what was in this slot.</summary>
    public event Action<int>? OnPurchase;
    /// <summary>What was on offer before may be gone.</summary>
    public event Action? ComponentRefreshed;

    public MarketKind Kind => kind;
    public IReadOnlyList<MarketSlotItem> Slots { get; private set; } = [];
    /// <summary>When all slots without a time of their own have new goods; 0 when there are none.</summary>
    public long ResetTimestamp { get; private set; }
    /// <summary>New goods come by themselves.</summary>
    public bool IsRefreshing { get; private set; }

    string Store => GamePreparationEvents.Store.GetAnalyticsStoreFromMarketId(kind.Id);

    /// <summary>Reads the market anew. Another answer may have brought new goods before this one asked for them.</summary>
    public void Update()
    {
        var before = Slots;
        if (kind.Id == CustomMarket.CUSTOM_MARKET) Slots = [.. slots.Read(gamestate.CustomMarket)];
        else if (gamestate.Markets.GetItem(kind.Id) is { } market)
        {
            Slots = [.. slots.Read(market)];
            ResetTimestamp = Slots.All(slot => slot.Limit > 0) ? 0 : market.ResetTimestamp;
        }
        if (!before.Select(Offer).SequenceEqual(Slots.Select(Offer))) ComponentRefreshed?.Invoke();
        OnChange?.Invoke();

        static (int, string, Price) Offer(MarketSlotItem slot) => (slot.Id, slot.ItemName, slot.Cost);
    }

    public Task<Result> SlotClicked(MarketSlotItem slot) => slot.State switch
    {
        MarketSlotState.OPEN => Buy(slot),
        MarketSlotState.CLOSED when slot.UnlockCost != null => Unlock(slot),
        _ => Task.FromResult(Result.Ok),
    };

    /// <summary>Other goods before their time.</summary>
    public Task<Result> Restock()
    {
        ComponentRefreshed?.Invoke();
        return Pay(() => service.RefreshMarket(kind.Id));
    }

    async Task<Result> Unlock(MarketSlotItem slot)
    {
        if (slot.UnlockCost is not { } price || !await windows.AskToUnlock(price)) return Result.Ok;
        return await Pay(() =>
        {
            analytics.Send(analytics.GamePreparationEvents.MarketSlotBought(slot.Id));
            return service.UnlockSlot(kind.Id, slot.Id);
        });
    }

    async Task<Result> Buy(MarketSlotItem slot)
    {
        Report(GamePreparationEvents.ItemBuyAction.VIEW, slot);
        if (!await windows.AskToBuy(slot, this)) return Result.Ok;
        var purchase = await Pay(() =>
        {
            Report(GamePreparationEvents.ItemBuyAction.BUY, slot);
            return service.BuyItem(kind.Id, slot.Id, slot.ItemName);
        });
        if (purchase is not { Success: true, Data: { } bought }) return purchase;
        equipmentObtained.Send(bought, kind.Id);
        toasts.CreateRewardAddToast(bought);
        OnPurchase?.Invoke(slot.Id);
        return purchase;
    }

    /// <summary>A server that has nothing new yet is asked ever less often.</summary>
    public void RefreshWhenDue(long now)
    {
        if (!Slots.Any(slot => IsDue(slot.Renewal)) && !IsDue(ResetTimestamp)) (_pause, _nextRefresh) = (1, 0);
        else if (now >= _nextRefresh && _request.IsCompleted)
        {
            (_nextRefresh, _pause) = (now + _pause, Math.Min(_pause * 2, LongestPause));
            ComponentRefreshed?.Invoke();
            Refresh().Forget();
        }

        bool IsDue(long time) => time > 0 && time <= now;
    }

    async Task Refresh()
    {
        SetRefreshing(true);
        try { await Request(service.EnterMarket); }
        finally { SetRefreshing(false); }
    }

    void SetRefreshing(bool refreshing)
    {
        IsRefreshing = refreshing;
        OnChange?.Invoke();
    }

    Task<T> Pay<T>(Func<Task<T>> send) => processing.During(() => Request(send));

    /// <summary>Waits for what is on its way already.</summary>
    async Task<T> Request<T>(Func<Task<T>> send)
    {
        var before = _request;
        var done = new TaskCompletionSource();
        _request = done.Task;
        try
        {
            await before;
            return await send();
        }
        finally
        {
            done.SetResult();
        }
    }

    void Report(string action, MarketSlotItem slot) =>
        analytics.Send(analytics.GamePreparationEvents.MarketItemBought(action, slot.Category.ToString(), slot.ItemName, slot.Cost.Cost, Store));
}
