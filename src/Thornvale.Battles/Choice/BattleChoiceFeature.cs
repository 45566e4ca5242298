using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Battles.Choice;

public sealed class BattleChoiceFeatureEntry() : FeatureEntryBase(BattleChoice.FEATURE, "BattleChoiceScene");

public sealed class BattleChoiceFeature(RootSceneHelper rootSceneHelper, BattleChoice choice) : NavigationElementBase
{
    public override Task StartUp(object? parameters) => rootSceneHelper.SetupFullScreen(choice);
    public override Task Restart(object? parameters) => StartUp(parameters);
}
