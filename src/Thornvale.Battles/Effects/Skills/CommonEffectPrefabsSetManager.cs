using System.Numerics;

namespace Thornvale.Battles.Effects.Skills;

/// <summary>Plays effects of skills: at a place, for a while.</summary>
public sealed class CommonEffectPrefabsSetManager(SkillEffectSets sets, SkillInvokerPositionHelper positionHelper,
    SoundsManager soundsManager, Pool<ParticleEmitter> emitters)
{
    /// <summary>The effect that belongs to the category on this creature; nothing when there is none for its side.</summary>
    public Sequence? PlayEffect(string effectCategory, CreatureBattleState target, SceneObject parent)
    {
        if (sets.FindCommon(effectCategory) is not { } set) return null;
        var (effect, sound) = target.Team == BattleTeam.ENEMIES ? (set.TopTargetEffect, set.TopEffectSound) : (set.BottomTargetEffect, set.BottomEffectSound);
        return effect == null ? null : Spawn(effect, positionHelper.GetAttackPosition(target), sound, set.Duration, parent);
    }

    /// <summary>An effect that travels along a path and then lives on for a while.</summary>
    public void SpawnMoving(ParticleEffect effect, MotionPath path, float seconds, float life, SceneObject parent)
    {
        var emitter = emitters.Take(parent);
        emitter.Rect.Position = path.At(0);
        emitter.Effect = effect;
        emitter.Play();
        Tween.Value(0, 1, seconds, part => emitter.Rect.Position = path.At(part)).For(emitter).Ease(Eases.Linear);
        new Sequence().Interval(life).OnEnd(() => emitters.Return(emitter));
    }

    public Sequence Spawn(ParticleEffect effect, Vector2 position, GameplaySound? sound, float duration, SceneObject parent)
    {
        ParticleEmitter? emitter = null;
        return new Sequence()
            .Append(() =>
            {
                emitter = emitters.Take(parent);
                emitter.Rect.Position = position;
                emitter.Effect = effect;
                emitter.Play();
                if (sound is { } heard) soundsManager.PlayGameplaySound(heard);
            })
            .Interval(duration)
            .OnEnd(() =>
            {
                if (emitter != null) emitters.Return(emitter);
            });
    }
}
