using Autofac;
using Thornvale.Battles.Units.Enemies;
using Thornvale.Battles.Units.Icons;
using Thornvale.Battles.Units.Passives;

namespace Thornvale.Battles.Units;

/// <summary>The enemies' side of the battlefield, and the services that care for all creatures.</summary>
public sealed class EnemiesLayer : Component, ISceneInstaller
{
    [SceneField] SceneObject _enemies = null!, _free = null!, _passiveEffects = null!;
    [SceneField] EnemyFormationsConfig _formations = null!;
    [SceneField] DragonPresenter _dragon = null!;
    [SceneField] BattlefieldTargetComponent _targets = null!;
    [SceneField] CreatureTurnsQueuePresenter _queue = null!;
    [SceneField] RaidBossBreakWidget _raidBossBreak = null!;

    public void Install(ContainerBuilder services)
    {
        services.Instance(_enemies, "Enemies");
        services.Instance(_passiveEffects, "PassiveEffects");
        services.Instance(_formations);
        services.Instance(_dragon, "EnemyDragon");
        services.Instance(_targets);
        services.Instance(_queue);
        services.Instance(_raidBossBreak);
        services.Pool<EnemyPresenter>(_free, 3);
        services.Pool<TimedEffectSmallIcon>(_free, 10);
        services.Pool<TimedEffectBigIcon>(_free, 3);
        services.Pool<PassiveEffectElementPresenter>(_free, 3);
        services.Pool<AttackQueueItemPresenter>(_free, CreatureTurnsQueuePresenter.Shown);
        services.Single<CreaturePresentersManager>();
        services.Single<PassiveEffectsPresenters>();
        services.Single<DefaultStartBattleSequence>();
        services.Single<StartTutorialBattleSequence>();
        services.Single<StartBattleSequenceContainer>();
    }
}
