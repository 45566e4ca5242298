namespace Thornvale.Stage;

/// <summary>
/// What is below its object is drawn together, at a place given by a named layer and a number within the layer. Equal places
/// follow the tree.
/// </summary>
public abstract class Sorted : Component
{
    /// <summary>The name of one of Game.SortingLayers.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int SortingOrder { get; set; }
}
