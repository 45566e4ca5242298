using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A part of the tree flattened into what it draws, the lowest first.</summary>
sealed class DrawList(SortingLayers layers, Action<Graphic, Exception> failed)
{
    /// <summary>What the objects above pass on.</summary>
    struct State
    {
        public float Alpha;
        public bool Input, InCanvas, AllInside, Lit;
        public SKRectI Clip;
        public Mask? Shape;
    }

    /// <summary>The items of one sorted group; they are gathered in one go and put in order afterwards.</summary>
    struct Segment
    {
        public SceneObject Root;
        /// <summary>What made it; the first one has none.</summary>
        public Canvas? Canvas;
        public State State;
        public int Layer, Order, Index, From, To;
    }

    readonly List<Segment> _segments = new();
    DrawItem[] _items = new DrawItem[256], _spare = [];
    Matrix3x2 _view;
    SceneObject? _lit;

    public int Count { get; private set; }
    public ref DrawItem this[int i] => ref _items[i];
    public ReadOnlySpan<DrawItem> Items => _items.AsSpan(0, Count);

    /// <summary>Starts a new list. The matrix leads from the world to pixels.</summary>
    /// <param name="lit">Is drawn brighter, with all that is below it.</param>
    public void Begin(in Matrix3x2 view, SceneObject? lit = null)
    {
        Array.Clear(_items, 0, Count); // else the graphics of ended screens would stay in memory
        Count = 0;
        _segments.Clear();
        (_view, _lit) = (view, lit);
    }

    public void Add(SceneObject root, SKRectI screen) =>
        _segments.Add(new() { Root = root, Layer = layers.Order(SortingLayers.Default), State = new() { Alpha = 1, Input = true, Clip = screen } });

    public void End()
    {
        bool sorted = true;
        for (int i = 0; i < _segments.Count; i++) // the walk finds more of them
        {
            var s = _segments[i];
            s.Index = i;
            s.From = Count;
            Walk(s.Root, s.State, s.Canvas);
            s.To = Count;
            _segments[i] = s;
            sorted &= i == 0 || Compare(_segments[i - 1], s) < 0;
        }
        if (!sorted) Sort();
    }

    static int Compare(Segment a, Segment b) =>
        a.Layer != b.Layer ? a.Layer.CompareTo(b.Layer) : a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Index.CompareTo(b.Index);

    void Sort()
    {
        _segments.Sort(Compare);
        if (_spare.Length < _items.Length) _spare = new DrawItem[_items.Length];
        int at = 0;
        foreach (var s in _segments)
        {
            Array.Copy(_items, s.From, _spare, at, s.To - s.From);
            at += s.To - s.From;
        }
        Array.Clear(_items, 0, Count);
        (_items, _spare) = (_spare, _items);
    }

    /// <param name="self">What made the segment, and so does not lead out of it.</param>
    void Walk(SceneObject o, State state, Canvas? self = null)
    {
        if (!o.Active || !state.AllInside && !InView(o, ref state)) return;
        state.Lit |= o == _lit;
        var list = o.ComponentList;
        // It takes the state from above and meets its own groups and masks when its turn comes.
        if (self == null && Leaves(o, state) is { } canvas)
        {
            _segments.Add(new() { Root = o, Canvas = canvas, State = state, Layer = layers.Order(canvas.SortingLayer), Order = canvas.SortingOrder });
            return;
        }
        // What the object itself is comes first: a group or mask also counts for a graphic beside it, whatever their order.
        for (int i = 0; i < list.Count; i++)
            if (list[i] is not Graphic && list[i].ActiveAndEnabled) Enter(list[i], ref state);
        if (state.Clip.IsEmpty) return;
        for (int i = 0; i < list.Count; i++)
            if (list[i] is Graphic { ActiveAndEnabled: true } g) Add(g, state);
        var children = o.ChildList;
        for (int i = 0; i < children.Count; i++) Walk(children[i], state);
    }

    /// <summary>What draws the object elsewhere in the order.</summary>
    static Canvas? Leaves(SceneObject o, in State state)
    {
        var list = o.ComponentList;
        for (int i = 0; i < list.Count; i++)
            if (list[i] is Canvas { ActiveAndEnabled: true } canvas && (canvas.OverrideSorting || !state.InCanvas)) return canvas;
        return null;
    }

    /// <summary>Out of view the whole group is skipped; wholly in view, those below need no test.</summary>
    bool InView(SceneObject o, ref State state)
    {
        var extent = o.Extent;
        if (extent.IsAnywhere) return true;
        var e = extent.To(o.Rect.World).To(_view);
        var clip = state.Clip;
        state.AllInside = e.Min.X >= clip.Left && e.Min.Y >= clip.Top && e.Max.X <= clip.Right && e.Max.Y <= clip.Bottom;
        // A pixel of room: pictures lie on whole pixels and have smooth edges.
        return e.Max.X > clip.Left - 2 && e.Max.Y > clip.Top - 2 && e.Min.X < clip.Right + 2 && e.Min.Y < clip.Bottom + 2;
    }

    /// <summary>Takes in what a component means for everything below.</summary>
    void Enter(Component c, ref State state)
    {
        switch (c)
        {
            case CanvasGroup g:
                if (g.IgnoreParentGroups) (state.Alpha, state.Input) = (1, true);
                state.Alpha *= g.Alpha;
                state.Input &= g.BlocksRaycasts;
                break;
            case Mask mask:
                var m = c.Rect.World * _view;
                var bounds = Bounds(m, mask.Area);
                if (mask.Prepare(m, bounds, state.Shape)) state.Shape = mask;
                state.Clip = SKRectI.Intersect(state.Clip, bounds);
                state.AllInside = false;
                break;
            case Canvas canvas:
                state.InCanvas = true;
                state.Input &= canvas.Input;
                break;
        }
    }

    static SKRectI Bounds(in Matrix3x2 m, Box b)
    {
        if (m.M12 != 0 || m.M21 != 0) return Graphic.Outer(m, b);
        Vector2 p = Vector2.Transform(b.Min, m), q = Vector2.Transform(b.Max, m);
        return new((int)MathF.Round(MathF.Min(p.X, q.X)), (int)MathF.Round(MathF.Min(p.Y, q.Y)), (int)MathF.Round(MathF.Max(p.X, q.X)),
            (int)MathF.Round(MathF.Max(p.Y, q.Y)));
    }

    void Add(Graphic g, in State state)
    {
        var m = g.Rect.World * _view;
        var tint = g.Color;
        bool input = state.Input && g.Raycast, seen = state.Alpha > 0 && tint.Alpha > 0;
        if (!seen && !input) return;
        // The pointer finds a transparent graphic, but nothing has to be made for it.
        SKRectI bounds;
        try { bounds = seen ? g.Prepare(m, tint) : Graphic.Outer(m, g.Extent ?? g.Rect.Local); }
        catch (Exception e)
        {
            failed(g, e);
            return;
        }
        if (!bounds.Touches(state.Clip)) return;
        if (Count == _items.Length) Array.Resize(ref _items, Count * 2);
        _items[Count++] = new()
        {
            Graphic = g, Version = g.Version, Tint = tint, Alpha = state.Alpha, ToPixels = m, Bounds = bounds, Clip = state.Clip,
            Shape = state.Shape, ShapeVersion = state.Shape?.Version ?? 0, Input = input, Lit = state.Lit,
        };
    }
}
