/*
 * Holds the shared colour families as public fields and finds them by name for recipes. The lookup
 * table is filled by reflection from those fields, so a field's name is also the word that content
 * uses: a new public Tone field can be named at once, and renaming one breaks the recipes that
 * mention it. Case does not matter, so Get("red") and Get("Red") give the same tone. A name that
 * starts with # skips the table and makes a new family from that one colour, and an unknown name
 * throws a ContentException that lists the known ones.
 */
namespace Thornvale.Content.Drawing;

/// <summary>The named tones that recipes may use.</summary>
public static class Tones
{
    public static readonly Tone
        Red = Tone.Of(0xffb08a, 0xf0382f, 0x6d0612), Green = Tone.Of(0xd2ff92, 0x35b83a, 0x074a1c), Blue = Tone.Of(0xa9ecff, 0x1f86ee, 0x0a1f7a),
        Yellow = Tone.Of(0xfff3a0, 0xf9b316, 0x8a3d04), Purple = Tone.Of(0xf3c2ff, 0xa53be6, 0x3a0a78), Neutral = Tone.Of(0xf4f0e6, 0x9d97a8, 0x35313f);

    public static readonly Tone
        Common = Tone.Of(0xe6e2ee, 0x9b95ad, 0x3d394c), Uncommon = Tone.Of(0xc6f59a, 0x58b84a, 0x144a20), Rare = Tone.Of(0xaee4ff, 0x3c8ff0, 0x102c7c),
        Epic = Tone.Of(0xf0c0ff, 0xb04cf0, 0x401080), Legendary = Tone.Of(0xfff0a0, 0xffa41c, 0x8a3206);

    public static readonly Tone
        Gold = Tone.Of(0xfff6c9, 0xf0b83a, 0x7d4510), Steel = Tone.Of(0xffffff, 0x9fb4d8, 0x2c3a64), Iron = Tone.Of(0xc9cfe6, 0x69709a, 0x23264a),
        Wood = Tone.Of(0xf2c48a, 0xb8743a, 0x4a2410), Bone = Tone.Of(0xfffbe8, 0xe0cfa8, 0x6a5238), Paper = Tone.Of(0xfff0d0, 0xe0a468, 0x6a3818),
        Leather = Tone.Of(0xe8a878, 0x9a5a32, 0x3c1c10), Copper = Tone.Of(0xffd0a8, 0xd0703a, 0x5c2210), Stone = Tone.Of(0xd6dcf0, 0x98a2c4, 0x4a5078),
        Pink = Tone.Of(0xffd0e0, 0xf04880, 0x7a1040), Orange = Tone.Of(0xffd9a0, 0xf57a1c, 0x7a2406), Teal = Tone.Of(0xb8fff0, 0x1fb0a0, 0x064a50),
        Diamond = Tone.Of(0xd8fbff, 0x2fc4ff, 0x0c4aa0), Energy = Tone.Of(0xfff6b0, 0xffb81e, 0x9a4a06), Lilac = Tone.Of(0xe6dcff, 0x9a80e0, 0x3c2a78),
        Poison = Tone.Of(0xeaff8a, 0x8cc81e, 0x344a06), Blood = Tone.Of(0xff9a90, 0xc01830, 0x4a0414), Frost = Tone.Of(0xf2fdff, 0x84d4f4, 0x1c5a94),
        Snow = Tone.Of(0xffffff, 0xdcebfb, 0x7f9cc8), Night = Tone.Of(0x9a8ad8, 0x4a3a8c, 0x1a1040), Sand = Tone.Of(0xfbe6b0, 0xdcae6a, 0x7a5028),
        Grass = Tone.Of(0xc4e88a, 0x74b452, 0x2c6438), Water = Tone.Of(0xb0ecff, 0x46a4e0, 0x1c4a94), Moor = Tone.Of(0xd8b4f0, 0x9668c8, 0x44287c),
        Leaf = Tone.Of(0xd0f08a, 0x5ea83c, 0x1c4a24), Moss = Tone.Of(0x9cc07c, 0x5a8a5a, 0x24483c), Cream = Tone.Of(0xfffaf0, 0xeadcc0, 0x8c765c),
        White = Tone.Of(0xffffff, 0xe6e0f4, 0x6a6290);

    /// <summary>The seasons of the skill trees, and the sap in their branches.</summary>
    public static readonly Tone
        CrownHealth = Leaf, CrownAttack = Tone.Of(0xffb08a, 0xc8402c, 0x5a1020), CrownDefense = Tone.Of(0xc8ecff, 0x3f7fc8, 0x142c6c),
        SapHealth = Tone.Of(0xf0ffb0, 0x8ae03c, 0x2a7008), SapAttack = Tone.Of(0xfff0a0, 0xff9a2c, 0xa03a08), SapDefense = Tone.Of(0xe8fdff, 0x5cc8ff, 0x1450a0);

    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below every tone: a
    /// field further down would still be null when it is read here. GetFields returns only public
    /// fields, which keeps this table out of itself. Two names that differ only in case would make
    /// ToDictionary throw, and the class could then not be used at all.
    /// </summary>
    static readonly Dictionary<string, Tone> Named = typeof(Tones).GetFields().Where(f => f.FieldType == typeof(Tone))
        .ToDictionary(f => f.Name, f => (Tone)f.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    /// <summary>A tone by its name, or the family of a single colour such as "#c9304a".</summary>
    public static Tone Get(string name) => name.StartsWith('#') ? Tone.Of(SkiaSharp.SKColor.Parse(name))
        : Named.TryGetValue(name, out var tone) ? tone : throw new ContentException($"no tone is named '{name}'; there are {string.Join(", ", Named.Keys)}");
}
