using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Teams;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Battles.Summary;

/// <summary>What the screens after a battle work with.</summary>
public sealed class SummaryServices(BattleInput input, ItemTooltipHelper items, HeroCollectionService heroes, SoundsManager sounds, ToolTipManager2 toolTips, AnalyticsManager analytics,
    HeroHints hints, TopBar topBar, ApplicationNavigation navigation, SignalBus signals)
{
    public BattleInput Input => input;
    public ItemTooltipHelper Items => items;
    public HeroCollectionService Heroes => heroes;
    public SoundsManager Sounds => sounds;
    public ToolTipManager2 ToolTips => toolTips;
    public AnalyticsManager Analytics => analytics;
    public HeroHints Hints => hints;
    public ApplicationNavigation Navigation => navigation;
    public SignalBus Signals => signals;

    /// <summary>Tells of boosts, and sells them.</summary>
    public TopBar TopBar => topBar;
}
