namespace Thornvale.Content.Pictures;

/// <summary>How the stone of each tile colour is cut, and the sign on its table. Shapes and signs tell the colours apart without the colour.</summary>
public sealed record Cut(Tone Tone, string Icon, int Sides, float Turn, float IconSize, SKColor IconFoot)
{
    static readonly Dictionary<string, Cut> All = new()
    {
        ["red"] = new(Tones.Red, "flame", 8, 22.5f, 1.5f, Palette.Hex(0xffc21e)),
        ["green"] = new(Tones.Green, "linden-leaf", 6, 0, 1.5f, Palette.Hex(0xc8ff5a)),
        ["blue"] = new(Tones.Blue, "water-drop", 12, 15, 1.5f, Palette.Hex(0x8fe6ff)),
        ["yellow"] = new(Tones.Yellow, "sun", 4, 45, 1.62f, Palette.Hex(0xffee6a)),
        ["purple"] = new(Tones.Purple, "moon", 5, -90, 1.5f, Palette.Hex(0xffb8f6)),
        ["neutral"] = new(Tones.Neutral, "death-skull", 7, -90, 1.42f, Palette.Hex(0xd8d4e6)),
    };

    public static Cut Of(string tile) =>
        All.TryGetValue(tile, out var cut) ? cut : throw new ContentException($"no stone is '{tile}'; there are {string.Join(", ", All.Keys)}");
}
