/*
 * Builds easing curves as functions and finds them by name, ignoring case. Out and InOut derive
 * further forms by wrapping a slow-start ease; the bounce is written in its end form and mirrored
 * back. Field initialisers run in text order, so an ease must stand above those built from it, and
 * the name table below them all.
 */
using System.Reflection;

namespace Thornvale.Stage;

/// <summary>Turns the passed part of the time (0 to 1) into the passed part of the way.</summary>
public delegate float Ease(float t);

/// <summary>The common eases by name. In layout files: ease="OutBack".</summary>
public static class Eases
{
    public static readonly Ease Linear = static t => t;
    public static readonly Ease InSine = static t => 1 - MathF.Cos(t * MathF.PI / 2), OutSine = Out(InSine), InOutSine = InOut(InSine);
    public static readonly Ease InQuad = static t => t * t, OutQuad = static t => t * (2 - t), InOutQuad = InOut(InQuad);
    public static readonly Ease InCubic = static t => t * t * t, OutCubic = Out(InCubic), InOutCubic = InOut(InCubic);
    public static readonly Ease InQuint = static t => t * t * t * t * t, OutQuint = Out(InQuint), InOutQuint = InOut(InQuint);
    public static readonly Ease InCirc = static t => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t)), OutCirc = Out(InCirc), InOutCirc = InOut(InCirc);
    public static readonly Ease InBack = Back(1.70158f), OutBack = Out(InBack), InOutBack = InOut(Back(2.5949f));
    public static readonly Ease InElastic = Elastic(.3f), OutElastic = Out(InElastic), InOutElastic = InOut(Elastic(.45f));
    public static readonly Ease OutBounce = Bounce, InBounce = Out(OutBounce), InOutBounce = InOut(InBounce);

    /// <summary>The mirrored ease: what was slow first is slow last.</summary>
    public static Ease Out(Ease ease) => t => 1 - ease(1 - t);
    /// <summary>
    /// With InQuad, t = .25 gives .25 / 2 = .125 and t = .75 gives 1 - .125 = .875.
    /// </summary>
    public static Ease InOut(Ease ease) => t => t < .5f ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;
    /// <summary>Swings back before it starts.</summary>
    public static Ease Back(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);
    /// <summary>
    /// The ends are returned as they are: at t = 0 the formula with period .3 would give about
    /// -0.0005.
    /// </summary>
    public static Ease Elastic(float period) => t => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period);

    /// <summary>
    /// Takes in every public static field, so one of another type would fail the cast.
    /// </summary>
    public static IReadOnlyDictionary<string, Ease> ByName { get; } = typeof(Eases).GetFields(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(f => f.Name, f => (Ease)f.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    static float Bounce(float t)
    {
        const float n = 7.5625f, d = 2.75f;
        if (t < 1 / d) return n * t * t;
        // The assignment runs first, so the last t is already shifted and the product holds its
        // square. At t = 1 / d that is .25 + .75 = 1, which meets the arc before.
        if (t < 2 / d) return n * (t -= 1.5f / d) * t + .75f;
        if (t < 2.5f / d) return n * (t -= 2.25f / d) * t + .9375f;
        return n * (t -= 2.625f / d) * t + .984375f;
    }
}
