namespace Thornvale.Stage;

/// <summary>A drawing layer of the interface.</summary>
public sealed class Canvas : Sorted
{
    /// <summary>Whether the pointer finds what is below.</summary>
    public bool Input { get; set; } = true;
    /// <summary>A canvas below another one keeps its place in the tree's order unless it overrides it.</summary>
    public bool OverrideSorting { get; set; }
}
