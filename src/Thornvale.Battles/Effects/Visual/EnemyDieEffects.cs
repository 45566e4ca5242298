using SkiaSharp;

namespace Thornvale.Battles.Effects.Visual;

/// <summary>An enemy leaves the field for good, unless somebody calls it back.</summary>
public abstract class EnemyDieEffect : SizeEffect
{
    const float ShadowFade = .5f;

    public abstract Sequence Play(Figure figure);

    protected static void FadeAway(Sequence sequence, Figure figure, float from, float seconds)
    {
        sequence.Insert(from, Tween.Value(1, 0, seconds, x => figure.Material["_Progress"] = x).For(figure).Ease(Eases.InQuad));
        sequence.Insert(from, Tween.Value(1, 0, ShadowFade, x => figure.Shadow = x).For(figure));
        sequence.OnComplete(() => figure.Object.SetActive(false)).OnEnd(figure.Material.Clear);
    }
}

/// <summary>The toy tips over and crumbles.</summary>
public sealed class NormalEnemyDieEffect : EnemyDieEffect
{
    const float Fall = .4f, Dissolve = .6f;

    public override Sequence Play(Figure figure)
    {
        figure.Play("death");
        var sequence = new Sequence();
        FadeAway(sequence, figure, Fall, Dissolve);
        return sequence;
    }
}

/// <summary>A large enemy glows up, bursts and crumbles.</summary>
public sealed class BigEnemyDieEffect : EnemyDieEffect
{
    const float Load = 1.4f, Dissolve = .9f, UsualHeight = 330;
    [SceneField] ParticleEmitter _explodeParticle = null!;

    public override Sequence Play(Figure figure)
    {
        var size = figure.Bounds.H * figure.Rect.Scale.Y / UsualHeight;
        Emitter.Size = _explodeParticle.Size = size;
        var sequence = new Sequence()
            .Insert(0, Tween.Value(0, 1, Load, x => figure.Material.SetColor("_Black", (SKColor)new SKColorF(x, x, x))).For(figure))
            .Insert(Load, _explodeParticle.Play);
        FadeAway(sequence, figure, Load, Dissolve);
        return sequence.Interval(.1f);
    }
}
