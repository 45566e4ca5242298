using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Settings;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>What all feeding pages need.</summary>
public sealed class FeedingServices(HeroesScene heroesScene, HeroCollectionService heroes, ActiveStorageService activeStorage, HeroesSorter sorter, HeroTagService heroTags,
    SettingsManager settings, FilterWindowManager filterWindows, CreatureWindowManager creatureWindows, NotEnoughResources resources, WindowStack windowStack,
    ToastManager2 toasts, ApplicationNavigation navigation, AnalyticsManager analytics, SignalBus signalBus, Gamestate gamestate, GameConfig config,
    NotificationSideBar sideBar, IOnboardingState onboarding)
{
    public HeroesScene HeroesScene => heroesScene;
    public HeroCollectionService Heroes => heroes;
    public ActiveStorageService ActiveStorage => activeStorage;
    public HeroesSorter Sorter => sorter;
    public HeroTagService HeroTags => heroTags;
    public SettingsManager Settings => settings;
    public FilterWindowManager FilterWindows => filterWindows;
    public CreatureWindowManager CreatureWindows => creatureWindows;
    public NotEnoughResources Resources => resources;
    public WindowStack WindowStack => windowStack;
    public ToastManager2 Toasts => toasts;
    public ApplicationNavigation Navigation => navigation;
    public AnalyticsManager Analytics => analytics;
    public SignalBus SignalBus => signalBus;
    public Gamestate Gamestate => gamestate;
    public GameConfig Config => config;
    public NotificationSideBar SideBar => sideBar;
    public bool IsLesson => onboarding.IsActive;

    public void Warn(string text) => toasts.Show(new Toast { Description = text });
}
