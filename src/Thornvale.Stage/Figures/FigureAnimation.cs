namespace Thornvale.Stage;

/// <summary>A named movement: poses one after the other, each reached in its own time and ease.</summary>
public sealed record FigureAnimation
{
    public required string Name { get; init; }
    public bool Loop { get; init; }
    /// <summary>How long other animations take to blend into this one.</summary>
    public float Mix { get; init; }
    public required FigureStep[] Steps { get; init; }
    public FigureEvent[] Events { get; init; } = [];

    [System.Text.Json.Serialization.JsonIgnore]
    public float Duration => field > 0 ? field : field = Steps.Sum(s => s.Time);

    /// <summary>Writes the pose at a time. A looping animation starts from its last pose, any other from rest.</summary>
    public void Sample(float time, FigurePose pose)
    {
        pose.Clear();
        if (Loop) time -= MathF.Floor(time / Duration) * Duration;
        var from = Loop ? Steps[^1] : null;
        foreach (var step in Steps)
        {
            if (time < step.Time)
            {
                float t = Eases.ByName[step.Ease](time / step.Time);
                if (from != null) pose.Add(from, 1 - t);
                pose.Add(step, t);
                return;
            }
            time -= step.Time;
            from = step;
        }
        pose.Add(Steps[^1], 1);
    }
}

/// <summary>A pose to reach: for each moved joint its bone, what moves, and how far. The ease is one of <see cref="Eases"/>.</summary>
public sealed record FigureStep(float Time, string Ease, FigureMove[] Pose);
public readonly record struct FigureMove(int Bone, FigureJoint Joint, float Value);
public sealed record FigureEvent(string Name, float Time);

/// <summary>
/// What of a bone can move. Turn is in degrees, X and Y in units, Stretch, Size and Fade are differences from 1.
/// Fade and Blink count for the whole figure, on its first bone; a Blink of more than a half shuts the eyes.
/// </summary>
public enum FigureJoint { Turn, X, Y, Stretch, Size, Fade, Blink }
