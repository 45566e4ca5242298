using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells which heroes may take part in a battle.</summary>
public sealed class BattleRequirementsWindow(WindowStack windowStack, GetBattleSpecialRulesMessage getBattleSpecialRulesMessage, EventBattleHelper eventBattleHelper,
    BattleKey battle)
    : SpecialRulesWindow(windowStack, getBattleSpecialRulesMessage, battle)
{
    public HeroesRequirementsData Heroes { get; private set; } = new([], [], [], [], []);

    protected override void Learn(List<BattleSpecialRule> rules) => Heroes = eventBattleHelper.GetHeroesRequirementsData(rules);
}
