namespace Thornvale.Battles.Effects.Visual;

/// <summary>Gives effects of one class, whose layout file has the name of the class.</summary>
public sealed class Spawner<TEffect, TKey>(Templates templates, BattlefieldVisualEffectsInstaller home) where TEffect : VisualEffect<TKey>
{
    readonly Pool<TEffect> _pool = new(templates.Get(typeof(TEffect).Name), home.Free);

    /// <summary>An effect that plays already, in the middle of the parent.</summary>
    public TEffect Spawn(TKey key, SceneObject parent)
    {
        var effect = _pool.Take(parent);
        effect.Rect.AnchoredPosition = default;
        effect.OnSpawned(key, () => _pool.Return(effect));
        return effect;
    }
}
