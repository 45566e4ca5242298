using SkiaSharp;

namespace Thornvale.Content.Drawing;

/// <summary>The colours that many pieces share, by their role.</summary>
public static class Palette
{
    public static SKColor Hex(uint rgb) => new(rgb | 0xff000000);

    /// <summary>Outlines, shadows and the curtain. There is no pure black.</summary>
    public static readonly SKColor Ink = Hex(0x140a26);
    public static readonly SKColor Deep = Hex(0x271a52), PanelLight = Hex(0x5a46a4), RowEdge = Hex(0x8f7ad6), TextSoft = Hex(0xd3c8f6);
    public static readonly SKColor GoldLight = Hex(0xfff1b8), Gold = Hex(0xf0c04e), GoldDark = Hex(0x96581a), GoldInk = Hex(0x2a1304);
    public static readonly SKColor RibbonLight = Hex(0xe8505c), Ribbon = Hex(0xc9304a), RibbonDark = Hex(0x6a0c26);

    /// <summary>The pale sawn edge of carved wood.</summary>
    public static readonly SKColor CutEdge = Hex(0xf6dcae);
    public static readonly SKColor Halo = Hex(0xffd040), HaloLine = Hex(0xfff2b0);
}
