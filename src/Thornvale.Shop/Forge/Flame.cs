namespace Thornvale.Shop;

/// <summary>Lets a board of flames sway.</summary>
public sealed class Flame : Component, IUpdate
{
    const float Reach = 5;

    public float Pace { get; set; } = 4;
    float _time, _shift;

    public void Update(float dt)
    {
        _time += dt;
        var shift = MathF.Round(MathF.Sin(_time * Pace) * Reach);
        Rect.AnchoredPosition += new System.Numerics.Vector2(shift - _shift, 0);
        _shift = shift;
    }
}
