using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The ways to start a tween. Each begins in the next frame, or at its place in a sequence.</summary>
public static class TweenShortcuts
{
    /// <summary>Moves within the parent: changes the anchored position.</summary>
    public static ValueTween<Vector2> MoveTo(this RectTransform rect, Vector2 position, float seconds) => new(rect, Position, SetPosition, position, seconds);
    public static ValueTween<float> MoveXTo(this RectTransform rect, float x, float seconds) =>
        new(rect, static o => ((RectTransform)o).AnchoredPosition.X, static (o, v) => { var r = (RectTransform)o; r.AnchoredPosition = r.AnchoredPosition with { X = v }; }, x, seconds);
    public static ValueTween<float> MoveYTo(this RectTransform rect, float y, float seconds) =>
        new(rect, static o => ((RectTransform)o).AnchoredPosition.Y, static (o, v) => { var r = (RectTransform)o; r.AnchoredPosition = r.AnchoredPosition with { Y = v }; }, y, seconds);
    /// <summary>Moves the pivot to a place in the world, wherever the parents are.</summary>
    public static ValueTween<Vector2> MoveToWorld(this RectTransform rect, Vector2 world, float seconds) =>
        new(rect, static o => ((RectTransform)o).Position, static (o, v) => ((RectTransform)o).Position = v, world, seconds);
    /// <summary>Moves within the parent in hops; the height is that of each hop.</summary>
    public static ValueTween<Vector2> JumpTo(this RectTransform rect, Vector2 position, float height, int hops, float seconds) =>
        new ValueTween<Vector2>(rect, Position, SetPosition, position, seconds, (from, to, t) => from + (to - from) * t + new Vector2(0, Hop(t * hops % 1) * height)).Ease(Eases.Linear);
    /// <summary>Moves within the parent along a path of anchored positions.</summary>
    public static ValueTween<Vector2> MoveAlong(this RectTransform rect, MotionPath path, float seconds, bool turn = false) =>
        new(rect, Position, SetPosition, path.At(1), seconds, (_, _, t) =>
        {
            if (turn) rect.Rotation = path.Angle(t);
            return path.At(t);
        });

    public static ValueTween<Vector2> ScaleTo(this RectTransform rect, float scale, float seconds) => rect.ScaleTo(new Vector2(scale), seconds);
    public static ValueTween<Vector2> ScaleTo(this RectTransform rect, Vector2 scale, float seconds) => new(rect, Scale, SetScale, scale, seconds);
    /// <summary>In degrees against the clock. Whole turns count: 360 is one.</summary>
    public static ValueTween<float> RotateTo(this RectTransform rect, float degrees, float seconds) => new(rect, Rotation, SetRotation, degrees, seconds);
    public static ValueTween<Vector2> SizeTo(this RectTransform rect, Vector2 sizeDelta, float seconds) =>
        new(rect, static o => ((RectTransform)o).SizeDelta, static (o, v) => ((RectTransform)o).SizeDelta = v, sizeDelta, seconds);

    /// <summary>Trembles around its place and comes to rest there.</summary>
    public static ValueTween<Vector2> Shake(this RectTransform rect, float strength, float seconds, int shakes = 10) => rect.Shake(new Vector2(strength), seconds, shakes);
    public static ValueTween<Vector2> Shake(this RectTransform rect, Vector2 strength, float seconds, int shakes = 10)
    {
        var ways = new Vector2[shakes + 1];
        float angle = Random.Shared.NextSingle() * 360;
        for (int i = 1; i < shakes; i++, angle += 180 + Random.Shared.Next(-60, 60)) ways[i] = new Vector2(MathF.Cos(angle * MathF.PI / 180), MathF.Sin(angle * MathF.PI / 180)) * strength * (1 - i / (float)shakes);
        return new ValueTween<Vector2>(rect, Position, SetPosition, default, seconds, (from, _, t) =>
        {
            int i = Math.Clamp((int)(t * shakes), 0, shakes - 1);
            return from + Vector2.Lerp(ways[i], ways[i + 1], t * shakes - i);
        }).Ease(Eases.Linear);
    }

    /// <summary>Is knocked by the offset and swings back; elasticity is how far it swings to the other side.</summary>
    public static ValueTween<Vector2> Punch(this RectTransform rect, Vector2 offset, float seconds, int swings = 10, float elasticity = 1) => Punch(rect, Position, SetPosition, offset, seconds, swings, elasticity);
    public static ValueTween<Vector2> PunchScale(this RectTransform rect, float by, float seconds, int swings = 10, float elasticity = 1) => Punch(rect, Scale, SetScale, new Vector2(by), seconds, swings, elasticity);
    public static ValueTween<float> PunchRotation(this RectTransform rect, float degrees, float seconds, int swings = 10, float elasticity = 1) =>
        new ValueTween<float>(rect, Rotation, SetRotation, degrees, seconds, (from, by, t) => from + by * Swing(t, swings, elasticity)).Ease(Eases.Linear);

    public static ValueTween<float> FadeTo(this Graphic graphic, float alpha, float seconds) => new(graphic, static o => ((Graphic)o).Alpha, static (o, v) => ((Graphic)o).Alpha = v, alpha, seconds);
    public static ValueTween<float> FadeTo(this CanvasGroup group, float alpha, float seconds) => new(group, static o => ((CanvasGroup)o).Alpha, static (o, v) => ((CanvasGroup)o).Alpha = v, alpha, seconds);
    public static ValueTween<SKColor> ColorTo(this Graphic graphic, SKColor color, float seconds) => new(graphic, static o => ((Graphic)o).Color, static (o, v) => ((Graphic)o).Color = v, color, seconds);

    /// <summary>Ends every tween that changes this rectangle, also inside sequences.</summary>
    public static void KillTweens(this RectTransform rect, bool complete = false) => Tweens.Current.Kill(rect, complete);

    static readonly Func<object, Vector2> Position = static o => ((RectTransform)o).AnchoredPosition, Scale = static o => ((RectTransform)o).Scale;
    static readonly Func<object, float> Rotation = static o => ((RectTransform)o).Rotation;
    static readonly Action<object, Vector2> SetPosition = static (o, v) => ((RectTransform)o).AnchoredPosition = v, SetScale = static (o, v) => ((RectTransform)o).Scale = v;
    static readonly Action<object, float> SetRotation = static (o, v) => ((RectTransform)o).Rotation = v;

    static ValueTween<Vector2> Punch(RectTransform rect, Func<object, Vector2> get, Action<object, Vector2> set, Vector2 by, float seconds, int swings, float elasticity) =>
        new ValueTween<Vector2>(rect, get, set, by, seconds, (from, b, t) => from + b * Swing(t, swings, elasticity)).Ease(Eases.Linear);

    static float Hop(float t) => 4 * t * (1 - t);
    static float Swing(float t, int swings, float elasticity)
    {
        float wave = MathF.Sin(t * MathF.PI * Math.Max(1, swings)) * (1 - t);
        return wave < 0 ? wave * elasticity : wave;
    }
}
