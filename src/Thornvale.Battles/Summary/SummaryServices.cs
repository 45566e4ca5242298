using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Summary;

/// <summary>What the screens after a battle work with.</summary>
/// <param name="TopBar">Tells of boosts, and sells them.</param>
public sealed record SummaryServices(BattleInput Input, ItemTooltipHelper Items, HeroCollectionService Heroes, SoundsManager Sounds, ToolTipManager2 ToolTips,
    AnalyticsManager Analytics, HeroHints Hints, TopBar TopBar, ApplicationNavigation Navigation, SignalBus Signals);
