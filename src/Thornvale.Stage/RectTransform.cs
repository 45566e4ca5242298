#nullable disable
using System.Numerics;
namespace Thornvale.Stage;

public readonly record struct Box(float X, float Y, float W, float H)
{
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + W, Y + H);
    public Vector2 Center => new(X + W / 2, Y + H / 2);
    public bool Contains(Vector2 p) => p.X >= X && p.Y >= Y && p.X <= X + W && p.Y <= Y + H;
}

/// <summary>The rectangle of an object, y up. Size and matrix are computed when read; a change marks the subtree.</summary>
public sealed class RectTransform
{
    readonly SceneObject _o;
    Vector2 _anchorMin = new(.5f), _anchorMax = new(.5f), _pivot = new(.5f), _position, _sizeDelta = new(100), _scale = Vector2.One, _size;
    float _rotation;
    Matrix3x2 _world;
    bool _dirty = true;

    internal RectTransform(SceneObject o) => _o = o;
    public SceneObject Object => _o;
    public RectTransform Parent => _o.Parent?.Rect;

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }
    public Vector2 AnchoredPosition { get => _position; set => Set(ref _position, value); }
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }
    public Vector2 Scale { get => _scale; set => Set(ref _scale, value); }
    public float Rotation { get => _rotation; set { if (_rotation != value) { _rotation = value; Invalidate(); } } }

    public Vector2 OffsetMin
    {
        get => _position - _sizeDelta * _pivot;
        set { var d = value - OffsetMin; SizeDelta -= d; AnchoredPosition += d * (Vector2.One - _pivot); }
    }
    public Vector2 OffsetMax
    {
        get => _position + _sizeDelta * (Vector2.One - _pivot);
        set { var d = value - OffsetMax; SizeDelta += d; AnchoredPosition += d * _pivot; }
    }

    public Vector2 Size { get { Refresh(); return _size; } }
    /// <summary>The rectangle in its own space: the pivot is the origin.</summary>
    public Box Local { get { Refresh(); return new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y); } }
    public ref readonly Matrix3x2 World { get { Refresh(); return ref _world; } }

    /// <summary>All at once, for templates.</summary>
    internal void Set(in RectValues v)
    {
        _anchorMin = v.AnchorMin; _anchorMax = v.AnchorMax; _pivot = v.Pivot; _position = v.Position; _sizeDelta = v.Size; _scale = v.Scale; _rotation = v.Rotation;
        Invalidate();
    }

    public void SetSize(Vector2 size) => SizeDelta = size - (Parent?.Size ?? default) * (_anchorMax - _anchorMin);
    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(World, out var i) ? Vector2.Transform(world, i) : default;
    public void MoveTo(Vector2 world)
    {
        var at = Parent == null ? world : Parent.ToLocal(world);
        AnchoredPosition += at - PivotInParent();
    }

    void Set(ref Vector2 field, Vector2 value) { if (field != value) { field = value; Invalidate(); } }

    /// <summary>A clean rectangle always has clean parents, so the walk down stops at the first dirty one.</summary>
    internal void Invalidate()
    {
        if (_dirty) return;
        _dirty = true;
        var c = _o.ChildList;
        for (int i = 0; i < c.Count; i++) c[i].Rect.Invalidate();
    }

    Vector2 PivotInParent()
    {
        var p = Parent;
        if (p == null) return _position;
        var box = p.Local;
        return box.Min + new Vector2(box.W, box.H) * (_anchorMin + (_anchorMax - _anchorMin) * _pivot) + _position;
    }

    void Refresh()
    {
        if (!_dirty) return;
        var p = Parent;
        _size = (p?.Size ?? default) * (_anchorMax - _anchorMin) + _sizeDelta;
        var at = PivotInParent();
        if (_rotation == 0) _world = new Matrix3x2(_scale.X, 0, 0, _scale.Y, at.X, at.Y);
        else
        {
            var (s, c) = MathF.SinCos(_rotation * MathF.PI / 180);
            _world = new Matrix3x2(_scale.X * c, _scale.X * s, -_scale.Y * s, _scale.Y * c, at.X, at.Y);
        }
        if (p != null) _world *= p._world;
        _dirty = false;
    }
}

struct RectValues
{
    public Vector2 AnchorMin, AnchorMax, Pivot, Position, Size, Scale; public float Rotation;
    public static readonly RectValues Default = new() { AnchorMin = new(.5f), AnchorMax = new(.5f), Pivot = new(.5f), Scale = Vector2.One };
}
