using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// An object that the player carries to a <see cref="DropTarget"/>. While it is carried it lies above everything in its scene;
/// let go elsewhere, it flies back to its place.
/// </summary>
public sealed class Draggable : Component, IBeginDrag, IDrag, IEndDrag
{
    SceneObject? _home;
    int _index;
    Vector2 _place, _grip;
    CanvasGroup? _group;
    Tween? _return;

    public bool IsCarried => _home != null && _return == null;
    internal bool Taken { get; set; }

    public void OnBeginDrag(PointerEvent e)
    {
        if (_return != null) _return.Kill(complete: true);
        if (!CanvasGroup.AllowInteraction(Object)) return;
        (_home, _index, _place, Taken) = (Object.Parent, Object.SiblingIndex, Rect.AnchoredPosition, false);
        _grip = Rect.Position - e.PressPosition;
        _group = Object.Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
        _group.BlocksRaycasts = false; // so that the pointer finds what lies below
        var top = Object;
        for (var o = Object; o != null; o = o.Parent) if (o.Get<Canvas>() != null) top = o;
        Object.SetParent(top, keepWorld: true);
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsCarried) Rect.Position = e.Position + _grip;
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!IsCarried) return;
        _group!.BlocksRaycasts = true;
        if (Taken || _home!.Destroyed)
        {
            _home = null;
            return;
        }
        var from = Rect.Position;
        Object.SetParent(_home, _index);
        Rect.AnchoredPosition = _place;
        Object.LayoutNow();
        var back = Rect.AnchoredPosition;
        Rect.Position = from;
        _return = Rect.MoveTo(back, .2f).Ease(Eases.OutCubic).Unscaled().OnEnd(() => (_home, _return) = (null, null));
    }
}
