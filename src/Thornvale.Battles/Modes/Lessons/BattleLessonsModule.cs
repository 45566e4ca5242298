using Autofac;
using Thornvale.Battles.Tutorial;
using Thornvale.Client.App;
using Thornvale.Client.Ui.Navigation;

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
        new BattleLessonEntry(ApplicationFeatures.TUTORIAL_BATTLE) { Element = typeof(TutorialDragonBattleMode) },
        new BattleLessonEntry(ApplicationFeatures.TUTORIAL_HEX_BATTLE) { Element = typeof(TutorialHexBattleMode) },
    ];
}

sealed class BattleLessonEntry(string name) : UnlinkedFeatureEntry(name, BattleModesModule.BattleScenes);
