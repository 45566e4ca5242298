namespace Thornvale.Shop;

public sealed class MarketPanelPresenter : PanelBase<MarketPanel>
{
    [SceneField] GenericTabBarPresenter _tabBar = null!;
    [SceneField] WebContentPresenter _help = null!;
    [SceneField] Template _shelf = null!;
    [SceneField] RectTransform _shelves = null!;
    [SceneField] ScrollView _scroll = null!;
    [SceneField] LocalizableText _resetTimer = null!;
    [SceneField] SceneObject _loading = null!;
    [Inject] LocalizationManager _texts = null!;
    [Inject] IServerClock _clock = null!;
    readonly List<MarketShelf> _rows = [];
    MarketContentPanel? _shown;

    public override void Initialize()
    {
        RegisterPresenter(model => model.TabBar, _tabBar);
        RegisterPresenter(model => model.Help, _help);
    }

    protected override void BindModel()
    {
        Follow(Model, Refresh);
        DisposeOnUnbind(_clock.Subscribe(Tick));
    }

    protected override void UnbindModel() => Watch(null);

    void Refresh()
    {
        var market = Model.Market;
        if (market != _shown) _scroll.NormalizedPosition = new(0, 1);
        Watch(market);
        MarketSlotItem[][] shelves = [.. market.Slots.Chunk(MarketShelf.Places)];
        while (_rows.Count < Math.Max(1, shelves.Length)) _rows.Add(_shelf.Instantiate<MarketShelf>(_shelves.Object));
        foreach (var (index, row) in _rows.Index())
        {
            row.Object.SetActive(index == 0 || index < shelves.Length);
            row.Show(market, shelves.ElementAtOrDefault(index) ?? []);
        }
        _loading.SetActive(market.IsRefreshing);
        Tick(_clock.CurrentServerTime);
    }

    void Watch(MarketContentPanel? market)
    {
        if (_shown != null) _shown.OnPurchase -= Celebrate;
        _shown = market;
        if (market != null) market.OnPurchase += Celebrate;
    }

    void Celebrate(int slot) => _rows.ForEach(row => row.Celebrate(slot));

    void Tick(long now)
    {
        var left = Model.ResetTimestamp - now;
        _resetTimer.Object.SetActive(left > 0 && !Model.Market.IsRefreshing);
        if (left > 0) _resetTimer.SetParameters([_texts.FormatAsTimer(left, 3)]);
        foreach (var row in _rows) row.Tick(now);
    }
}
