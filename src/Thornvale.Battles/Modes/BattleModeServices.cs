using Thornvale.Battles.Summary;
using Thornvale.Battles.Window;
using Thornvale.Client.Contracts.Chat;
using Thornvale.Client.Services.Arena;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Modes;

/// <summary>What every battle mode works with.</summary>
/// <param name="Curtain">Hides how a battle is made ready.</param>
/// <param name="Processing">Tells that the game waits for an answer.</param>
/// <param name="Chat">Nothing where there is no chat.</param>
public sealed record BattleModeServices(
    ApplicationNavigation Navigation, BackButtonManager BackButtonManager, RootSceneHelper RootSceneHelper, WindowStack WindowStack, NotificationSideBar SideBar,
    [Inject("ExplicitLoader")] NavigationManager.ILoader Curtain, ProcessingPanelHelper Processing, PlayerTeamsService Teams,
    BattleLoader Loader, BattleParametersFactory Parameters, BattleInput Input, Func<ITeamOwner, TeamEditing> EditTeam,
    SoundsManager Sounds, SummaryServices Summary,
    Gamestate Gamestate, OwnProfile Player, GameConfig Config, AnalyticsManager Analytics, SettingsManager Settings, WindowNotificationsManager News, ILog Log,
    Func<BattlefieldPanelParameters, GenericBattlefieldPanel> CreateBattlefield, HeroLocks Locks, NotEnoughSpaceHelper Space,
    IChatOverlay? Chat = null);
