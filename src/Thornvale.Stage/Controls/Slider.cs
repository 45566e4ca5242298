using System.Numerics;

namespace Thornvale.Stage;

/// <summary>A value that the player drags. The handle moves along its parent; the fill reaches from the parent's beginning to it.</summary>
public class Slider : Control, IValue<float>, IPointerDown, IBeginDrag, IDrag
{
    [SceneField] RectTransform _handle = null!;
    [SceneField(Optional = true)] RectTransform? _fill = null;
    float _value, _from, _to = 1;

    public bool Vertical { get; set; }
    public bool WholeNumbers { get; set; }
    public float From { get => _from; set { _from = value; Value = _value; Show(); } }
    public float To { get => _to; set { _to = value; Value = _value; Show(); } }
    public event Action<float>? Changed;

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Math.Min(_from, _to), Math.Max(_from, _to));
            if (_value == value) return;
            _value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a value without telling anybody.</summary>
    public void SetSilently(float value)
    {
        var changed = Changed;
        Changed = null;
        Value = value;
        Changed = changed;
    }

    internal override void BeforeAwake()
    {
        base.BeforeAwake();
        Show();
    }

    void Show()
    {
        if (_handle == null) return;
        int axis = Vertical ? 1 : 0;
        float part = _to == _from ? 0 : (_value - _from) / (_to - _from);
        _handle.AnchorMin = _handle.AnchorMin.With(axis, part);
        _handle.AnchorMax = _handle.AnchorMax.With(axis, part);
        _handle.AnchoredPosition = _handle.AnchoredPosition.With(axis, 0);
        if (_fill == null) return;
        _fill.AnchorMin = _fill.AnchorMin.With(axis, 0);
        _fill.AnchorMax = _fill.AnchorMax.With(axis, part);
    }

    public void OnPointerDown(PointerEvent e) => Follow(e.Position);
    public void OnBeginDrag(PointerEvent e) => Follow(e.Position);
    public void OnDrag(PointerEvent e) => Follow(e.Position);

    void Follow(Vector2 world)
    {
        if (!Reacts || _handle.Parent is not { } track) return;
        var (box, at, axis) = (track.Local, track.ToLocal(world), Vertical ? 1 : 0);
        if (box.Size.At(axis) > 0) Value = _from + (at - box.Min).At(axis) / box.Size.At(axis) * (_to - _from);
    }
}
