using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>How far every joint of a skeleton is moved. All zero is the figure at rest.</summary>
public sealed class FigurePose(int bones)
{
    const int Joints = 7;
    readonly float[] _values = new float[bones * Joints];

    public float this[int bone, FigureJoint joint] => _values[bone * Joints + (int)joint];
    /// <summary>How much of the whole figure is to be seen. It is no part of the drawn frame.</summary>
    public float Opacity => Math.Clamp(1 + this[0, FigureJoint.Fade], 0, 1);

    public void Clear() => Array.Clear(_values);

    public void Add(FigureStep step, float weight)
    {
        foreach (var m in step.Pose) _values[m.Bone * Joints + (int)m.Joint] += m.Value * weight;
    }

    /// <summary>Goes from this pose towards another one.</summary>
    public void Blend(FigurePose to, float weight)
    {
        for (int i = 0; i < _values.Length; i++) _values[i] += (to._values[i] - _values[i]) * weight;
    }

    /// <summary>Takes over the joints that the animation moves anywhere, and leaves the others.</summary>
    public void Overlay(FigurePose from, FigureAnimation animation)
    {
        foreach (var step in animation.Steps)
            foreach (var m in step.Pose) _values[m.Bone * Joints + (int)m.Joint] = from._values[m.Bone * Joints + (int)m.Joint];
    }

    /// <summary>Rounds the pose to what the eye can tell apart, so that equal moments share one drawn frame.</summary>
    public FigurePoseKey Round()
    {
        var steps = new short[_values.Length];
        for (int i = 0; i < steps.Length; i++)
        {
            float fine = (FigureJoint)(i % Joints) switch
            {
                FigureJoint.Turn or FigureJoint.X or FigureJoint.Y => 2,
                FigureJoint.Blink => 1,
                FigureJoint.Fade => 0,
                _ => 250,
            };
            steps[i] = (short)MathF.Round(_values[i] * fine);
            if (fine > 0) _values[i] = steps[i] / fine;
        }
        return new(steps);
    }

    /// <summary>Everything that drawing needs of this pose.</summary>
    public FigureMoment At(FigureBone[] skeleton) => new(Place(skeleton), this[0, FigureJoint.Blink] > .5f);

    /// <summary>The place of every bone, from the figure at rest to the posed one.</summary>
    public SKMatrix[] Place(FigureBone[] skeleton)
    {
        var all = new SKMatrix[skeleton.Length];
        for (int i = 0; i < all.Length; i++)
        {
            var b = skeleton[i];
            float size = 1 + this[i, FigureJoint.Size], stretch = this[i, FigureJoint.Stretch];
            var m = SKMatrix.CreateTranslation(b.X + this[i, FigureJoint.X], b.Y + this[i, FigureJoint.Y])
                .PreConcat(SKMatrix.CreateRotationDegrees(this[i, FigureJoint.Turn]))
                .PreConcat(SKMatrix.CreateScale(size * (1 - stretch * .5f), size * (1 + stretch)))
                .PreConcat(SKMatrix.CreateTranslation(-b.X, -b.Y));
            all[i] = b.Parent < 0 ? m : all[b.Parent].PreConcat(m);
        }
        return all;
    }
}

/// <summary>Where the bones are, and whether the eyes are shut.</summary>
public sealed record FigureMoment(SKMatrix[] Bones, bool EyesShut);

/// <summary>A rounded pose, to find its frame by.</summary>
public readonly struct FigurePoseKey(short[] steps) : IEquatable<FigurePoseKey>
{
    readonly short[] _steps = steps;

    public bool Equals(FigurePoseKey other) => _steps.AsSpan().SequenceEqual(other._steps);
    public override bool Equals(object? other) => other is FigurePoseKey k && Equals(k);
    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.AddBytes(System.Runtime.InteropServices.MemoryMarshal.AsBytes(_steps.AsSpan()));
        return hash.ToHashCode();
    }
}
