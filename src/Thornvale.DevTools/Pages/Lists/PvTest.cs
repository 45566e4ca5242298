namespace Thornvale.DevTools;

/// <summary>A page that tries a recycled list by keys: its items come, go, move and change. The log tells what the list asks for.</summary>
public sealed class PvTest : Component, IListViews
{
    static readonly string[] SampleTexts =
    [
        "duppu sruppu short",
        "lorem ipsum duppu sruppu long text asdas fkjdsdhfk ewhj rekjdas kjdaskjfrwk hjkjaskjas",
        "lorem ipsum duppu sruppu long text",
        "plea das lkdae kljdae kljdaeljkaes kljfas fas kljfa klje dkla klaew klaew kljaew klaewd j  jewde kldaew aew kljaewdaj dlwkjawkl dawkldjew kljdewkl daewklj dlew aj",
    ];

    [SceneField] RecycledList _poolableView = null!;
    [SceneField] RectTransform _viewport = null!;
    [SceneField] Template _item = null!;
    [SceneField] DebugKeys _keys = null!;
    /// <summary>With it the rows are as high as their texts, which it measures.</summary>
    [SceneField(Optional = true)] PsvTestItemPresenter? _template = null;
    Pool<PsvTestItemPresenter> _itemPool = null!;
    List<PvTestItem> _testItems = [];

    protected override void Awake()
    {
        _itemPool = new(_item, Object);
        _poolableView.SetViews(this);
        if (_poolableView is RecycledGrid)
        {
            _keys.Add(Key.D1, "Red ones", () => Show(_testItems.FindAll(item => item.Group == 0)));
            _keys.Add(Key.D2, "No yellow ones", () => Show(_testItems.FindAll(item => item.Group != 1)));
        }
        _keys.Add(Key.Q, "Clear", _poolableView.Clear);
        _keys.Add(Key.W, "Add one", Add);
        _keys.Add(Key.E, "Eleven", () => Replace([.. Enumerable.Range(1, 11).Select(id => Item(id, Random.Shared.Next(3)))]));
        _keys.Add(Key.R, "Take one", TakeOne);
        _keys.Add(Key.F, "Four, 3 first", () => Replace([Item(1, 0), Item(3, 1), Item(2, 2), Item(4, 0)]));
        _keys.Add(Key.D, "Four, 2 changed", () => Replace([Item(1, 0), Item(2, 2, "Item 2 Other"), Item(3, 2), Item(4, 0)]));
        if (_template != null && _poolableView is RecycledRows rows)
        {
            rows.LengthOf = item => _template.QueryHeight(((PvTestItem)item).Data, rows.Content.Size.X);
            _keys.Add(Key.S, "Four, long first", () => Replace([new(1, SampleTexts[3], 0), new(2, SampleTexts[3], 2), new(3, SampleTexts[0], 2), new(4, SampleTexts[0], 0)]));
        }
        _keys.AddSizes(_viewport);
    }

    PvTestItem Item(int id, int group, string? text = null) => new(id, _template != null ? SampleTexts[(id - 1) % SampleTexts.Length] : text ?? $"Item {id}", group);

    void Add()
    {
        var id = FreeIds.Next(id => _testItems.Exists(item => item.Id == id));
        _testItems.Add(new(id, _template != null ? SampleTexts[id % SampleTexts.Length] : $"Rnd text {id}", Random.Shared.Next(3)));
        Show(_testItems);
    }

    void TakeOne()
    {
        if (_testItems.Count > 0) _testItems.RemoveAt(Random.Shared.Next(_testItems.Count));
        Show(_testItems);
    }

    void Replace(List<PvTestItem> items) => Show(_testItems = items);

    void Show(List<PvTestItem> items) => _poolableView.SetContent(items, item => item.Id);

    RectTransform IListViews.Show(object item)
    {
        Log($"Spawn {item}");
        var view = _itemPool.Take(Object);
        view.Setup((PvTestItem)item);
        return view.Rect;
    }

    void IListViews.Refresh(RectTransform view, object before, object now)
    {
        if (before.Equals(now)) return;
        Log($"UpdateElement {now}");
        view.Object.Get<PsvTestItemPresenter>()!.Refresh((PvTestItem)now);
    }

    void IListViews.Release(RectTransform view, object item) => _itemPool.Return(view.Object.Get<PsvTestItemPresenter>()!);

    void Log(string what)
    {
        if (_poolableView.Animated) Game.Log.Info(what);
    }
}
