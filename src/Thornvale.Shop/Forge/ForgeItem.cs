namespace Thornvale.Shop;

/// <summary>Something that is put together of its pieces.</summary>
/// <param name="Id">The item.</param>
/// <param name="Name">In the player's language, as all texts here.</param>
public sealed record ForgeItem(string Id, string Name, string Note, ItemLook Look, CreatureRarity Rarity)
{
    public int Owned { get; init; }
    public int Required { get; init; }
    /// <summary>The player has not looked at it since there are enough.</summary>
    public bool IsNew { get; init; }
    public bool IsReady => Owned >= Required;
}
