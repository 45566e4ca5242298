namespace Thornvale.Content.Figures;

/// <summary>A kind of head. Its boards stand on the neck at (0, 0), y points down, and are about 120 units tall.</summary>
public sealed record HeadRecipe
{
    public required BoardRecipe[] Boards { get; init; }
    public float Size { get; init; } = 126;
    /// <summary>Where the crown is, for hats: units above the neck.</summary>
    public float Crown { get; init; } = 108;
}
