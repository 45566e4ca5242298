using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Tells swipes to the left and right from taps. What it controls follows the pointer to the left, and stays there for whoever listens.</summary>
public sealed class SwipeDetector : Component, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    [SceneField(Optional = true)] RectTransform? _controlledTm = null;
    /// <summary>How far a swipe must go.</summary>
    [SceneField] float _threshold = 100;
    Vector2 _anchoredPos;
    float _startedX;
    bool _dragging;

    public event Action? OnClick, OnSwipeLeft, OnSwipeRight, OnCancel;

    public void OnPointerClick(PointerEvent e)
    {
        if (!_dragging) OnClick?.Invoke();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        _dragging = true;
        _startedX = e.Position.X;
        _anchoredPos = _controlledTm?.AnchoredPosition ?? default;
    }

    public void OnDrag(PointerEvent e)
    {
        if (_dragging && _controlledTm != null) _controlledTm.AnchoredPosition = _anchoredPos + new Vector2(Math.Min(e.Position.X - _startedX, 0), 0);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!_dragging) return;
        _dragging = false;
        var way = e.Position.X - _startedX;
        (e.Cancelled ? OnCancel : way < -_threshold ? OnSwipeLeft : way > _threshold ? OnSwipeRight : OnCancel)?.Invoke();
    }
}
