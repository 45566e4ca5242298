using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The colours in which words tell a rarity; white for what has none.</summary>
public static class RarityColorSet
{
    static readonly SKColor[] Colors = [SKColors.White, new(0xffc4bfd2), new(0xff7ef06a), new(0xff78b8ff), new(0xffca8cff), new(0xffffb84a)];

    public static SKColor GetColor(CreatureRarity rarity) => Colors[Enum.IsDefined(rarity) ? (int)rarity : 0];
}
