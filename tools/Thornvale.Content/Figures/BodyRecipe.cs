namespace Thornvale.Content.Figures;

/// <summary>
/// A body kind: boards, pins and the way to move. Feet stand on (0, 0), y points down, and an ordinary figure is about 235 units tall.
/// The right side of a figure is on the left of the screen; what is mirrored is drawn for the right side.
/// </summary>
public sealed record BodyRecipe
{
    public required string Motion { get; init; }
    /// <summary>Half the width of the wooden base; 0 for what needs none.</summary>
    public float Base { get; init; } = 68;
    /// <summary>How high it floats above the base.</summary>
    public float Float { get; init; }
    /// <summary>Where the head is pinned, the middle of an emblem, and the roots of wings.</summary>
    public float[] Neck { get; init; } = [0, -112];
    public float[] Emblem { get; init; } = [0, -90];
    public float[] Wings { get; init; } = [0, -128];
    /// <summary>Where tails grow.</summary>
    public float[] Tail { get; init; } = [26, -40];
    public ArmRecipe? Arms { get; init; }
    public Dictionary<string, BoneRecipe> Bones { get; init; } = [];
    public required BoardRecipe[] Boards { get; init; }
    /// <summary>How the player's dragons look while they grow: "ID_1" is the youngest, the plain id is full-grown.</summary>
    public Age[] Ages { get; init; } = [];
}

/// <summary>What a young one has of the size, the head and the wings of a full-grown one.</summary>
public sealed record Age(float Size, float Head, float Wings);

/// <summary>A further pin. A mirrored one makes two, whose names end in R and L.</summary>
public sealed record BoneRecipe(float[] At, string Parent = "body", bool Mirror = false);

/// <summary>Two arms that hang from the shoulders. The shapes may be given: the shoulder is at (0, 0), the arm hangs down.</summary>
public sealed record ArmRecipe
{
    public float X { get; init; } = 36;
    public float Y { get; init; } = -102;
    public float Length { get; init; } = 40;
    public float Width { get; init; } = 24;
    /// <summary>Degrees away from the body, empty handed and with something in the hand.</summary>
    public float Spread { get; init; } = 16;
    public float Reach { get; init; } = 30;
    public string Sleeve { get; init; } = "cloth";
    public string Hand { get; init; } = "skin";
    public string? SleevePath { get; init; }
    public string? HandPath { get; init; }
    public bool Pins { get; init; } = true;
}
