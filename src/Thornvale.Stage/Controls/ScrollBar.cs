using System.Numerics;

namespace Thornvale.Stage;

/// <summary>Shows which part of a scroll view is seen, and moves it. The handle lies in its parent, which is its track.</summary>
public sealed class ScrollBar : Control, IBeginDrag, IDrag
{
    [SceneField] RectTransform _handle = null!;
    ScrollView? _view;
    float _grip;

    public bool Horizontal { get; set; }
    /// <summary>Is hidden while everything is seen.</summary>
    public bool AutoHide { get; set; } = true;
    int Axis => Horizontal ? 0 : 1;

    internal void Show(ScrollView view, float size, float position)
    {
        _view = view;
        size = Math.Clamp(size, .05f, 1);
        float from = Math.Clamp(position, 0, 1) * (1 - size);
        _handle.AnchorMin = _handle.AnchorMin.With(Axis, from);
        _handle.AnchorMax = _handle.AnchorMax.With(Axis, from + size);
        if (AutoHide) _handle.Parent!.Object.SetActive(size < 1);
    }

    public void OnBeginDrag(PointerEvent e) => _grip = At(e.PressPosition) - _handle.AnchorMin.At(Axis);

    public void OnDrag(PointerEvent e)
    {
        float room = 1 - (_handle.AnchorMax - _handle.AnchorMin).At(Axis);
        if (_view == null || !Reacts || room <= 0) return;
        _view.StopMoving();
        _view.NormalizedPosition = _view.NormalizedPosition.With(Axis, Math.Clamp((At(e.Position) - _grip) / room, 0, 1));
    }

    float At(Vector2 world)
    {
        var track = _handle.Parent!;
        return (track.ToLocal(world) - track.Local.Min).At(Axis) / Math.Max(1, track.Size.At(Axis));
    }
}
