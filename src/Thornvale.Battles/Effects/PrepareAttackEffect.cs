using Thornvale.Battles.Effects.Visual;

namespace Thornvale.Battles.Effects;

/// <summary>The strength that an attacker gathers, in four stages: a ball of light that grows, and will leave as bolts.</summary>
public sealed class PrepareAttackEffect : TeamEffect
{
    static readonly GameplaySound[] StageEnteredSounds =
        [GameplaySound.PrepareAttackStage_1, GameplaySound.PrepareAttackStage_2, GameplaySound.PrepareAttackStage_3, GameplaySound.PrepareAttackStage_3];
    static readonly float[] Scales = [.7f, .9f, 1.1f, 1.35f];
    const float Grow = .3f, Fade = .15f;
    [SceneField] ParticleEmitter _stageChangedEffect = null!;
    [SceneField] Image _charge = null!;
    [Inject] SoundsManager _soundsManager = null!;
    ISoundEffect? _ambientLoop;
    int _currentStage = -1;

    public void SetStage(int stage)
    {
        _ambientLoop ??= _soundsManager.PlayGameplaySound(GameplaySound.PrepareAttackLoop);
        Emitter.Size = Scales[stage - 1];
        if (stage == _currentStage) return;
        if (_currentStage < 0) (_charge.Rect.Scale, _charge.Alpha) = (default, 1);
        _charge.Rect.ScaleTo(Emitter.Size, Grow).Ease(Eases.OutBack);
        _currentStage = stage;
        _stageChangedEffect.Size = Emitter.Size;
        _stageChangedEffect.Play();
        _soundsManager.PlayGameplaySound(StageEnteredSounds[stage - 1]);
    }

    public async Task FadeEffect()
    {
        _ambientLoop?.Fade(0, .2f);
        Emitter.Stop();
        _ = _charge.FadeTo(0, Fade);
        await Game.Loop.Until(() => !ParticleEmitter.AnyAlive(Object), Lifetime);
        Dispose();
    }

    protected override void OnDespawned()
    {
        _ambientLoop?.Dispose();
        (_ambientLoop, _currentStage) = (null, -1);
    }
}
