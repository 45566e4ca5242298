using System.Numerics;
using SkiaSharp;
using Thornvale.Battles.Effects.Visual;

namespace Thornvale.Battles.Units.Enemies;

/// <summary>The figure of an enemy: it breathes, acts, is hit, comes and goes.</summary>
public sealed class BattlefieldAtlasOverride : Component
{
    /// <summary>How high a figure of each size may be, so that it leaves room for its bars and for those before it.</summary>
    static readonly float[] Highest = [245, 320, 420, 520];

    /// <summary>How much larger than ordinary creatures those of each size are.</summary>
    static readonly float[] Scales = [1, 1.6f, 2.2f, 2.6f];
    const float HitTint = .3f;
    [SceneField] Figure _figure = null!;
    [Inject] Spawner<EnemySpawnEffect, CreatureSize> _spawnEffectSpawner = null!;
    [Inject] Spawner<NormalEnemyDieEffect, CreatureSize> _dieEffectSpawner = null!;
    [Inject] Spawner<BigEnemyDieEffect, CreatureSize> _bigDieEffectSpawner = null!;
    Sequence? _hit, _currentAnimation;

    public bool IsAlive { get; private set; } = true;

    /// <summary>The top of the figure at rest, in the space of its view.</summary>
    public float Height => _figure.Bounds.H * _figure.Rect.Scale.Y;

    /// <summary>Where attacks on it land.</summary>
    public Vector2 AttackAnchor => _figure.Rect.ToWorld(new(0, _figure.Bounds.H * .5f));

    public void Setup(FigureData data, CreatureSize size, float scale)
    {
        _figure.Data = data;
        _figure.Material.Clear();
        _figure.Rect.Scale = new(Math.Min(scale * Scales[(int)size], Highest[(int)size] / _figure.Bounds.H));
        _figure.Rect.AnchoredPosition = default;
        IsAlive = true;
        PlayIdle(randomOffset: true);
    }

    public void PlayIdle(bool randomOffset)
    {
        if (_figure.Play("idle", loop: true) is { } idle && randomOffset) idle.Time = Random.Shared.NextSingle() * idle.Duration;
        ShuffleAnimations();
    }

    /// <summary>After some breaths it looks around.</summary>
    void ShuffleAnimations()
    {
        if (_figure.Data!.Find("idle") is not { } idle || _figure.Data.Find("idle_look") is not { } look) return;
        _figure.Player!.Queue(0, look, loop: false, delay: Random.Shared.Next(3, 9) * idle.Duration).Completed = () => PlayIdle(randomOffset: false);
    }

    /// <summary>Plays it once and goes on breathing.</summary>
    /// <returns>Its length in seconds; 0 when the figure has no such animation.</returns>
    public float PlayAnimation(string animationName)
    {
        if (_figure.Play(animationName) is not { } track) return 0;
        _figure.Queue("idle", loop: true);
        ShuffleAnimations();
        return track.Duration;
    }

    public void SetVisibility(bool visible) => _figure.Object.SetActive(visible);

    public Sequence Spawn(CreatureSize size, Action? uiFadeCallback)
    {
        IsAlive = true;
        _currentAnimation?.Kill(complete: true);
        _figure.Object.SetActive(true);
        _figure.Shadow = 1;
        if (PlayAnimation("entrance") is > 0 and var seconds) // who has an entrance of its own needs no effect
            return _currentAnimation = new Sequence().Interval(seconds * .6f).OnComplete(() => uiFadeCallback?.Invoke());
        PlayAnimation("spawn");
        var effect = _spawnEffectSpawner.Spawn(size, Object);
        _currentAnimation = effect.Play(_figure).Insert(0, () => uiFadeCallback?.Invoke()).OnEnd(effect.Dispose);
        return _currentAnimation;
    }

    public Sequence Die(CreatureSize size)
    {
        _hit?.Kill(complete: true);
        IsAlive = false;
        EnemyDieEffect effect = size == CreatureSize.NORMAL ? _dieEffectSpawner.Spawn(size, Object) : _bigDieEffectSpawner.Spawn(size, Object);
        _currentAnimation = effect.Play(_figure).OnEnd(effect.Dispose);
        return _currentAnimation;
    }

    /// <summary>A bump and a red tint, through which the face still shows. A new hit cuts the last one off.</summary>
    public Sequence Hit()
    {
        _hit?.Kill();
        if (IsAlive) PlayAnimation("hit");
        return _hit = new Sequence().Id("BattlefieldAtlasOverride - Hit")
            .Insert(0, _figure.Rect.MoveYTo(10, .05f))
            .Insert(.05f, _figure.Rect.MoveYTo(0, .05f))
            .Insert(0, Tween.Value(HitTint, 0, .3f, Flash).For(_figure))
            .Append(_figure.Material.Clear);
    }

    void Flash(float x)
    {
        _figure.Material.SetColor("_Color", (SKColor)new SKColorF(1, 1 - x, 1 - x));
        _figure.Material.SetColor("_Black", (SKColor)new SKColorF(.5f * x, 0, 0));
    }

    public void Cleanup()
    {
        _hit?.Kill();
        _currentAnimation?.Kill(complete: true);
    }
}
