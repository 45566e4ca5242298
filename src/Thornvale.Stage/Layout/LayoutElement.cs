namespace Thornvale.Stage;

/// <summary>
/// What a child wants from the group around it, in units; -1 leaves it open. Flexible is its share of what is left over.
/// A preferred size that is left open is that of the content.
/// </summary>
public sealed class LayoutElement : Component
{
    public float MinWidth { get; set { field = value; Touch(); } } = -1;
    public float MinHeight { get; set { field = value; Touch(); } } = -1;
    public float PreferredWidth { get; set { field = value; Touch(); } } = -1;
    public float PreferredHeight { get; set { field = value; Touch(); } } = -1;
    public float FlexibleWidth { get; set { field = value; Touch(); } } = -1;
    public float FlexibleHeight { get; set { field = value; Touch(); } } = -1;
    /// <summary>The group leaves this child alone, as for a badge on a corner.</summary>
    public bool Ignore { get; set { field = value; Touch(); } }

    void Touch() => Object?.Unsettle();

    internal bool Controls(int axis, out float min, out float preferred, out float flexible)
    {
        (min, preferred, flexible) = axis == 0 ? (MinWidth, PreferredWidth, FlexibleWidth) : (MinHeight, PreferredHeight, FlexibleHeight);
        return min >= 0 || preferred >= 0 || flexible >= 0;
    }
}
