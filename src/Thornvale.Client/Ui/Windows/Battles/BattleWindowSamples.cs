using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Client.Ui.Windows;

[GallerySamples]
static class BattleWindowSamples
{
    static readonly List<BattleSpecialRule> Rules =
    [
        new() { Type = BattleRuleType.AUTO_FILTER_CLASS, ModificatorId = "warrior;healer;warden;mage" },
        new() { Type = BattleRuleType.AUTO_FILTER_COLOR, ModificatorId = "red;green" },
        new() { Type = BattleRuleType.AUTO_FILTER_RARITY, ModificatorId = "epic;legendary" }, new() { Type = BattleRuleType.AUTO_FILTER_ASCENSION, ModificatorId = "3;4;5;6" },
    ];

    public static BattleRequirementsWindow Requirements(WindowStack windows, GetBattleSpecialRulesMessage message, EventBattleHelper helper)
    {
        var window = new BattleRequirementsWindow(windows, message, helper, new());
        window.Tell(Rules);
        return window;
    }

    public static BattleRewardsWindow Rewards(WindowStack windows, ItemTooltipHelper items, GameConfig config) => new(windows, items, GallerySamples.Items(config));
}
