using System.Numerics;

namespace Thornvale.Stage;

/// <summary>One axis of vectors and rectangles: 0 is across, 1 is upright.</summary>
static class Axis
{
    public static float At(this Vector2 v, int axis) => axis == 0 ? v.X : v.Y;
    public static Vector2 With(this Vector2 v, int axis, float value) => axis == 0 ? new(value, v.Y) : new(v.X, value);
    /// <summary>Of both sides together.</summary>
    public static float Along(this Sides sides, int axis) => axis == 0 ? sides.Left + sides.Right : sides.Top + sides.Bottom;
    public static void SetSize(this RectTransform rect, int axis, float size) => rect.SetSize(rect.Size.With(axis, size));

    /// <summary>Sets size and distance from the parent's left or top side.</summary>
    public static void Place(this RectTransform rect, int axis, float start, float size)
    {
        float side = axis, pivot = rect.Pivot.At(axis);
        rect.AnchorMin = rect.AnchorMin.With(axis, side);
        rect.AnchorMax = rect.AnchorMax.With(axis, side);
        rect.SizeDelta = rect.SizeDelta.With(axis, size);
        rect.AnchoredPosition = rect.AnchoredPosition.With(axis, axis == 0 ? start + pivot * size : -start - (1 - pivot) * size);
    }
}
