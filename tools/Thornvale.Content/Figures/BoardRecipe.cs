namespace Thornvale.Content.Figures;

/// <summary>
/// One board of a body, a head or a tail: a path, an oval or an icon. What is mirrored is drawn for the figure's right side, which is
/// on the left of the screen.
/// </summary>
public sealed record BoardRecipe
{
    /// <summary>The pin that it turns on, when that is not the one of the whole part.</summary>
    public string? On { get; init; }
    /// <summary>A role of the creature (skin, cloth, trim, hair, tile) or a tone of its own.</summary>
    public string? Paint { get; init; }
    public string? Path { get; init; }
    /// <summary>In place of a path: x, y and both radii.</summary>
    public float[]? Oval { get; init; }
    /// <summary>In place of a path: an icon, as gear; its middle is at its x and y.</summary>
    public Gear? Icon { get; init; }
    public string? Grooves { get; init; }
    public bool Mirror { get; init; }
    public Layer Layer { get; init; } = Layer.Body;
    public float[]? Pin { get; init; }
    /// <summary>Lies on the board below and has no sawn edge.</summary>
    public bool Inlaid { get; init; }
    /// <summary>The eyes that lie on this board.</summary>
    public Eye[] Eyes { get; init; } = [];
    public Patch[] Patches { get; init; } = [];
    /// <summary>Not seen on portraits: legs and the like.</summary>
    public bool Low { get; init; }
}

/// <summary>When a board is drawn. Of a head, "back" lies behind the body, such as long hair.</summary>
public enum Layer { Back, Body, Front, Top }

/// <summary>A painted area of a board in another tone, given by a path or as an oval: x, y and both radii.</summary>
public sealed record Patch(string Paint, string? Path = null, float[]? Oval = null, bool Mirror = false);

/// <summary>A painted eye. Colour "eyes" is the creature's own. `Twin` draws the mirrored one too.</summary>
public sealed record Eye(float X, float Y, float Radius, string Colour = "eyes", float Lid = 0, float Slant = 0, bool Slit = false,
    bool Ember = false, bool Twin = true);
