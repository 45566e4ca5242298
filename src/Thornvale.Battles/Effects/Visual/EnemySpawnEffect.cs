using SkiaSharp;

namespace Thornvale.Battles.Effects.Visual;

/// <summary>An enemy appears: a white outline that takes on its colours.</summary>
public sealed class EnemySpawnEffect : SizeEffect
{
    const float Silhouette = .2f, Colours = .35f;
    public const float Duration = Silhouette + Colours;

    public Sequence Play(Figure figure)
    {
        var material = figure.Material;
        // At once, or the whole figure would flash up before the first step.
        Tint(material, 0, 1, 0);
        (material["_Progress"], figure.Shadow) = (0, 0);
        return new Sequence()
            .Insert(0, Tween.Value(0, 1, Duration, x => material["_Progress"] = x).For(figure))
            .Insert(0, Tween.Value(0, 1, Silhouette, x => Tint(material, x, 1, x)).For(figure))
            .Insert(Silhouette, Tween.Value(0, 1, Colours, x => Tint(material, 1, 1 - x, 1)).For(figure))
            .Insert(Silhouette, Tween.Value(0, 1, Colours, x => figure.Shadow = x).For(figure))
            .OnEnd(material.Clear);
    }

    /// <param name="white">How far the dark parts are white.</param>
    static void Tint(MaterialValues material, float light, float white, float alpha)
    {
        material.SetColor("_Color", Grey(light, alpha));
        material.SetColor("_Black", Grey(white, 1));
    }

    static SKColor Grey(float value, float alpha) => (SKColor)new SKColorF(value, value, value, alpha);
}
