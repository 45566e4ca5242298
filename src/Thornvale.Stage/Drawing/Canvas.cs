namespace Thornvale.Stage;

/// <summary>
/// A drawing layer of the interface. What is below it is drawn together, at a place given by a named layer and a number within the
/// layer. Equal places follow the tree.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>The name of one of Game.SortingLayers.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int SortingOrder { get; set; }
    /// <summary>Whether the pointer finds what is below.</summary>
    public bool Input { get; set; } = true;
    /// <summary>A canvas below another one keeps its place in the tree's order unless it overrides it.</summary>
    public bool OverrideSorting { get; set; }
}
