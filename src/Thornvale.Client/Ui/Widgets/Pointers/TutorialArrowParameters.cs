using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>On a thing that the arrow points at: how it stands there, whatever the lesson says.</summary>
public sealed class TutorialArrowParameters : Component
{
    public Vector2 Offset { get; set; }
    public float Rotation { get; set; }
    public bool Mirrored { get; set; }
}
