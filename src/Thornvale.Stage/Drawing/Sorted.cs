namespace Thornvale.Stage;

/// <summary>What is below its object is drawn together, in the order of named layers and of numbers within a layer.</summary>
public abstract class Sorted : Component
{
    /// <summary>The name of one of Game.SortingLayers.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int SortingOrder { get; set; }
    /// <summary>Whether it leaves its parent's place in the order.</summary>
    internal abstract bool Sorts { get; }

    protected override void OnEnable() => Game.Sorted.Add(this);
    protected override void OnDisable() => Game.Sorted.Remove(this);
}
