namespace Thornvale.Stage;

/// <summary>A drawing layer of the interface. Graphics are drawn only below a canvas.</summary>
public sealed class Canvas : Sorted
{
    /// <summary>Whether the pointer finds what is below.</summary>
    public bool Input { get; set; } = true;
    /// <summary>A canvas below another one keeps its place in the order unless it overrides it.</summary>
    public bool OverrideSorting { get; set; }

    internal override bool Sorts => OverrideSorting || Object.Parent?.GetInParents<Canvas>() == null;
}
