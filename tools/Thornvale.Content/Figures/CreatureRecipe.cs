using System.Globalization;

namespace Thornvale.Content.Figures;

/// <summary>How one creature of the roster looks. Body kind, head and tile colour come from the roster; everything here has a default.</summary>
public sealed record CreatureRecipe
{
    public string Skin { get; init; } = "peach";
    /// <summary>Without these three the creature wears its tile colour.</summary>
    public string? Cloth { get; init; }
    public string? Trim { get; init; }
    public string? Hair { get; init; }
    /// <summary>Scales, tails and limbs of those who are half a person; else the skin.</summary>
    public string? Hide { get; init; }
    public string? Eyes { get; init; }
    /// <summary>Other shapes than the roster names.</summary>
    public string? Body { get; init; }
    public string? Head { get; init; }
    /// <summary>Only for those who are not in the roster, such as narrators: their tile colour.</summary>
    public string? Color { get; init; }
    /// <summary>Another way to move than that of the body kind, such as "archer".</summary>
    public string? Motion { get; init; }
    /// <summary>Makes the head larger or smaller than its kind.</summary>
    public float HeadScale { get; init; } = 1;
    /// <summary>What the hands hold, as "icon tone size turn", such as "battle-axe steel 92".</summary>
    public Gear? Right { get; init; }
    public Gear? Left { get; init; }
    public Gear? Wings { get; init; }
    /// <summary>One of tails.json, for bodies without a tail of their own.</summary>
    public string? Tail { get; init; }
    /// <summary>Whose head looks over the left shoulder. Its scale is that of the head.</summary>
    public CreatureRecipe? Friend { get; init; }
    public Gear? Emblem { get; init; }
    /// <summary>Worn on the head: placed by its middle, counted from the crown of the head upwards.</summary>
    public Gear? Hat { get; init; }
    public float Scale { get; init; } = 1;
}

/// <summary>An icon that is held, worn or grown. The body decides where it sits.</summary>
[System.Text.Json.Serialization.JsonConverter(typeof(GearConverter))]
public sealed record Gear(string Icon, string Tone, float Size, float Turn = 0, float X = 0, float Y = 0, bool Flip = false, string? Light = null)
{
    /// <summary>"icon tone size [turn [x [y]]] [flip]"; a second tone, as in "gold/ember", shines through the holes.</summary>
    public static Gear Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        bool flip = words.Remove("flip");
        if (words.Count is < 3 or > 6) throw new ContentException($"'{text}' is no gear: icon, tone and size are needed, then turn, x and y");
        float Number(int i) => i >= words.Count ? 0
            : float.TryParse(words[i], CultureInfo.InvariantCulture, out float n) ? n : throw new ContentException($"'{text}': {words[i]} is no number");
        var tones = words[1].Split('/');
        return new(words[0], tones[0], Number(2), Number(3), Number(4), Number(5), flip, tones.ElementAtOrDefault(1));
    }
}
