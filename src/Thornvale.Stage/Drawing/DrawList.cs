using System.Numerics;
using SkiaSharp;
namespace Thornvale.Stage;

/// <summary>A part of the tree flattened into what it draws, the lowest first.</summary>
sealed class DrawList
{
    DrawItem[] _items = new DrawItem[256];
    Matrix3x2 _view;
    Sorted? _root;

    public int Count { get; private set; }
    public ref DrawItem this[int i] => ref _items[i];
    public ReadOnlySpan<DrawItem> Items => _items.AsSpan(0, Count);

    public void Clear()
    {
        Array.Clear(_items, 0, Count); // else the graphics of ended screens would stay in memory
        Count = 0;
    }

    /// <summary>Adds the graphics of a canvas, with the groups and masks around it.</summary>
    public void Add(Sorted root, in Matrix3x2 view, SKRectI screen)
    {
        _view = view;
        _root = root;
        var state = new State { Alpha = 1, Input = true, Clip = screen };
        Inherit(root.Object.Parent, ref state);
        Walk(root.Object, state);
    }

    /// <summary>Adds a single tree as it is, without what is around it.</summary>
    public void Add(SceneObject root, in Matrix3x2 view, SKRectI screen)
    {
        _view = view;
        _root = null;
        Walk(root, new State { Alpha = 1, Clip = screen });
    }

    struct State
    {
        public float Alpha;
        public bool Input;
        public SKRectI Clip;
        public Mask? Shape;
    }

    /// <summary>A canvas that sorts itself still obeys the groups and masks above it.</summary>
    void Inherit(SceneObject? o, ref State state)
    {
        if (o == null) return;
        Inherit(o.Parent, ref state);
        var list = o.ComponentList;
        for (int i = 0; i < list.Count; i++) if (list[i].ActiveAndEnabled) Enter(list[i], ref state);
    }

    void Enter(Component c, ref State state)
    {
        if (c is CanvasGroup g)
        {
            if (g.IgnoreParentGroups) (state.Alpha, state.Input) = (1, true);
            state.Alpha *= g.Alpha;
            state.Input &= g.BlocksRaycasts;
        }
        else if (c is Canvas canvas) state.Input &= canvas.Input;
        else if (c is Mask mask)
        {
            var m = c.Rect.World * _view;
            var bounds = Pixels(m, c.Rect.Local);
            if (mask.Prepare(m, bounds, state.Shape)) state.Shape = mask;
            state.Clip = SKRectI.Intersect(state.Clip, bounds);
        }
    }

    static SKRectI Pixels(in Matrix3x2 m, Box b)
    {
        Vector2 p = Vector2.Transform(b.Min, m), q = Vector2.Transform(b.Max, m);
        if (m.M12 == 0 && m.M21 == 0)
            return new((int)MathF.Round(MathF.Min(p.X, q.X)), (int)MathF.Round(MathF.Min(p.Y, q.Y)), (int)MathF.Round(MathF.Max(p.X, q.X)), (int)MathF.Round(MathF.Max(p.Y, q.Y)));
        return Graphic.Outer(m, b);
    }

    void Walk(SceneObject o, State state)
    {
        if (!o.Active) return;
        var list = o.ComponentList;
        // What the object itself is comes first: a group or mask also counts for a graphic beside it, whatever their order.
        for (int i = 0; i < list.Count; i++)
        {
            var c = list[i];
            if (c is Graphic || !c.ActiveAndEnabled) continue;
            if (c is Sorted s && s != _root && s.Sorts) return;
            Enter(c, ref state);
        }
        if (state.Clip.IsEmpty) return;
        for (int i = 0; i < list.Count; i++)
            if (list[i] is Graphic { ActiveAndEnabled: true } g) Add(g, state);
        var children = o.ChildList;
        for (int i = 0; i < children.Count; i++) Walk(children[i], state);
    }

    void Add(Graphic g, in State state)
    {
        var m = g.Rect.World * _view;
        var tint = g.Color;
        bool input = state.Input && g.Raycast, seen = state.Alpha > 0 && tint.Alpha > 0;
        if (!seen && !input) return;
        // The pointer finds a transparent graphic, but nothing has to be made for it.
        var bounds = seen ? g.Prepare(m, tint) : Graphic.Outer(m, g.Rect.Local);
        if (!bounds.Touches(state.Clip)) return;
        if (Count == _items.Length) Array.Resize(ref _items, Count * 2);
        _items[Count++] = new()
        {
            Graphic = g, Version = g.Version, Tint = tint, Alpha = state.Alpha, ToPixels = m, Bounds = bounds, Clip = state.Clip,
            Shape = state.Shape, ShapeVersion = state.Shape?.Version ?? 0, Input = input,
        };
    }
}
