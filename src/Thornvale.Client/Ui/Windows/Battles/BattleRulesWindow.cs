using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Windows;

/// <summary>Tells which traps wait in a battle, and how many turns there are.</summary>
/// <param name="turnsForMaxStars">Within which the best rating is earned.</param>
public sealed class BattleRulesWindow(WindowStack windowStack, GetBattleSpecialRulesMessage getBattleSpecialRulesMessage, GameConfig config,
    BattleKey battle, int turnsForMaxStars) : SpecialRulesWindow(windowStack, getBattleSpecialRulesMessage, battle)
{
    const string Trap = "gw_trap_composite";

    public IReadOnlyList<PassiveAbilityConfig> Traps { get; private set; } = [];

    /// <summary>0 is no limit.</summary>
    public int MaxTurns { get; private set; }
    public int TurnsForMaxStars => turnsForMaxStars;

    protected override void Learn(List<BattleSpecialRule> rules)
    {
        Traps = [.. rules.Where(rule => rule.Type == BattleRuleType.CREATURE_MODIFICATION)
            .Select(rule => config.PassiveAbilitiesConfig.GetConfig(rule.ModificatorId)).OfType<PassiveAbilityConfig>().Where(ability => ability.Category == Trap)];
        MaxTurns = rules.FindLast(rule => rule.Type == BattleRuleType.TURN_LIMIT)?.Value ?? 0;
    }
}
