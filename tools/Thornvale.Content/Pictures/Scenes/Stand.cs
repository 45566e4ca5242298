namespace Thornvale.Content.Pictures;

/// <summary>Props on a board of land: single ones at a place, or a number of them along its edge.</summary>
public sealed class Stand
{
    public required string Icon { get; set; }
    public required float Size { get; set; }
    public Tone Upper { get; set; } = Tones.Leaf;
    public Tone Lower { get; set; } = Tones.Leather;

    /// <summary>Where the two tones meet, from the top.</summary>
    public float Split { get; set; } = .45f;

    /// <summary>Places along the width, from 0 to 1.</summary>
    public required float[] X { get; set; }

    /// <summary>How far below the upper edge of its board it stands.</summary>
    public float Y { get; set; } = 14;

    /// <summary>Its foot is hidden by the board.</summary>
    public bool Behind { get; set; }

    public void Draw(SKCanvas c, SKRect r, float edge, Random random)
    {
        foreach (float x in X)
        {
            float size = Size * (.88f + random.NextSingle() * .26f);
            Carving.Prop(c, Icon, x * r.Width, edge + Y + random.Next(14), size, Upper, Lower, Split, .6f, random.Next(2) == 0);
        }
    }
}
