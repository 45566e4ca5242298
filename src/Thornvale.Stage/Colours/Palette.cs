using System.Reflection;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The colours of the interface, also in drawn pictures. Layout files and texts name them: color="TextGold", &lt;color=positive&gt;.</summary>
public static class Palette
{
    public static readonly SKColor
        // Outlines, shadows and the curtain. There is no pure black.
        Ink = Hex(0x140a26), Night = Hex(0x1b1038), Deep = Hex(0x271a52), Panel = Hex(0x3b2a76), PanelLit = Hex(0x5a46a4),
        Row = Hex(0x6450ac), RowEdge = Hex(0x8f7ad6),
        GoldLight = Hex(0xfff1b8), Gold = Hex(0xf0c04e), GoldDark = Hex(0x96581a), GoldInk = Hex(0x2a1304),
        // The pale sawn edge of carved wood.
        CutEdge = Hex(0xf6dcae),
        RibbonLight = Hex(0xe8505c), Ribbon = Hex(0xc9304a), RibbonDark = Hex(0x6a0c26),
        Text = SKColors.White, TextSoft = Hex(0xd3c8f6), TextGold = Hex(0xffe08a), TextOnGold = Hex(0x3a1c10), TextOff = Hex(0x9a92b4),
        Positive = Hex(0x7ef06a), Negative = Hex(0xff7a6a), Link = Hex(0x8fe0ff),
        Disabled = Hex(0x6d6780), Halo = Hex(0xffd040), HaloLine = Hex(0xfff2b0),
        // Plain words, as texts use them.
        White = SKColors.White, Black = Ink, Red = Negative, Green = Positive, Blue = Link, Yellow = TextGold, Orange = Hex(0xffa41c),
        Clear = SKColors.White.WithAlpha(0);

    public static IReadOnlyDictionary<string, SKColor> ByName { get; } = typeof(Palette).GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(f => f.Name, f => (SKColor)f.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    /// <summary>A colour by its name or as hex digits (#rgb, #rrggbb, #rrggbbaa); null when it is neither.</summary>
    public static SKColor? Find(string text)
    {
        if (ByName.TryGetValue(text, out var named)) return named;
        var digits = text.AsSpan().TrimStart('#');
        string hex = digits.Length == 8 ? $"{digits[6..]}{digits[..6]}" : digits.ToString();
        return SKColor.TryParse(hex, out var color) ? color : null;
    }

    public static SKColor Hex(uint rgb) => new(0xff000000 | rgb);
}
