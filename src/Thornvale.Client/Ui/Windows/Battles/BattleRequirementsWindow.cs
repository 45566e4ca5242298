using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells which heroes may take part in a battle.</summary>
public sealed class BattleRequirementsWindow(WindowStack windowStack, GetBattleSpecialRulesMessage getBattleSpecialRulesMessage, EventBattleHelper eventBattleHelper,
    BattleKey battle)
    : SpecialRulesWindow(windowStack, getBattleSpecialRulesMessage, battle)
{
    public HeroesRequirementsData Heroes { get; private set; } = new([], [], [], [], []);

    protected override void Learn(List<BattleSpecialRule> rules) => Heroes = eventBattleHelper.GetHeroesRequirementsData(rules);
}
