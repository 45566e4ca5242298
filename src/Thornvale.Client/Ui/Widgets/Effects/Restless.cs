using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>
/// Scenery that never rests: it sways about its place, turns, glimmers or hops. It moves in steps that nobody sees, so that most frames have
/// nothing to draw.
/// </summary>
public sealed class Restless : Component, IUpdate
{
    const float GlimmerSteps = 24, HopSeconds = .45f;

    float _offset, _angle;
    Vector2 _place;

    /// <summary>Units to either side.</summary>
    public Vector2 Sway { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Turn { get; set; }

    /// <summary>How many units it jumps up, once each time.</summary>
    public float Hop { get; set; }

    /// <summary>It fades away and comes back.</summary>
    public bool Glimmer { get; set; }

    /// <summary>How long it takes to be where it was.</summary>
    public float Seconds { get; set; } = 6;

    protected override void Awake()
    {
        _place = Rect.AnchoredPosition;
        _offset = Math.Abs(_place.X + _place.Y) % 100 / 100 * Seconds; // neighbours are not in step
    }

    public void Update(float dt)
    {
        // The same sky on two screens goes on from one to the other.
        var swing = MathF.Sin((float)((Game.Loop.Time + _offset) / Seconds % 1) * MathF.Tau);
        if (Sway != default) Rect.AnchoredPosition = _place + new Vector2(MathF.Round(Sway.X * swing), MathF.Round(Sway.Y * swing));
        if (Hop != 0)
        {
            var air = (float)((Game.Loop.Time + _offset) % Seconds) / HopSeconds;
            Rect.AnchoredPosition = _place + new Vector2(0, air < 1 ? MathF.Round(4 * Hop * air * (1 - air)) : 0);
        }
        if (Turn != 0) Rect.Rotation = MathF.Round(_angle = (_angle + Turn * dt) % 360);
        if (Glimmer) Object.Get<Image>()!.Alpha = MathF.Round((swing + 1) / 2 * GlimmerSteps) / GlimmerSteps;
    }
}
