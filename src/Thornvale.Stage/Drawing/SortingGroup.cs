namespace Thornvale.Stage;

/// <summary>Draws a figure, or another group of objects, as one piece at its own place in the order.</summary>
public sealed class SortingGroup : Sorted { }
