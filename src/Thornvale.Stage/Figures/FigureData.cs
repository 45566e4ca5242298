using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Stage;

/// <summary>
/// One creature as the content build wrote it: a skeleton of pins, the painted boards that hang on them, and its animations.
/// Its feet stand on (0, 0), y points down, and an ordinary figure is about 235 units tall.
/// </summary>
public sealed class FigureData
{
    public required string Name { get; init; }
    /// <summary>Figures of one body kind share bones and animations, so one can wear the boards of another.</summary>
    public required string Body { get; init; }
    public float Scale { get; init; } = 1;
    /// <summary>The standing figure without its swing: left, top, right, bottom. Bars and texts are placed by it.</summary>
    public required float[] Bounds { get; init; }
    public required FigureBone[] Bones { get; init; }
    /// <summary>In the order of drawing, the hindmost first.</summary>
    public required FigureBoard[] Boards { get; init; }
    /// <summary>Named places on the figure: "head", "chest", "hand".</summary>
    public required Dictionary<string, FigurePoint> Points { get; init; }
    /// <summary>The first one is what the figure does when nothing is asked of it.</summary>
    public required FigureAnimation[] Animations { get; init; }

    public static FigureData Read(Stream stream) =>
        JsonSerializer.Deserialize(stream, FigureJson.Default.FigureData) ?? throw new FormatException("an empty figure");
    public void Write(Stream stream) => JsonSerializer.Serialize(stream, this, FigureJson.Default.FigureData);

    public FigureAnimation? Find(string animation) => Array.Find(Animations, a => a.Name == animation);
    public int Bone(string name) => Array.FindIndex(Bones, b => b.Name == name);
}

/// <summary>Written by the compiler: a reader that finds out at run time what a figure consists of would hold up the first screens.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
[JsonSerializable(typeof(FigureData))]
sealed partial class FigureJson : JsonSerializerContext;

/// <summary>A pin that boards turn about. Parents stand before their children.</summary>
public sealed record FigureBone(string Name, int Parent, float X, float Y);

/// <summary>A place that moves with a bone.</summary>
public sealed record FigurePoint(int Bone, float X, float Y);

/// <summary>A colour family as 0xAARRGGBB: lit, plain, shaded.</summary>
public readonly record struct FigureTone(uint Light, uint Mid, uint Dark);

/// <summary>One sawn and painted board. Shapes are SVG paths in the space of the figure at rest.</summary>
public sealed record FigureBoard
{
    public int Bone { get; init; }
    /// <summary>The outline that is sawn.</summary>
    public required string Cut { get; init; }
    /// <summary>The raised relief on a sunk ground; without it the whole board is raised.</summary>
    public string? Relief { get; init; }
    public FigureTone Tone { get; init; }
    public string? Grooves { get; init; }
    /// <summary>Parts of the relief in other tones.</summary>
    public FigurePaint[] Paint { get; init; } = [];
    /// <summary>What shines through the holes of the relief.</summary>
    public FigureSpark[] Sparks { get; init; } = [];
    public FigureEye[] Eyes { get; init; } = [];
    /// <summary>The brass pin that holds the board, when it is seen.</summary>
    public float[]? Pin { get; init; }
    /// <summary>A board that lies on another one has no sawn edge of its own.</summary>
    public bool Inlaid { get; init; }
    /// <summary>The round base that the toy stands on: half its width. It has no boards' outline.</summary>
    public float Base { get; init; }
}

public sealed record FigurePaint(string Area, FigureTone Tone);
public sealed record FigureSpark(float X, float Y, float Radius, uint Colour);

/// <summary>
/// A painted eye. `Lid` closes it from above (0 to 1), `Slant` turns the lid: positive looks angry, negative kind.
/// An ember is a light in a dark hole, without white and pupil.
/// </summary>
public sealed record FigureEye(float X, float Y, float Radius, uint Colour, float Lid = 0, float Slant = 0, bool Slit = false, bool Ember = false);
