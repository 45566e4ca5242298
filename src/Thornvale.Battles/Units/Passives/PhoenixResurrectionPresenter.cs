using Thornvale.Battles.Units.Enemies;
using Thornvale.Stage;

namespace Thornvale.Battles.Units.Passives;

/// <summary>A fallen creature rises from a blaze.</summary>
public sealed class PhoenixResurrectionPresenter : PassiveEffectsPresenter
{
    const float FadeVitalsBarDuration = .2f, Blaze = .9f;
    [SceneField] ParticleEmitter _eggParticles = null!;

    /// <summary>The creature lives again when the blaze is at its end, whatever happens before.</summary>
    public override async Task OnLifeChangedEffectAsync(ICreaturePresenter creature, Action onRise, CancellationToken cancel)
    {
        _ = creature.UpdateUiVisibility(false, FadeVitalsBarDuration);
        _eggParticles.Rect.Position = creature.Root.Rect.Position;
        _eggParticles.Play();
        var length = creature.Root.GetInChildren<BattlefieldAtlasOverride>()?.PlayAnimation("resurrection") ?? 0;
        await Game.Loop.Delay(Math.Max(length, Blaze), cancel);
        _eggParticles.Stop();
        onRise();
        _ = creature.UpdateUiVisibility(true, FadeVitalsBarDuration);
    }
}
