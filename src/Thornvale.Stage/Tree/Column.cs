using System.Numerics;

namespace Thornvale.Stage;

/// <summary>
/// Keeps its rectangle to the middle 1080 units of the parent, and clips what is below to it at the sides. Panels, bars and windows stand
/// in one; backdrops and maps fill the window beside it.
/// </summary>
public sealed class Column : Component
{
    protected override void Awake()
    {
        Rect.AnchorMin = new(.5f, 0);
        Rect.AnchorMax = new(.5f, 1);
        Rect.Pivot = new(.5f);
        Rect.SizeDelta = new(Game.Width, 0);
        Rect.AnchoredPosition = Vector2.Zero;
        if (Object.Get<Mask>() == null) Object.Add(new Mask { ClipY = false });
    }
}
