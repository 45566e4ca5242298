using System.Numerics;

namespace Thornvale.Stage;

public enum ScrollEdge
{
    /// <summary>The content can be pulled over its end and springs back.</summary>
    Elastic,
    /// <summary>The content stops at its end.</summary>
    Stop,
    /// <summary>The content goes wherever it is pulled.</summary>
    None,
}

/// <summary>
/// Shows a part of its content, which the player drags, throws or turns with the wheel. The content is the element with
/// id="content". It clips what it does not show, and lets badges overhang at its other sides.
/// </summary>
public sealed class ScrollView : Component, IUpdate, IPointerDown, IBeginDrag, IDrag, IEndDrag, IScroll
{
    const float Deceleration = .135f, SpringSpeed = 12, Notch = 160;

    [SceneField] RectTransform _content = null!;
    [SceneField(Optional = true)] ScrollBar? _bar = null, _horizontalBar = null;
    Vector2 _velocity, _grip, _start, _last, _goal;
    bool _dragging;
    ScrollView? _outer;
    ScrollShade? _shade;
    Tween? _tween;

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public ScrollEdge Edge { get; set; }
    /// <summary>Goes on for a while after it is let go.</summary>
    public bool Inertia { get; set; } = true;
    /// <summary>Comes to rest with a child of the content in its middle.</summary>
    public bool Snap { get; set; }
    /// <summary>Content that is smaller than the view stands in the middle, not in the upper left corner.</summary>
    public bool Centered { get; set; }
    public RectTransform Content { get => _content; set => _content = value; }
    public Vector2 Velocity { get => _velocity; set => _velocity = value; }
    /// <summary>The content moved, by the player or by code.</summary>
    public event Action? Moved;

    /// <summary>0 to 1 on each axis: (0, 1) shows the upper left end of the content.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (content, view) = (ContentBox, Rect.Local);
            float Part(int axis) => content.Size.At(axis) > view.Size.At(axis) ? (view.Min - content.Min).At(axis) / (content.Size - view.Size).At(axis) : axis;
            return new(Part(0), Part(1));
        }
        set => Shift(DistanceTo(value)); // with all that was just put in
    }

    /// <summary>The content's box in the view's own space.</summary>
    Box ContentBox
    {
        get
        {
            var box = _content.Local;
            var (min, size) = (_content.LocalPosition + box.Min * _content.Scale, box.Size * _content.Scale);
            if (Centered) // as if it filled the view
            {
                var room = Vector2.Max(default, Rect.Local.Size - size);
                (min, size) = (min - room / 2, size + room);
            }
            return new(min.X, min.Y, size.X, size.Y);
        }
    }

    Vector2 DistanceTo(Vector2 normalized)
    {
        _content.Object.LayoutNow();
        var (content, view) = (ContentBox, Rect.Local);
        var below = new Vector2(0, Math.Max(0, view.H - content.H)); // a small content stands above
        return OnAxes(view.Min + below - Vector2.Max(default, content.Size - view.Size) * normalized - content.Min);
    }

    Vector2 OnAxes(Vector2 v) => new(Horizontal ? v.X : 0, Vertical ? v.Y : 0);

    /// <summary>Glides to a place; see <see cref="NormalizedPosition"/>.</summary>
    public Tween ScrollTo(Vector2 normalized, float seconds = .3f) => Glide(DistanceTo(normalized), seconds);

    /// <summary>Brings an object of the content into the middle, as far as the ends allow.</summary>
    public Tween ScrollTo(RectTransform item, float seconds = .3f)
    {
        _content.Object.LayoutNow();
        var way = OnAxes(Rect.Local.Center - Rect.ToLocal(item.ToWorld(item.Local.Center)));
        return Glide(way + Correction(way), seconds);
    }

    public void StopMoving()
    {
        _tween?.Kill();
        _velocity = default;
    }

    Tween Glide(Vector2 way, float seconds)
    {
        StopMoving();
        _goal = _content.AnchoredPosition + way;
        return _tween = _content.MoveTo(_goal, seconds).Ease(Eases.OutCubic).Unscaled();
    }

    protected override void Awake()
    {
        if (Object.Get<Mask>() == null) Object.Add(new Mask { ClipX = Horizontal, ClipY = Vertical });
        if (Object.Get<Graphic>() == null) Object.Add<HitArea>();
        if (Horizontal || !Vertical) return;
        var shade = new SceneObject("shade", Object);
        shade.Rect.Fill();
        shade.Add(new LayoutElement { Ignore = true });
        _shade = shade.Add<ScrollShade>();
    }

    protected override void OnDisable()
    {
        StopMoving();
        _dragging = false;
    }

    void Shift(Vector2 way) => _content.AnchoredPosition += way;

    /// <summary>The way back for a content that has gone over its end, after one more step.</summary>
    Vector2 Correction(Vector2 step)
    {
        if (Edge == ScrollEdge.None) return default;
        var (content, view) = (ContentBox, Rect.Local);
        float x = Math.Max(content.W, view.W), y = Math.Max(content.H, view.H);
        float left = content.X + step.X - view.X, top = view.Y + view.H - (content.Y + content.H + step.Y);
        return OnAxes(new(left > 0 ? -left : left + x < view.W ? view.W - left - x : 0, top > 0 ? top : top + y < view.H ? top + y - view.H : 0));
    }

    public void OnPointerDown(PointerEvent e) => StopMoving();

    public void OnBeginDrag(PointerEvent e)
    {
        // A row in a list leaves the other direction to the list.
        var way = e.Position - e.PressPosition;
        bool sideways = MathF.Abs(way.X) > MathF.Abs(way.Y);
        _outer = sideways ? Horizontal ? null : Outer() : Vertical ? null : Outer();
        if (_outer != null) { _outer.OnBeginDrag(e); return; }
        StopMoving();
        (_dragging, _grip, _start) = (true, Rect.ToLocal(e.PressPosition), _content.AnchoredPosition);
    }

    ScrollView? Outer() => Object.Parent?.GetInParents<ScrollView>();
    bool CanScroll(int axis) => ContentBox.Size.At(axis) > Rect.Size.At(axis);

    public void OnDrag(PointerEvent e)
    {
        if (_outer != null) { _outer.OnDrag(e); return; }
        if (!_dragging) return;
        var way = OnAxes(_start + Rect.ToLocal(e.Position) - _grip - _content.AnchoredPosition);
        var back = Correction(way);
        way += back;
        if (Edge == ScrollEdge.Elastic) way -= new Vector2(Rubber(back.X, Rect.Size.X), Rubber(back.Y, Rect.Size.Y));
        Shift(way);
    }

    /// <summary>The further it is pulled over its end, the heavier it goes.</summary>
    static float Rubber(float over, float size) => size <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * .55f / size + 1)) * size * MathF.Sign(over);

    public void OnEndDrag(PointerEvent e)
    {
        if (_outer != null) { _outer.OnEndDrag(e); _outer = null; return; }
        _dragging = false;
        if (Snap) SnapToChild();
    }

    void SnapToChild()
    {
        var middle = Rect.Local.Center - OnAxes(_velocity) * .2f;
        float Distance(SceneObject child) => OnAxes(Rect.ToLocal(child.Rect.ToWorld(child.Rect.Local.Center)) - middle).LengthSquared();
        var nearest = _content.Object.Children.Where(c => c.ActiveSelf).MinBy(Distance);
        if (nearest != null) ScrollTo(nearest.Rect, .25f);
    }

    public void OnScroll(PointerEvent e)
    {
        // The usual wheel belongs to the list that a row stands in; alone the row takes it.
        if (!Vertical && e.Scroll.X == 0 && Outer() is { Vertical: true } list && list.CanScroll(1))
        {
            list.OnScroll(e);
            return;
        }
        var way = OnAxes(Vertical ? new(-e.Scroll.X, -e.Scroll.Y) : new(e.Scroll.Y - e.Scroll.X, 0)) * Notch;
        if (_tween is { Running: true }) way += _goal - _content.AnchoredPosition;
        way += Correction(way);
        if (way.LengthSquared() < 1) Outer()?.OnScroll(e); else Glide(way, .15f);
    }

    public void Update(float dt)
    {
        dt = Game.Loop.UnscaledDelta;
        if (dt <= 0) return;
        if (_dragging) _velocity = Vector2.Lerp(_velocity, (_content.AnchoredPosition - _last) / dt, Math.Min(1, dt * 10));
        else if (_tween is not { Running: true }) Coast(dt);
        if (_content.AnchoredPosition != _last) Moved?.Invoke();
        _last = _content.AnchoredPosition;
        var (at, view, content) = (NormalizedPosition, Rect.Size, ContentBox.Size);
        _bar?.Show(this, view.Y / Math.Max(1, content.Y), at.Y);
        _horizontalBar?.Show(this, view.X / Math.Max(1, content.X), at.X);
        _shade?.Show((content.Y - view.Y) * (1 - at.Y), (content.Y - view.Y) * at.Y);
    }

    void Coast(float dt)
    {
        var back = Correction(default);
        if (back != default)
        {
            _velocity = default;
            Shift(back.LengthSquared() < .25f || Edge == ScrollEdge.Stop ? back : back * Math.Min(1, dt * SpringSpeed));
            return;
        }
        if (!Inertia || _velocity.LengthSquared() < 100) { _velocity = default; return; }
        _velocity *= MathF.Pow(Deceleration, dt);
        var way = _velocity * dt;
        Shift(Edge == ScrollEdge.Stop ? way + Correction(way) : way);
    }
}
