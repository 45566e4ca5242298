using Autofac;
using Thornvale.Battles.Tutorial;

namespace Thornvale.Battles.Modes.Lessons;

public sealed class BattleLessonsModule : IFeatureModule
{
    public void Install(ContainerBuilder services)
    {
        services.Single<TutorialDragonBattleMode>();
        services.Single<TutorialHexBattleMode>();
        services.Single<BattleLessonServices>();
    }

    public IEnumerable<IFeatureEntry> Features =>
    [
        new BattleFeatureEntry<TutorialDragonBattleMode>(ApplicationFeatures.TUTORIAL_BATTLE),
        new BattleFeatureEntry<TutorialHexBattleMode>(ApplicationFeatures.TUTORIAL_HEX_BATTLE),
    ];
}
