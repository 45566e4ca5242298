namespace Thornvale.Shop;

/// <summary>Nine places for goods. Where nothing stands, the cat may lie.</summary>
public sealed class MarketShelf : Component
{
    public const int Places = 9;

    [SceneField] RectTransform _places = null!;
    [SceneField] Template _place = null!;
    [SceneField] SceneObject _cat = null!;
    readonly List<MarketSlotView> _slots = [];

    public void Show(MarketContentPanel market, MarketSlotItem[] slots)
    {
        while (_slots.Count < Places) _slots.Add(_place.Instantiate<MarketSlotView>(_places.Object));
        foreach (var (index, view) in _slots.Index()) view.Show(market, slots.ElementAtOrDefault(index), delay: index * .04f);
        _cat.SetActive(slots.Length < Places);
    }

    public void Tick(long now) => _slots.ForEach(slot => slot.Tick(now));
    public void Celebrate(int id) => _slots.Find(slot => slot.Id == id)?.Celebrate();
}
