using System.Numerics;

namespace Thornvale.Stage;

/// <summary>What the pointer did, in units of the world. One object is reused: copy what you keep.</summary>
public sealed class PointerEvent
{
    public Vector2 Position { get; internal set; }
    /// <summary>Since the last event of the drag.</summary>
    public Vector2 Delta { get; internal set; }
    /// <summary>Where the button went down.</summary>
    public Vector2 PressPosition { get; internal set; }
    /// <summary>Of the wheel: up and right are positive, one is a notch.</summary>
    public Vector2 Scroll { get; internal set; }
    /// <summary>The graphic that is hit; the handler may be on an object above it.</summary>
    public SceneObject? Target { get; internal set; }
    /// <summary>What is being dragged, while a drag goes on.</summary>
    public SceneObject? Dragged { get; internal set; }
    /// <summary>For OnEndDrag: the drag was broken off (the object went away, or Escape).</summary>
    public bool Cancelled { get; internal set; }
}
