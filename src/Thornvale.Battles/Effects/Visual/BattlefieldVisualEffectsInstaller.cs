using Autofac;
using Thornvale.Battles.Effects.Skills;

namespace Thornvale.Battles.Effects.Visual;

/// <summary>Where the effects of a battle wait for their next use. Ask for a <see cref="Spawner{TEffect,TKey}" /> to get one.</summary>
public sealed class BattlefieldVisualEffectsInstaller : Component, ISceneInstaller
{
    const int InitialSkillEffects = 5;
    [SceneField] SceneObject _free = null!;
    [SceneField] SkillEffectSets _skillEffects = null!;

    public SceneObject Free => _free;

    public void Install(ContainerBuilder services)
    {
        services.Instance(this);
        services.RegisterGeneric(typeof(Spawner<,>)).SingleInstance();
        services.Instance(_skillEffects);
        services.Pool<ParticleEmitter>(_free, InitialSkillEffects, "SkillEffect");
        services.Single<SkillInvokerPositionHelper>();
        services.Single<SkillAnimationData>();
        services.Single<CommonEffectPrefabsSetManager>();
        services.Single<EffectOrchestrator>();
        services.Single<PrepareAttackEffectSystem>();
    }
}
