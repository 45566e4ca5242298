using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The ways to start a tween. Each begins in the next frame, or at its place in a sequence.</summary>
public static class TweenShortcuts
{
    /// <summary>Moves within the parent: changes the anchored position.</summary>
    public static ValueTween<RectTransform, Vector2> MoveTo(this RectTransform rect, Vector2 position, float seconds) => Moving(rect, position, seconds);

    public static ValueTween<RectTransform, float> MoveXTo(this RectTransform rect, float x, float seconds) =>
        new(rect, static r => r.AnchoredPosition.X, static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { X = v }, x, seconds);

    public static ValueTween<RectTransform, float> MoveYTo(this RectTransform rect, float y, float seconds) =>
        new(rect, static r => r.AnchoredPosition.Y, static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { Y = v }, y, seconds);

    /// <summary>Moves the pivot to a place in the world, wherever the parents are.</summary>
    public static ValueTween<RectTransform, Vector2> MoveToWorld(this RectTransform rect, Vector2 world, float seconds) =>
        new(rect, static r => r.Position, static (r, v) => r.Position = v, world, seconds);

    /// <summary>Moves within the parent in hops; the height is that of each hop.</summary>
    public static ValueTween<RectTransform, Vector2> JumpTo(this RectTransform rect, Vector2 position, float height, int hops, float seconds)
    {
        Vector2 Hop(Vector2 from, Vector2 to, float t)
        {
            float part = t * hops % 1;
            return from + (to - from) * t + new Vector2(0, 4 * part * (1 - part) * height);
        }
        return Moving(rect, position, seconds, Hop).Ease(Eases.Linear);
    }

    /// <summary>Moves within the parent along a path of anchored positions.</summary>
    public static ValueTween<RectTransform, Vector2> MoveAlong(this RectTransform rect, MotionPath path, float seconds, bool turn = false) =>
        Moving(rect, path.At(1), seconds, (_, _, t) =>
        {
            if (turn) rect.Rotation = path.Angle(t);
            return path.At(t);
        });

    public static ValueTween<RectTransform, Vector2> ScaleTo(this RectTransform rect, float scale, float seconds) => Scaling(rect, new(scale), seconds);
    public static ValueTween<RectTransform, Vector2> ScaleTo(this RectTransform rect, Vector2 scale, float seconds) => Scaling(rect, scale, seconds);

    /// <summary>In degrees against the clock. Whole turns count: 360 is one.</summary>
    public static ValueTween<RectTransform, float> RotateTo(this RectTransform rect, float degrees, float seconds) =>
        new(rect, static r => r.Rotation, static (r, v) => r.Rotation = v, degrees, seconds);

    public static ValueTween<RectTransform, Vector2> SizeTo(this RectTransform rect, Vector2 sizeDelta, float seconds) =>
        new(rect, static r => r.SizeDelta, static (r, v) => r.SizeDelta = v, sizeDelta, seconds);

    /// <summary>Trembles around its place and comes to rest there.</summary>
    public static ValueTween<RectTransform, Vector2> Shake(this RectTransform rect, float strength, float seconds, int shakes = 10) =>
        rect.Shake(new Vector2(strength), seconds, shakes);

    public static ValueTween<RectTransform, Vector2> Shake(this RectTransform rect, Vector2 strength, float seconds, int shakes = 10)
    {
        // To and fro, each time a little aside and less far; it begins and ends in its place.
        var stops = new Vector2[shakes + 1];
        float angle = Random.Shared.NextSingle() * MathF.Tau;
        for (int i = 1; i < shakes; i++)
        {
            stops[i] = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * strength * (1 - i / (float)shakes);
            angle += MathF.PI + Random.Shared.NextSingle() * 2 - 1;
        }
        return Moving(rect, default, seconds, (from, _, t) =>
        {
            int i = Math.Clamp((int)(t * shakes), 0, shakes - 1);
            return from + Vector2.Lerp(stops[i], stops[i + 1], t * shakes - i);
        }).Ease(Eases.Linear);
    }

    /// <summary>Is knocked by the offset and swings back; elasticity is how far it swings to the other side.</summary>
    public static ValueTween<RectTransform, Vector2> Punch(this RectTransform rect, Vector2 offset, float seconds, int swings = 10, float elasticity = 1) =>
        Moving(rect, offset, seconds, (from, by, t) => from + by * Swing(t, swings, elasticity)).Ease(Eases.Linear);

    public static ValueTween<RectTransform, Vector2> PunchScale(this RectTransform rect, float by, float seconds, int swings = 10, float elasticity = 1) =>
        Scaling(rect, new(by), seconds, (from, by, t) => from + by * Swing(t, swings, elasticity)).Ease(Eases.Linear);

    public static ValueTween<Graphic, float> FadeTo(this Graphic graphic, float alpha, float seconds) =>
        new(graphic, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    public static ValueTween<CanvasGroup, float> FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        new(group, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    public static ValueTween<Graphic, SKColor> ColorTo(this Graphic graphic, SKColor color, float seconds) =>
        new(graphic, static g => g.Color, static (g, v) => g.Color = v, color, seconds);

    public static ValueTween<Image, float> FillTo(this Image image, float amount, float seconds) =>
        new(image, static i => i.FillAmount, static (i, v) => i.FillAmount = v, amount, seconds);

    /// <summary>Shows the text letter by letter, up to so many or to its end.</summary>
    public static ValueTween<Text, float> RevealTo(this Text text, float seconds, int characters = -1) =>
        new ValueTween<Text, float>(text, static t => Math.Min(t.VisibleCharacters, t.CharacterCount), static (t, v) => t.VisibleCharacters = (int)v,
            characters < 0 ? text.CharacterCount : characters, seconds).Ease(Eases.Linear);

    /// <summary>Ends every tween that changes this rectangle, also inside sequences.</summary>
    public static void KillTweens(this RectTransform rect, bool complete = false) => Tweens.Current.Kill(rect, complete);

    static ValueTween<RectTransform, Vector2> Moving(RectTransform rect, Vector2 to, float seconds, Func<Vector2, Vector2, float, Vector2>? mix = null) =>
        new(rect, static r => r.AnchoredPosition, static (r, v) => r.AnchoredPosition = v, to, seconds, mix);

    static ValueTween<RectTransform, Vector2> Scaling(RectTransform rect, Vector2 to, float seconds, Func<Vector2, Vector2, float, Vector2>? mix = null) =>
        new(rect, static r => r.Scale, static (r, v) => r.Scale = v, to, seconds, mix);

    static float Swing(float t, int swings, float elasticity)
    {
        float wave = MathF.Sin(t * MathF.PI * Math.Max(1, swings)) * (1 - t);
        return wave < 0 ? wave * elasticity : wave;
    }
}
