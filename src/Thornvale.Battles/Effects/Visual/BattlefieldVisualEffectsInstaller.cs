using Autofac;
using Thornvale.Stage;

namespace Thornvale.Battles.Effects.Visual;

/// <summary>Where the effects of a battle wait for their next use. Ask for a <see cref="Spawner{TEffect,TKey}" /> to get one.</summary>
public sealed class BattlefieldVisualEffectsInstaller : Component, ISceneInstaller
{
    [SceneField] SceneObject _free = null!;

    public SceneObject Free => _free;

    public void Install(ContainerBuilder services)
    {
        services.Instance(this);
        services.RegisterGeneric(typeof(Spawner<,>)).SingleInstance();
        services.Single<EffectOrchestrator>();
        services.Single<PrepareAttackEffectSystem>();
    }
}
