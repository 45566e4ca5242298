/*
 * Maps the elapsed part of a movement, 0 to 1, to the part of the way covered, by a named curve.
 */
namespace Thornvale.Stage;

/// <summary>The few curves that wooden toys move by.</summary>
static class FigureEase
{
    /// <summary>
    /// The back and elastic curves leave the range 0 to 1 on the way; an unknown name throws.
    /// </summary>
    public static float Apply(string name, float t) => name switch
    {
        "in-quad" => t * t,
        "out-quad" => 1 - (1 - t) * (1 - t),
        "in-out-sine" => (1 - MathF.Cos(t * MathF.PI)) / 2,
        "in-cubic" => t * t * t,
        "out-cubic" => 1 - MathF.Pow(1 - t, 3),
        "out-back" => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2),
        "in-back" => 2.7f * t * t * t - 1.7f * t * t,
        "out-elastic" => t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - .75f) * MathF.Tau / 3) + 1,
        "out-bounce" => Bounce(t),
        "linear" => t,
        _ => throw new FormatException($"no ease is named '{name}'"),
    };

    /// <summary>
    /// The arms shift t before squaring it: .5 becomes -.04545, which gives .015625 + .75 =
    /// .765625.
    /// </summary>
    static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + .75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + .9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + .984375f,
    };
}
