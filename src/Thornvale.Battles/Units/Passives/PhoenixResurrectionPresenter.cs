using Thornvale.Battles.Units.Enemies;

namespace Thornvale.Battles.Units.Passives;

/// <summary>A fallen creature hatches from a burning egg.</summary>
public sealed class PhoenixResurrectionPresenter : PassiveEffectsPresenter
{
    const float FadeVitalsBarDuration = .2f;
    [SceneField] Image _egg = null!;
    [SceneField] ParticleEmitter _eggParticles = null!, _hatching = null!;

    /// <summary>The creature lives again when the egg breaks, whatever happens before.</summary>
    public override async Task OnLifeChangedEffectAsync(CreatureView creature, Action onRise, CancellationToken cancel)
    {
        await Game.Loop.Until(() => !creature.IsAnimating, cancel); // it falls first
        _ = creature.UpdateUiVisibility(false, FadeVitalsBarDuration);
        var length = creature.Object.GetInChildren<BattlefieldAtlasOverride>()?.PlayAnimation("resurrection") ?? 0;
        _eggParticles.Rect.Position = creature.Rect.Position;
        _eggParticles.Play();
        _egg.Object.SetActive(true);
        await new Sequence()
            .Append(_egg.Rect.ScaleTo(1, .3f).From(default).Ease(Eases.OutBack))
            .Append(_egg.Rect.RotateTo(9, .07f).From(-9).Loops(8, LoopKind.Yoyo))
            .Interval(Math.Max(0, length - .86f))
            .OnEnd(() => _egg.Object.SetActive(false)).Wait(cancel);
        cancel.ThrowIfCancellationRequested();
        _eggParticles.Stop();
        _hatching.Play();
        onRise();
        _ = creature.UpdateUiVisibility(true, FadeVitalsBarDuration);
    }
}
