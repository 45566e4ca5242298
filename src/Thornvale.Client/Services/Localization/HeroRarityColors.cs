using SkiaSharp;

namespace Thornvale.Client.Services.Localization;

/// <summary>The colours in which texts name rarities.</summary>
public static class HeroRarityColors
{
    public static SKColor Of(CreatureRarity rarity) => rarity switch
    {
        CreatureRarity.UNCOMMON => new(94, 169, 26),
        CreatureRarity.RARE => new(45, 112, 205),
        CreatureRarity.EPIC => new(220, 47, 180),
        CreatureRarity.LEGENDARY => new(227, 151, 4),
        _ => new(121, 123, 127),
    };
}
