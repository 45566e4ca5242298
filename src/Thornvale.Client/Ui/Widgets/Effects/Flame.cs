namespace Thornvale.Client.Ui.Widgets;

/// <summary>A board of flames that rocks on its pin.</summary>
public sealed class Flame : Component, IUpdate
{
    /// <summary>Toys move in small steps, and between them nothing has to be drawn.</summary>
    const float Step = .6f;

    public float Pace { get; set; } = 4;
    /// <summary>Degrees to each side.</summary>
    public float Lean { get; set; } = 3;
    double _time;

    public void Update(float dt)
    {
        _time += dt;
        Rect.Rotation = MathF.Round((float)Math.Sin(_time * Pace) * Lean / Step) * Step;
    }
}
