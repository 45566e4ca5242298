namespace Thornvale.Stage;

/// <summary>Makes its object as large as its content: a text, a picture or a group. In layout files: "auto" as a size in "at".</summary>
public sealed class FitContent : Arranger
{
    public bool Width { get; set { field = value; Touch(); } }
    public bool Height { get; set { field = value; Touch(); } }
    /// <summary>Grows no further; 0 is without limit.</summary>
    public float MaxWidth { get; set { field = value; Touch(); } }
    public float MaxHeight { get; set { field = value; Touch(); } }

    internal bool Fits(int axis) => axis == 0 ? Width : Height;

    internal float Wanted(int axis)
    {
        float size = LayoutSize.Content(Object, axis), max = axis == 0 ? MaxWidth : MaxHeight;
        return max > 0 ? Math.Min(size, max) : size;
    }

    internal override void Arrange(int axis)
    {
        // In a group, the group has done it already, with regard to the others.
        bool grouped = Object.Parent?.Get<LayoutGroup>() is { Enabled: true } && Object.Get<LayoutElement>() is not { Ignore: true };
        if (Fits(axis) && !grouped) Rect.SetSize(axis, Wanted(axis));
    }
}
