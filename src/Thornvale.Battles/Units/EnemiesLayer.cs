using Autofac;
using Thornvale.Stage;

namespace Thornvale.Battles.Units;

public sealed class EnemiesLayer : Component, ISceneInstaller
{
    [SceneField] SceneObject _enemies = null!;
    [SceneField] DragonPresenter _dragon = null!;
    [SceneField] BattlefieldTargetComponent _targets = null!;
    [SceneField] CreatureTurnsQueuePresenter _queue = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_enemies, "Enemies");
        services.Instance(_dragon, "EnemyDragon");
        services.Instance(_targets);
        services.Instance(_queue);
        services.Single<CreaturePresentersManager>();
        services.Single<StartBattleSequenceContainer>();
    }
}
