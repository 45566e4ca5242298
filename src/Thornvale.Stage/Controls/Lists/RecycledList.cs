using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// Shows content of any length with objects for what is in sight only; they are used again while the player scrolls. It makes
/// itself a <see cref="ScrollView"/>, unless it has one. With scrolls="false" it is as large as its content and can stand in a
/// row of another list. Set views once, then give the items whenever they change: the player stays where he was, and wholly
/// other content begins at its beginning.
/// </summary>
public abstract class RecycledList : Component, IUpdate
{
    /// <summary>Units beyond the edge that are ready before the player sees them.</summary>
    const float Ahead = 150;
    /// <summary>Units before its end in which a list still follows it.</summary>
    const float Near = 200;

    readonly List<ListItem> _leaving = [];
    List<ListItem> _items = [];
    Dictionary<object, ListItem> _byKey = [];
    IListViews? _views;
    Box[] _places = [];
    (Vector2 Min, Vector2 Max) _window;
    Vector2 _room, _view, _size;
    Tween? _following;
    bool _stale;

    /// <summary>Whether the content moves in a window of its own.</summary>
    public bool Scrolls { get; set; } = true;
    /// <summary>Scrolls sideways.</summary>
    public bool Horizontal { get; set; }
    public Sides Padding { get; set; }
    /// <summary>Where short content stands in the view.</summary>
    public Align Align { get; set; } = Align.TopLeft;
    /// <summary>Stays at its end when items are added there, unless the player has scrolled away. Wholly other content begins there, too.</summary>
    public bool FollowEnd { get; set; }

    /// <summary>Items come, go and move before the player's eyes.</summary>
    public bool Animated { get; set; } = true;
    /// <summary>How far from its place a new item begins.</summary>
    public Vector2 ShowOffset { get; set; } = new(0, -40);
    public float ShowTime { get; set; } = .25f;
    /// <summary>Each new item begins so much later than the one before it.</summary>
    public float ShowDelay { get; set; } = .04f;
    public float HideTime { get; set; } = .15f;
    public float MoveTime { get; set; } = .3f;

    /// <summary>There when the list scrolls by itself.</summary>
    public ScrollView? ScrollView => Scrolls ? _scrollView ??= Object.Get<ScrollView>() ?? AddScrollView() : null;
    ScrollView? _scrollView;
    public int Count => _items.Count;
    /// <summary>The room that all items take.</summary>
    public Vector2 ContentSize => _size;
    /// <summary>What they leave of the view, along the list.</summary>
    public float FreeRoom => Math.Max(0, (View - _size).At(Main));
    public RectTransform Content => ScrollView?.Content ?? Rect;

    /// <summary>Finds the places of all items, from the content's upper left corner and y up, and returns the size of the content.</summary>
    /// <param name="room">The content's size now; the list keeps it across the way that it scrolls.</param>
    protected abstract Vector2 Arrange(Vector2 room, IReadOnlyList<object> items, Span<Box> places);

    ScrollView AddScrollView()
    {
        var content = new SceneObject("content", Object);
        (content.Rect.AnchorMin, content.Rect.AnchorMax) = Horizontal ? (default, new Vector2(0, 1)) : (new Vector2(0, 1), Vector2.One);
        content.Rect.Pivot = new(0, 1);
        content.Rect.SizeDelta = default;
        return Object.Add(new ScrollView { Content = content.Rect, Horizontal = Horizontal, Vertical = !Horizontal });
    }

    protected override void OnEnable() => _stale = true;
    protected override void OnDestroy() => Clear();

    /// <summary>Who shows the items, for as long as the list lives. For presenters and templates there are shorter ways.</summary>
    public void SetViews(IListViews views)
    {
        if (_views != null) throw new InvalidOperationException($"{this} has views already, and would keep those that are not in use");
        _views = views;
    }

    /// <summary>Shows each item by a component of one template.</summary>
    public void SetViews<TView, TItem>(Template template, Action<TView, TItem> show) where TView : Component =>
        SetViews(new PooledViews<TView, TItem>(template, Object, show));

    /// <param name="key">Tells an item again when the list is given anew. Each key may come once.</param>
    public void SetContent<T>(IReadOnlyList<T> items, Func<T, object> key) where T : notnull
    {
        var views = _views ?? throw new InvalidOperationException($"{this} has no views");
        var byKey = new Dictionary<object, ListItem>(items.Count);
        foreach (var item in items)
        {
            object k = key(item);
            if (!byKey.TryAdd(k, _byKey.GetValueOrDefault(k) ?? new(k, item))) throw new ArgumentException($"two items have the key '{k}'", nameof(items));
        }
        bool isOther = !_items.Exists(item => byKey.ContainsKey(item.Key)), atEnd = FollowEnd && (isOther || IsAtEnd);
        foreach (var gone in _items) if (!byKey.ContainsKey(gone.Key)) Remove(gone, views);
        (_byKey, _items) = (byKey, [.. byKey.Values]);
        foreach (var (index, now) in items.Index())
        {
            var item = _items[index];
            object before = item.Model;
            if (before.GetType() != now.GetType()) item.Release(views); // what it has become looks different
            item.Model = now;
            if (item.View != null) views.Refresh(item.View, before, now);
        }
        Place(glide: Animated && ActiveAndEnabled);
        if (atEnd) Follow();
        else if (isOther) ShowFirst();
        if (ActiveAndEnabled) Reveal();
    }

    /// <summary>Takes everything away at once.</summary>
    public void Clear()
    {
        foreach (var item in _items.Concat(_leaving)) item.Release(_views!);
        _items.Clear();
        _leaving.Clear();
        _byKey.Clear();
        _stale = true;
    }

    /// <summary>What shows this item now; nothing while it is out of sight.</summary>
    public RectTransform? GetView(object key) => _byKey.GetValueOrDefault(key)?.View;

    /// <summary>Does something with all that is in sight.</summary>
    public void ForEachView(Action<object, RectTransform> action)
    {
        foreach (var item in _items.ToArray()) if (item.View != null) action(item.Model, item.View);
    }

    /// <summary>Shows its beginning, as the player expects it of another order or choice.</summary>
    public void ShowFirst()
    {
        if (ScrollView is { } scroll) ScrollTo(scroll, new(0, 1), 0);
    }

    /// <summary>Brings an item into the middle, as far as the ends allow.</summary>
    public void ScrollTo(object key, float seconds = 0)
    {
        if (ScrollView is not { } scroll || !_byKey.TryGetValue(key, out var item)) return;
        if (_stale) Place(glide: false);
        var over = Vector2.Max(_size - scroll.Rect.Size, new(.001f));
        var hidden = (item.Place.Center * new Vector2(1, -1) - scroll.Rect.Size / 2) / over; // the part that lies before the view
        ScrollTo(scroll, Vector2.Clamp(new(hidden.X, 1 - hidden.Y), default, Vector2.One), seconds);
    }

    /// <summary>Where an item stands, up from the upper edge; nothing for one that isn't there.</summary>
    protected Box? PlaceOf(object key)
    {
        if (_stale) Place(glide: false);
        return _byKey.GetValueOrDefault(key)?.Place;
    }

    Tween? ScrollTo(ScrollView scroll, Vector2 normalized, float seconds)
    {
        if (seconds > 0) return scroll.ScrollTo(normalized, seconds);
        scroll.StopMoving();
        scroll.NormalizedPosition = normalized;
        if (ActiveAndEnabled) Reveal();
        return null;
    }

    /// <summary>Or on its way there.</summary>
    bool IsAtEnd => _following is { Running: true } || ScrollView is { } scroll
        && (_items.Count == 0 || (Horizontal ? 1 - scroll.NormalizedPosition.X : scroll.NormalizedPosition.Y) * (_size - scroll.Rect.Size).At(Main) <= Near);

    void Follow() => _following = ScrollTo(ScrollView!, Horizontal ? new(1, 1) : default, Animated && _items.Exists(item => !item.New) ? MoveTime : 0);

    int Main => Horizontal ? 0 : 1;
    Vector2 View => (ScrollView?.Rect ?? Rect).Size;

    void Remove(ListItem item, IListViews views)
    {
        if (!Animated || item.View == null || !ActiveAndEnabled)
        {
            item.Release(views);
            return;
        }
        _leaving.Add(item);
        item.Fade(show: false, HideTime, done: () =>
        {
            _leaving.Remove(item);
            item.Release(views);
        });
    }

    /// <summary>Asks all places anew.</summary>
    void Place(bool glide)
    {
        _stale = false;
        _room = Content.Size;
        if (_places.Length < _items.Count) _places = new Box[Math.Max(_items.Count, _places.Length * 2)];
        var places = _places.AsSpan(0, _items.Count);
        _size = Arrange(_room, _items.ConvertAll(static item => item.Model), places);
        var view = _view = View;
        var free = ScrollView == null ? default : Vector2.Max(default, view - _size).With(1 - Main, 0);
        var lead = free * (Align.Anchor() - new Vector2(0, 1)); // down from the top
        Content.SetSize(_room.With(Main, Math.Max(_size.At(Main), free == default ? 0 : view.At(Main))));
        for (int i = 0; i < places.Length; i++) Move(_items[i], places[i] with { X = places[i].X + lead.X, Y = places[i].Y + lead.Y }, glide, view);
        _room = Content.Size;
        _window = default;
    }

    void Move(ListItem item, Box place, bool glide, Vector2 view)
    {
        if (item.Place == place) return;
        var way = item.Place.Min - place.Min;
        item.Place = place;
        if (item.View == null)
        {
            // It comes from out of sight, but not from further away than it takes to see that.
            if (glide && !item.New && Sees(place, 0) && _views is { } views)
            {
                item.Put(views.Show(item.Model), Content.Object);
                item.Glide(Vector2.Clamp(way, -view, view), MoveTime);
            }
        }
        else if (glide) item.Glide(item.Distance, MoveTime);
        else item.Jump();
    }

    public void Update(float dt)
    {
        if (_stale || Content.Size.At(1 - Main) != _room.At(1 - Main) || Scrolls && View != _view) Place(glide: false);
        Reveal();
    }

    /// <summary>Brings the views in line with what the windows around the list let through.</summary>
    void Reveal()
    {
        var window = Window();
        if (window == _window || _views is not { } views) return;
        _window = window;
        float delay = 0;
        for (int i = 0; i < _items.Count; i++)
        {
            var item = _items[i];
            if (item.View == null)
            {
                if (!Sees(item.Place, Ahead)) continue;
                item.Put(views.Show(item.Model), Content.Object);
                if (item.New && Animated) Appear(item, ref delay);
            }
            else if (!item.Moving && !Sees(item.Place, 2 * Ahead)) item.Release(views);
        }
        foreach (var item in _items) item.New = false;
    }

    void Appear(ListItem item, ref float delay)
    {
        if (!Sees(item.Place, 0)) return;
        item.Fade(show: true, ShowTime, delay);
        item.Glide(ShowOffset, ShowTime, delay);
        delay += ShowDelay;
    }

    bool Sees(Box place, float beyond) =>
        place.X + place.W > _window.Min.X - beyond && place.X < _window.Max.X + beyond
        && place.Y + place.H > _window.Min.Y - beyond && place.Y < _window.Max.Y + beyond;

    /// <summary>What all scroll views around the list show, from the content's upper left corner.</summary>
    (Vector2 Min, Vector2 Max) Window()
    {
        Vector2 min = new(float.NegativeInfinity), max = new(float.PositiveInfinity);
        var corner = new Vector2(Content.Local.X, Content.Local.Y + Content.Local.H);
        for (var scroll = Object.GetInParents<ScrollView>(); scroll != null; scroll = scroll.Object.Parent?.GetInParents<ScrollView>())
        {
            var box = scroll.Rect.Local;
            min = Vector2.Max(min, Content.ToLocal(scroll.Rect.ToWorld(box.Min)) - corner);
            max = Vector2.Min(max, Content.ToLocal(scroll.Rect.ToWorld(box.Max)) - corner);
        }
        return (min, max);
    }
}
