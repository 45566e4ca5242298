namespace Thornvale.Stage;

/// <summary>The settings that every tween and sequence has; each returns the tween, so they can be chained.</summary>
public static class TweenSettings
{
    /// <summary>Tweens use OutQuad and sequences Linear when nothing is said.</summary>
    public static T Ease<T>(this T tween, Ease ease) where T : Tween { tween.Easing = ease; return tween; }
    public static T Ease<T>(this T tween, AnimationCurve curve) where T : Tween { tween.Easing = curve.Evaluate; return tween; }
    public static T Delay<T>(this T tween, float seconds) where T : Tween { tween.Pause = seconds; return tween; }
    /// <summary>Plays that many rounds; -1 is endless.</summary>
    public static T Loops<T>(this T tween, int rounds, LoopKind kind = LoopKind.Restart) where T : Tween
    {
        (tween.Rounds, tween.Loop) = (rounds, kind);
        return tween;
    }

    /// <summary>A name or object to find it by: <see cref="Tweens.Kill"/>.</summary>
    public static T Id<T>(this T tween, object id) where T : Tween { tween.Name = id; return tween; }
    /// <summary>Ends with this component, object or rectangle, and is found by it. Tweens of one object have this by themselves.</summary>
    public static T For<T>(this T tween, object target) where T : Tween { tween.Target = target; return tween; }
    /// <summary>Runs on real time: neither the game's pause nor its speed changes it.</summary>
    public static T Unscaled<T>(this T tween) where T : Tween { tween.OnRealTime = true; return tween; }
    public static T Speed<T>(this T tween, float factor) where T : Tween { tween.Rate = factor; return tween; }

    public static T OnUpdate<T>(this T tween, Action action) where T : Tween { tween.Updated += action; return tween; }
    /// <summary>Runs when it reaches its end, not when it is killed before.</summary>
    public static T OnComplete<T>(this T tween, Action action) where T : Tween { tween.Completed += action; return tween; }
    /// <summary>Runs when it is over in whatever way.</summary>
    public static T OnEnd<T>(this T tween, Action action) where T : Tween { tween.Ended += action; return tween; }
}
