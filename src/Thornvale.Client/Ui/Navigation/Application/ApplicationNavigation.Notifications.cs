using Thornvale.Client.Contracts.Notifications;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Ui.Navigation;

public sealed partial class ApplicationNavigation
{
    /// <summary>Shows news that fill the screen now, and comes back to where the player is.</summary>
    /// <returns>Whether there were any.</returns>
    public async Task<bool> ForceCheckFullscreenNotifications()
    {
        if (backButtonManager.GetActiveFeature() is not { } feature || !ShowNewsBefore(feature, backButtonManager.GetActiveParameters())) return false;
        await Continue(checkForNotifications: false);
        return true;
    }

    /// <summary>News that fill the screen come next, then the feature, and only then what waits already.</summary>
    /// <returns>False when there are none that can be shown.</returns>
    bool ShowNewsBefore(string feature, object? parameters)
    {
        var battlesRepeat = multiBattleService.IsActive;
        var news = notifications.HasFullScreenNotifications
            ? notifications.GetFullScreenNotifications().Select(entry => Screen(entry.Details)).OfType<(string Feature, object? Parameters)>()
                .Where(screen => navigationManager.Exists(screen.Feature)).ToArray()
            : [];
        if (news.Length > 0) _queue.InsertRange(0, [.. news, (feature, parameters)]);
        return news.Length > 0;

        (string, object?)? Screen(InGameNotificationDetails details) => details switch
        {
            UnlockedHeroNotificationDetails hero => (NEW_HERO_NOTIFICATION,
                new NewHeroNotificationParameters { CreatureConfigId = hero.HeroId, DontWaitForConfirmation = battlesRepeat }),
            UnlockedDragonNotificationDetails dragon => (NEW_DRAGON_NOTIFICATION, new NewDragonNotificationParameters { DragonConfigId = dragon.DragonId }),
            PlayerLevelUpNotificationDetails level when !battlesRepeat => (LEVEL_UP_NOTIFICATION, new LevelUpNotificationParameters
            {
                Level = level.Level,
                Prestige = level.Prestige,
                PreviousLevel = level.PreviousLevel,
                PreviousPrestige = level.PreviousPrestige,
                Prizes = level.Prizes,
                FreeBattlePassRewards = level.FreeBattlePassRewards,
                PremiumBattlePassRewards = level.PremiumBattlePassRewards,
            }),
            _ => null,
        };
    }
}
