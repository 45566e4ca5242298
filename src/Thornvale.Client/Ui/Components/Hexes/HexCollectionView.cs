using System.Numerics;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// The content of a scroll view: tiles on a grid of hexagons, with rows from bottom to top. It is as large as the map. Tiles that are new rise ring by ring
/// around <see cref="Center"/>.
/// </summary>
public sealed class HexCollectionView : Component
{
    const float RingDelay = .1f, RiseTime = .5f, RiseFrom = -100;

    readonly Dictionary<HexKey, RectTransform> _items = [];
    Vector2 _low;

    /// <summary>Of one hexagon.</summary>
    public float ItemWidth { get; set; } = 194;
    public float ItemHeight { get; set; } = 202;
    /// <summary>Free room around the map, in tiles.</summary>
    public float Margin { get; set; }
    public float ExtraTopMargin { get; set; }
    public float ExtraBottomMargin { get; set; }
    public Axial Center { get; set; }

    public IReadOnlyDictionary<HexKey, RectTransform> Items => _items;
    public RectTransform? GetItem(HexKey key) => _items.GetValueOrDefault(key);

    /// <summary>Keeps the tiles whose keys are still there, and makes those that are new. Lower rows lie above higher ones.</summary>
    public void Refresh(IEnumerable<HexKey> keys, Func<HexKey, RectTransform> create)
    {
        var wanted = keys.OrderByDescending(key => key.Coords.R).ToArray();
        foreach (var gone in _items.Keys.Except(wanted).ToArray()) Remove(gone);
        if (wanted.Length == 0) return;
        Measure(wanted);
        for (var i = 0; i < wanted.Length; i++)
        {
            if (!_items.ContainsKey(wanted[i])) Add(wanted[i], create(wanted[i]));
            _items[wanted[i]].Object.SiblingIndex = i;
        }
    }

    public void Clear()
    {
        foreach (var key in _items.Keys.ToArray()) Remove(key);
    }

    /// <summary>The centre of a tile, from the content's lower left corner.</summary>
    public Vector2 GetHexPosition(Axial axial) =>
        (axial.GetVector2() - _low + new Vector2(.5f + Margin, .5f + Margin + ExtraBottomMargin)) * new Vector2(ItemWidth, ItemHeight);

    void Measure(HexKey[] keys)
    {
        var places = keys.Select(key => key.Coords.GetVector2()).ToArray();
        _low = places.Aggregate(Vector2.Min);
        var high = places.Aggregate(Vector2.Max);
        Rect.SetSize((high - _low + new Vector2(1 + 2 * Margin, 1 + 2 * Margin + ExtraTopMargin + ExtraBottomMargin)) * new Vector2(ItemWidth, ItemHeight));
    }

    void Add(HexKey key, RectTransform item)
    {
        _items.Add(key, item);
        item.AnchorMin = item.AnchorMax = default;
        var place = item.AnchoredPosition = GetHexPosition(key.Coords);
        var delay = (HexKey.Distance(key.Coords, Center) + 1) * RingDelay;
        item.MoveTo(place, RiseTime).From(place + new Vector2(0, RiseFrom)).Ease(Eases.OutBack).Delay(delay);
        (item.Object.Get<CanvasGroup>() ?? item.Object.Add<CanvasGroup>()).FadeTo(1, RiseTime).From(0).Delay(delay);
    }

    void Remove(HexKey key)
    {
        if (_items.Remove(key, out var item)) item.Object.Destroy();
    }
}
