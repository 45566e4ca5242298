#nullable disable
using System.Numerics;
namespace Thornvale.Stage;

/// <summary>
/// Places the active children in a row or column. All stacks run every frame, sizes from the leaves up and places from
/// the root down; a value that is already right changes nothing, so there are no dirty flags to forget.
/// </summary>
public sealed class Stack : Component
{
    public bool Vertical = true, FitWidth, FitHeight, Expand;
    public float Spacing;
    public Vector2 Padding;
    internal int Depth;

    protected override void OnEnable() => Object.Scene.Game.Stacks.Add(this);
    protected override void OnDisable() => Object.Scene.Game.Stacks.Remove(this);
    /// <summary>For code that needs the sizes before the frame's end.</summary>
    public void Apply() { Measure(); Place(); }

    internal void Measure()
    {
        if (!FitWidth && !FitHeight) return;
        var list = Object.ChildList; float along = 0, across = 0; int n = 0;
        for (int i = 0; i < list.Count; i++)
        {
            if (!list[i].ActiveSelf) continue;
            var s = list[i].Rect.Size; n++;
            along += Vertical ? s.Y : s.X; across = MathF.Max(across, Vertical ? s.X : s.Y);
        }
        along += Spacing * Math.Max(0, n - 1);
        var want = (Vertical ? new Vector2(across, along) : new Vector2(along, across)) + 2 * Padding;
        var now = Rect.Size;
        Rect.SetSize(new(FitWidth ? want.X : now.X, FitHeight ? want.Y : now.Y));
    }

    internal void Place()
    {
        var list = Object.ChildList; var size = Rect.Size; float at = Vertical ? Padding.Y : Padding.X;
        for (int i = 0; i < list.Count; i++)
        {
            if (!list[i].ActiveSelf) continue;
            var r = list[i].Rect;
            r.AnchorMin = r.AnchorMax = new(0, 1);
            if (Expand) r.SizeDelta = Vertical ? new(size.X - 2 * Padding.X, r.SizeDelta.Y) : new(r.SizeDelta.X, size.Y - 2 * Padding.Y);
            var s = r.SizeDelta;
            r.AnchoredPosition = Vertical ? new(Padding.X + r.Pivot.X * s.X, -at - (1 - r.Pivot.Y) * s.Y) : new(at + r.Pivot.X * s.X, -Padding.Y - (1 - r.Pivot.Y) * s.Y);
            at += (Vertical ? s.Y : s.X) + Spacing;
        }
    }
}
