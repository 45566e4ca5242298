using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// The rectangle of an object in units of the canvas, y up. The anchors are fractions of the parent's rectangle; offsets and
/// the anchored position count from there. Size and matrix are computed when read; a change marks the objects below.
/// </summary>
public sealed class RectTransform
{
    readonly SceneObject _object;
    Vector2 _anchorMin = new(.5f), _anchorMax = new(.5f), _pivot = new(.5f), _position, _sizeDelta = new(100), _scale = Vector2.One, _size;
    float _rotation;
    Matrix3x2 _toParent, _world;
    bool _dirty = true;

    internal RectTransform(SceneObject o) => _object = o;
    public SceneObject Object => _object;
    public RectTransform? Parent => _object.Parent?.Rect;

    public Vector2 AnchorMin { get => _anchorMin; set => Resize(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Resize(ref _anchorMax, value); }
    /// <summary>The point that the position, the rotation and the scale hold on to, as a fraction of the size.</summary>
    public Vector2 Pivot { get => _pivot; set => Resize(ref _pivot, value); }
    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => _position; set => Move(ref _position, value); }
    /// <summary>The size beyond the anchors; with both anchors at one point it is the size itself.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Resize(ref _sizeDelta, value); }
    public Vector2 Scale { get => _scale; set => Move(ref _scale, value); }
    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get => _rotation; set { if (_rotation != value) { _rotation = value; Moved(); } } }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _position - _sizeDelta * _pivot;
        set { var d = value - OffsetMin; SizeDelta -= d; AnchoredPosition += d * (Vector2.One - _pivot); }
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _position + _sizeDelta * (Vector2.One - _pivot);
        set { var d = value - OffsetMax; SizeDelta += d; AnchoredPosition += d * _pivot; }
    }

    public Vector2 Size { get { Refresh(); return _size; } }
    /// <summary>The rectangle in its own space, where the pivot is the origin.</summary>
    public Box Local { get { Refresh(); return new(-_pivot.X * _size.X, -_pivot.Y * _size.Y, _size.X, _size.Y); } }
    /// <summary>From its own space to the world: units of the canvas from the window's lower left corner.</summary>
    public ref readonly Matrix3x2 World { get { Refresh(); return ref _world; } }

    internal ref readonly Matrix3x2 ToParent { get { Refresh(); return ref _toParent; } }

    /// <summary>Where the pivot is in the world.</summary>
    public Vector2 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    /// <summary>Where the pivot is in the parent's space, whatever the anchors are.</summary>
    public Vector2 LocalPosition
    {
        get => Anchor + _position;
        set => AnchoredPosition = value - Anchor;
    }

    /// <summary>The upright rectangle in the world around this one.</summary>
    public Box WorldBox
    {
        get
        {
            var (min, max) = ((Extent)Local).To(World);
            return Box.Between(min, max);
        }
    }

    /// <summary>In the world, clockwise from the lower left.</summary>
    public (Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight) WorldCorners
    {
        get
        {
            var box = Local;
            return (ToWorld(box.Min), ToWorld(new(box.X, box.Y + box.H)), ToWorld(box.Max), ToWorld(new(box.X + box.W, box.Y)));
        }
    }

    /// <summary>Sets the size itself, whatever the anchors are.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - (Parent?.Size ?? default) * (_anchorMax - _anchorMin);

    /// <summary>Covers the parent, less equal or different insets.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new(left, bottom);
        OffsetMax = new(-right, -top);
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);
    /// <summary>A rectangle scaled to nothing has no inside: its points are all the origin.</summary>
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(world, inverse) : default;

    /// <summary>All at once, for templates.</summary>
    internal void Set(in RectValues v)
    {
        (_anchorMin, _anchorMax, _pivot, _position, _sizeDelta, _scale, _rotation) =
            (v.AnchorMin, v.AnchorMax, v.Pivot, v.Position, v.Size, v.Scale, v.Rotation);
        Moved();
        Resized();
    }

    void Move(ref Vector2 field, Vector2 value) { if (field != value) { field = value; Moved(); } }
    void Resize(ref Vector2 field, Vector2 value) { if (field != value) { field = value; Moved(); Resized(); } }

    /// <summary>It lies elsewhere in its parent; what is below is the same as before in the object's own space.</summary>
    internal void Moved()
    {
        Invalidate();
        _object.Parent?.Changed();
    }

    /// <summary>What is anchored to both sides changes with it.</summary>
    internal void Resized()
    {
        _object.Changed();
        var children = _object.ChildList;
        for (int i = 0; i < children.Count; i++) if (children[i].Rect is var r && r._anchorMin != r._anchorMax) r.Resized();
    }

    /// <summary>A clean rectangle always has clean parents, so the walk down stops at the first dirty one.</summary>
    void Invalidate()
    {
        if (_dirty) return;
        _dirty = true;
        var children = _object.ChildList;
        for (int i = 0; i < children.Count; i++) children[i].Rect.Invalidate();
    }

    /// <summary>The anchors' point for the pivot, in the parent's space.</summary>
    Vector2 Anchor
    {
        get
        {
            if (Parent is not { } parent) return default;
            var box = parent.Local;
            return box.Min + box.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        }
    }

    void Refresh()
    {
        if (!_dirty) return;
        var parent = Parent;
        _size = (parent?.Size ?? default) * (_anchorMax - _anchorMin) + _sizeDelta;
        var at = Anchor + _position;
        if (_rotation == 0) _toParent = new Matrix3x2(_scale.X, 0, 0, _scale.Y, at.X, at.Y);
        else
        {
            var (sin, cos) = MathF.SinCos(_rotation * MathF.PI / 180);
            _toParent = new Matrix3x2(_scale.X * cos, _scale.X * sin, -_scale.Y * sin, _scale.Y * cos, at.X, at.Y);
        }
        _world = parent == null ? _toParent : _toParent * parent._world;
        _dirty = false;
    }
}
