namespace Thornvale.Client.Ui.Components;

/// <summary>Lets the player pull its object up. Far enough it tells so, and in any case springs back.</summary>
public sealed class DraggableSize : Component, IBeginDrag, IDrag, IEndDrag
{
    const float ReturnTime = .1f;

    public float DefaultSize { get; set; } = 100;
    public float ThresholdSize { get; set; } = 100;

    public event Action? OnSizeExceeded;

    float _pulled;

    public void OnBeginDrag(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        _pulled = Math.Clamp(Rect.ToLocal(e.Position).Y - Rect.ToLocal(e.PressPosition).Y, 0, ThresholdSize);
        Rect.SizeDelta = Rect.SizeDelta with { Y = DefaultSize + _pulled };
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (_pulled >= ThresholdSize && !e.Cancelled) OnSizeExceeded?.Invoke();
        Rect.SizeTo(Rect.SizeDelta with { Y = DefaultSize }, ReturnTime);
    }
}
