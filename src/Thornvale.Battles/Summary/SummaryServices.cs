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
/// <param name="TopBar">Tells of boosts, and sells them.</param>
public sealed record SummaryServices(BattleInput Input, ItemTooltipHelper Items, HeroCollectionService Heroes, SoundsManager Sounds, ToolTipManager2 ToolTips,
    AnalyticsManager Analytics, HeroHints Hints, TopBar TopBar, ApplicationNavigation Navigation, SignalBus Signals);
