namespace Thornvale.Content.Figures;

/// <summary>
/// A kind of head: an icon with painted zones, or boards of its own. Points on an icon are fractions of its box;
/// own boards stand on the neck at (0, 0), y points down, and are about 120 units tall.
/// </summary>
public sealed record HeadRecipe
{
    /// <summary>Without boards, the icon has the name of the head unless another one is given.</summary>
    public string? Icon { get; init; }
    public HeadBoard[] Boards { get; init; } = [];
    public float Size { get; init; } = 126;
    public float X { get; init; }
    public float Y { get; init; }
    public bool Flip { get; init; }
    /// <summary>The tone of everything that no zone paints.</summary>
    public string Paint { get; init; } = "skin";
    public Zone[] Zones { get; init; } = [];
    /// <summary>Ovals that close open places of the icon's board: x, y and both radii.</summary>
    public float[][] Back { get; init; } = [];
    public Glow[] Glows { get; init; } = [];
    public Eye[] Eyes { get; init; } = [];
    /// <summary>Where the crown is, for hats: units above the neck.</summary>
    public float Crown { get; init; } = 108;
}

/// <summary>One region of a head icon in its own tone: "all", "top" until, "low" from, "side" from, "oval" x y rx ry. `At` is in fractions of the icon's box.</summary>
public sealed record Zone(string Shape, string Paint, float[]? At = null);

/// <summary>What shines through the holes of an icon.</summary>
public sealed record Glow(float X, float Y, float Radius, string Colour);

/// <summary>A painted eye. Colour "eyes" is the creature's own. `Twin` draws the mirrored one too.</summary>
public sealed record Eye(float X, float Y, float Radius, string Colour = "eyes", float Lid = 0, float Slant = 0, bool Slit = false, bool Ember = false, bool Twin = true);

public sealed record HeadBoard
{
    public string Paint { get; init; } = "skin";
    public string? Path { get; init; }
    /// <summary>In place of a path: x, y and both radii.</summary>
    public float[]? Oval { get; init; }
    /// <summary>In place of a path: an icon, as gear; its middle is at its x and y.</summary>
    public Gear? Icon { get; init; }
    public string? Grooves { get; init; }
    public bool Mirror { get; init; }
    public bool Inlaid { get; init; }
    /// <summary>The eyes that lie on this board.</summary>
    public Eye[] Eyes { get; init; } = [];
    public Patch[] Patches { get; init; } = [];
    /// <summary>Ears turn on pins of their own: "ear".</summary>
    public string? Bone { get; init; }
    /// <summary>Behind the body, such as long hair.</summary>
    public bool Behind { get; init; }
}
