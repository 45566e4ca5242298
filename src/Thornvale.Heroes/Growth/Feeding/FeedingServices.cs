using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Filters;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Heroes.Growth.Feeding;

/// <summary>What all feeding pages need.</summary>
public sealed record FeedingServices(HeroesScene HeroesScene, HeroCollectionService Heroes, ActiveStorageService ActiveStorage,
    HeroesSorter Sorter, HeroTagService HeroTags,
    SettingsManager Settings, FilterWindowManager FilterWindows, CreatureWindowManager CreatureWindows, NotEnoughResources Resources, WindowStack WindowStack,
    ToastManager2 Toasts, ApplicationNavigation Navigation, AnalyticsManager Analytics, SignalBus SignalBus, Gamestate Gamestate, GameConfig Config,
    NotificationSideBar SideBar, IOnboardingState Onboarding, ProcessingPanelHelper Processing)
{
    public bool IsLesson => Onboarding.IsActive;

    public void Warn(string text) => Toasts.Show(new Toast { Description = text });
}
