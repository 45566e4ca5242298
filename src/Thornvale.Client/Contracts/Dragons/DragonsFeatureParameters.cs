namespace Thornvale.Client.Contracts.Dragons;

/// <summary>Opens the cave of the dragons, or their tavern.</summary>
public sealed record DragonsFeatureParameters
{
    public enum Tab { UNDEFINED, DRAGONS, TAVERN }

    public Tab OpenTab { get; set; } = Tab.DRAGONS;

    /// <summary>One of the player's dragons, or -1.</summary>
    public int OpenDragonDetailsWithId { get; set; } = -1;
}
