using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>
/// A way to move: the animations of one or more body kinds. An animation is a row of poses; each says how long it takes to reach and
/// how far every moved bone is from rest. "armR": 46 turns by degrees, "stand.y": -8 lifts; see the joints of FigureJoint.
/// What a motion does not have comes from the one that it extends.
/// </summary>
public sealed record MotionRecipe
{
    public string? Extends { get; init; }
    public Dictionary<string, AnimationRecipe> Animations { get; init; } = [];
}

public sealed record AnimationRecipe
{
    public bool Loop { get; init; }
    public float Mix { get; init; }
    public required StepRecipe[] Steps { get; init; }
}

/// <summary>`Event` is told when the pose is reached.</summary>
public sealed record StepRecipe
{
    public required float Time { get; init; }
    /// <summary>One of the engine's eases.</summary>
    public string Ease { get; init; } = nameof(Eases.InOutSine);
    public Dictionary<string, float> Pose { get; init; } = [];
    public string? Event { get; init; }
}
