using System.Numerics;
using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A look for a state: <c>&lt;ColorState id="states[]" state="INACTIVE" color="TextOff"/&gt;</c>.</summary>
public sealed class ColorState
{
    public VisualState State { get; set; }
    public SKColor Color { get; set; }
}

public sealed class GraphicColorVisualStateChanger : VisualStateChanger
{
    [SceneField] Graphic _image = null!;
    [SceneField] List<ColorState> _states = [];

    public override Tween? ChangeState(VisualState state, bool isImmediate) =>
        _states.Find(s => s.State == state) is { } look ? WithEase(_image.ColorTo(look.Color, Duration(isImmediate))) : null;
}

public sealed class PositionState
{
    public VisualState State { get; set; }
    public Vector2 Position { get; set; }
}

public sealed class AnchoredPositionVisualStateChanger : VisualStateChanger
{
    [SceneField] List<PositionState> _states = [];

    public override Tween? ChangeState(VisualState state, bool isImmediate) =>
        _states.Find(s => s.State == state) is { } look ? WithEase(Rect.MoveTo(look.Position, Duration(isImmediate))) : null;
}

/// <summary>Shows one object for each state. A state without an object leaves them as they are.</summary>
public sealed class GameObjectActivityVisualStateChanger : VisualStateChanger
{
    [SceneField(Optional = true)] SceneObject? _active = null, _inactive = null, _available = null, _unavailable = null;

    public override Tween? ChangeState(VisualState state, bool isImmediate)
    {
        SceneObject?[] looks = [_active, _inactive, _available, _unavailable];
        if (looks[(int)state] is not { } shown) return null;
        return new Sequence().Append(() =>
        {
            foreach (var look in looks) look?.SetActive(look == shown);
        });
    }
}
