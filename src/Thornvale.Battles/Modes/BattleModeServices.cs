using Thornvale.Battles.Summary;
using Thornvale.Battles.Window;
using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Teams;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Modes;

/// <summary>What every battle mode works with.</summary>
public sealed class BattleModeServices(
    ApplicationNavigation navigation, BackButtonManager backButtonManager, RootSceneHelper rootSceneHelper, WindowStack windowStack, NotificationSideBar sideBar,
    [Inject("ExplicitLoader")] NavigationManager.ILoader curtain, [Inject("ProcessingLayer")] ExclusivePanelManager processing, PlayerTeamsService teams,
    BattleLoader loader, BattleParametersFactory parameters, BattleInput input, Func<ITeamOwner, TeamEditing> editTeam, SoundsManager sounds, SummaryServices summary,
    Gamestate gamestate, GameConfig config, AnalyticsManager analytics, SettingsManager settings, WindowNotificationsManager news, ILog log,
    Func<BattlefieldPanelParameters, GenericBattlefieldPanel> createBattlefield, HeroLocks locks, NotEnoughSpaceHelper space,
    IChatOverlay? chat = null)
{
    public ApplicationNavigation Navigation => navigation;
    public BackButtonManager BackButtonManager => backButtonManager;
    public RootSceneHelper RootSceneHelper => rootSceneHelper;
    public WindowStack WindowStack => windowStack;

    /// <summary>Hides how a battle is made ready.</summary>
    public NavigationManager.ILoader Curtain => curtain;

    /// <summary>Tells that the game waits for an answer.</summary>
    public ExclusivePanelManager Processing => processing;
    public PlayerTeamsService Teams => teams;
    public BattleLoader Loader => loader;
    public BattleParametersFactory Parameters => parameters;
    public BattleInput Input => input;
    public Func<ITeamOwner, TeamEditing> EditTeam => editTeam;
    public SoundsManager Sounds => sounds;
    public SummaryServices Summary => summary;
    public Gamestate Gamestate => gamestate;
    public GameConfig Config => config;
    public AnalyticsManager Analytics => analytics;
    public SettingsManager Settings => settings;
    public WindowNotificationsManager News => news;
    public ILog Log => log;
    public HeroLocks Locks => locks;
    public NotEnoughSpaceHelper Space => space;

    /// <summary>Nothing where there is no chat.</summary>
    public IChatOverlay? Chat => chat;
    public Func<BattlefieldPanelParameters, GenericBattlefieldPanel> CreateBattlefield => createBattlefield;
    public NotificationSideBar SideBar => sideBar;
}
