namespace Thornvale.Stage;

public enum AspectMode { HeightFromWidth, WidthFromHeight, FitInParent, CoverParent }

/// <summary>Keeps width and height in a ratio.</summary>
public sealed class AspectRatio : Arranger
{
    /// <summary>Width through height.</summary>
    public float Ratio { get; set { field = value; Touch(); } } = 1;
    public AspectMode Mode { get; set { field = value; Touch(); } }

    internal override bool IsStale => base.IsStale || Object.Parent is { Settled: false };

    internal override void Arrange(int axis)
    {
        var size = Rect.Size;
        switch (Mode)
        {
            case AspectMode.HeightFromWidth when axis == 1: Rect.SetSize(1, size.X / Ratio); break;
            case AspectMode.WidthFromHeight when axis == 1: Rect.SetSize(0, size.Y * Ratio); break;
            case AspectMode.FitInParent or AspectMode.CoverParent when axis == 1 && Rect.Parent is { } parent:
                var room = parent.Size;
                bool byWidth = room.X / room.Y < Ratio == (Mode == AspectMode.FitInParent);
                Rect.SetSize(byWidth ? new(room.X, room.X / Ratio) : new(room.Y * Ratio, room.Y));
                break;
        }
    }
}
