using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Localization;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Client.Services.Reminders;

/// <summary>Reminds the player, while he is away, of what has become ready: never in the hours in which the world lets him sleep.</summary>
public sealed class Notifications(Gamestate gamestate, GameConfig config, IServerClock serverClock, LocalizationManager localizationManager,
    SystemNotification systemNotification, CalendarsService calendars, TimeProvider time, ILog log)
{
    const string Energy = "default_energy";
    /// <summary>What is ready in fewer seconds needs no reminder.</summary>
    const long SoonReady = 30;
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>In place of those that were planned before.</summary>
    public void ScheduleNotifications()
    {
        CancelAllNotifications();
        SendEnergyFull();
        SendScrollReady("free_bronze_scroll", "daily_scroll_ready", "scroll_1", "daily_scroll");
        SendScrollReady("free_silver_scroll", "weekly_scroll_ready", "scroll_2", "weekly_scroll");
        if (!calendars.GetCurrentCalendar().Completed) Send("daily_reward_ready", "daily_reward", "daily_calendar", calendars.GetGlobalResetTimestamp());
        foreach (var slot in gamestate.Arena.ArenaSlots.Where(slot => slot.TrainingInProgress))
            Send("arena_training_complete", "training_complete", "training_complete", slot.EndTimestamp, SoonReady);
        foreach (var mission in gamestate.DragonsTavern.Missions)
            Send("tavern_mission_ready", "", "tavern_mission_complete", mission.EndTimestamp, SoonReady);
    }

    public void CancelAllNotifications() => systemNotification.CancelAll();

    /// <summary>The notification that has brought the player here, if one has.</summary>
    public SystemNotificationData? ReceiveNotificationData() => systemNotification.ReceiveNotificationData();

    /// <summary>Moves what would come while the player sleeps to the end of those hours.</summary>
    public TimeSpan CalculateDelayWithDoNotDisturbTime(TimeSpan delay)
    {
        var (start, end) = (config.SystemNotificationsConfig.DoNotDisturbStart, config.SystemNotificationsConfig.DoNotDisturbEnd);
        var planned = time.GetLocalNow().TimeOfDay + delay;
        var timeOfDay = TimeSpan.FromTicks(planned.Ticks % Day.Ticks);
        var shift = TimeSpan.Zero;
        if (start < end)
        {
            if (start < timeOfDay && timeOfDay < end) shift = end - timeOfDay;
        }
        else if (start < timeOfDay) shift = end + Day - timeOfDay;
        else if (timeOfDay < end) shift = end - timeOfDay;
        log.Info($"Set notification at :{planned + shift}");
        return delay + shift;
    }

    void SendEnergyFull()
    {
        var (regenerators, amount) = (gamestate.Regenerators, gamestate.GameItems.GetAmount(Energy));
        var missing = regenerators.GetMaxAmountOfRegeneratedGameItem(Energy) - amount;
        if (missing <= 0) return;
        var full = regenerators.GetNextRegeneratedGameItemTime(Energy) + regenerators.GetRegeneratedGameItemTime(Energy) * (missing - 1);
        Send("energy_full", "energy", "energy_full", full);
    }

    void SendScrollReady(string package, string type, string icon, string text)
    {
        var limits = gamestate.PackageLimitList;
        if (limits.ItemsAvailable(package, config.MarketPackagesConfig, config.PackagesConfig, gamestate.ActiveCrmPromotions) > 0) return;
        Send(type, icon, text, limits.ResetTimestamp(package));
    }

    /// <param name="text">What stands between "notification." and ".title".</param>
    void Send(string type, string icon, string text, long timestamp, long atLeast = 1)
    {
        var seconds = timestamp - serverClock.CurrentServerTime;
        if (seconds < atLeast) return;
        systemNotification.SendNotification(type, localizationManager.GetText($"notification.{text}.title"),
            localizationManager.GetText($"notification.{text}.description"), icon, CalculateDelayWithDoNotDisturbTime(TimeSpan.FromSeconds(seconds)));
    }
}
