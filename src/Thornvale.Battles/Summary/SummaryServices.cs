using Thornvale.Battles.Modes;
using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Battles.Summary;

/// <summary>What the screens after a battle work with.</summary>
public sealed class SummaryServices(BattleInput input, ItemTooltipHelper items, HeroCollectionService heroes, SoundsManager sounds, ToolTipManager2 toolTips, AnalyticsManager analytics)
{
    public BattleInput Input => input;
    public ItemTooltipHelper Items => items;
    public HeroCollectionService Heroes => heroes;
    public SoundsManager Sounds => sounds;
    public ToolTipManager2 ToolTips => toolTips;
    public AnalyticsManager Analytics => analytics;
}
