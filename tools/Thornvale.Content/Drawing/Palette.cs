using SkiaSharp;

namespace Thornvale.Content.Drawing;

/// <summary>Every colour by its role. Recipes and drawing code name colours, they never write a value of their own.</summary>
public static class Palette
{
    public static SKColor Hex(uint rgb) => new(rgb | 0xff000000);

    // Grounds, from the deepest to the nearest.
    public static readonly SKColor Ink = Hex(0x140a26), Night = Hex(0x1b1038), Deep = Hex(0x271a52), Panel = Hex(0x3b2a76), PanelLight = Hex(0x5a46a4);
    public static readonly SKColor RowTop = Hex(0x6450ac), RowBottom = Hex(0x3c2d78), RowEdge = Hex(0x8f7ad6);

    // Frames.
    public static readonly SKColor GoldLight = Hex(0xfff1b8), Gold = Hex(0xf0c04e), GoldDark = Hex(0x96581a), GoldInk = Hex(0x2a1304);
    public static readonly SKColor RibbonLight = Hex(0xe8505c), Ribbon = Hex(0xc9304a), RibbonDark = Hex(0x6a0c26);

    // Carved wood.
    public static readonly SKColor Wood = Hex(0xd99a58), WoodDark = Hex(0x6e3a1c), CutEdge = Hex(0xf6dcae);

    // Text.
    public static readonly SKColor Text = Hex(0xffffff), TextSoft = Hex(0xd3c8f6), TextGold = Hex(0xffe08a), TextDark = Hex(0x3a1c10), TextOff = Hex(0x9a92b4);

    // Meaning.
    public static readonly SKColor Positive = Hex(0x7ef06a), Negative = Hex(0xff7a6a), Info = Hex(0x8fe0ff), Alert = Hex(0xff3148);
    public static readonly SKColor Off = Hex(0x6d6780), OffDark = Hex(0x35304a);
    public static readonly SKColor Halo = Hex(0xffd040), HaloLine = Hex(0xfff2b0);
}
