using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>On a thing that the hand points at: where exactly, and from which side.</summary>
public sealed class TutorialHandParameters : Component
{
    /// <summary>The offset counts twice.</summary>
    public bool AddOffset { get; set; }
    public Vector2 Offset { get; set; }
    public bool OverrideRotation { get; set; }
    public float Rotation { get; set; }
}
