using SkiaSharp;

namespace Thornvale.Heroes.Index.Catalogue;

/// <summary>Colours that can be read on the paper of the book.</summary>
public static class PaperInk
{
    static readonly SKColor Complete = new(0xff1c7a2c), Incomplete = new(0xff8a5a30);

    public static SKColor Of(Counter counter) => counter.IsFull ? Complete : Incomplete;

    public static SKColor Of(CreatureRarity rarity) => rarity switch
    {
        CreatureRarity.LEGENDARY => new(0xffb85a08),
        CreatureRarity.EPIC => new(0xff8428b8),
        CreatureRarity.RARE => new(0xff1c5cb8),
        CreatureRarity.UNCOMMON => Complete,
        _ => new(0xff6a5a50),
    };
}
