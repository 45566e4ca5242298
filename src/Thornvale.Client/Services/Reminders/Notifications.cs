using Thornvale.Client.Services.Calendars;

namespace Thornvale.Client.Services.Reminders;

/// <summary>Reminds the player, while he is away, of what has become ready: never in the hours in which the world lets him sleep.</summary>
public sealed class Notifications(Gamestate gamestate, GameConfig config, IServerClock serverClock, LocalizationManager localizationManager,
    SystemNotification systemNotification, CalendarsService calendars, TimeProvider time, ILog log)
{
    const string Energy = "default_energy";
    /// <summary>What is ready in fewer seconds needs no reminder.</summary>
    const long SoonReady = 30;
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>What will be ready while the player is away.</summary>
    public IEnumerable<Reminder> Upcoming()
    {
        var now = serverClock.CurrentServerTime;
        Reminder?[] all =
        [
            EnergyFull(),
            ScrollReady("free_bronze_scroll", "daily_scroll_ready", "daily_scroll"),
            ScrollReady("free_silver_scroll", "weekly_scroll_ready", "weekly_scroll"),
            calendars.GetCurrentCalendar().Completed ? null : new("daily_reward_ready", "daily_calendar", calendars.GetGlobalResetTimestamp()),
            .. gamestate.Arena.ArenaSlots.Where(slot => slot.TrainingInProgress && slot.EndTimestamp - now >= SoonReady)
                .Select(slot => new Reminder("arena_training_complete", "training_complete", slot.EndTimestamp)),
            .. gamestate.DragonsTavern.Missions.Where(mission => mission.EndTimestamp - now >= SoonReady)
                .Select(mission => new Reminder("tavern_mission_ready", "tavern_mission_complete", mission.EndTimestamp)),
        ];
        return all.OfType<Reminder>().Where(reminder => reminder.Timestamp > now);
    }

    /// <summary>In place of those that were planned before.</summary>
    public void ScheduleNotifications()
    {
        CancelAllNotifications();
        foreach (var reminder in Upcoming())
        {
            var delay = TimeSpan.FromSeconds(reminder.Timestamp - serverClock.CurrentServerTime);
            systemNotification.SendNotification(reminder.Type, localizationManager.GetText(reminder.TitleIds),
                localizationManager.GetText($"notification.{reminder.Text}.description"), reminder.Picture, CalculateDelayWithDoNotDisturbTime(delay));
        }
    }

    public void CancelAllNotifications() => systemNotification.CancelAll();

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

    Reminder? EnergyFull()
    {
        var (regenerators, amount) = (gamestate.Regenerators, gamestate.GameItems.GetAmount(Energy));
        var missing = regenerators.GetMaxAmountOfRegeneratedGameItem(Energy) - amount;
        if (missing <= 0) return null;
        var full = regenerators.GetNextRegeneratedGameItemTime(Energy) + regenerators.GetRegeneratedGameItemTime(Energy) * (missing - 1);
        return new("energy_full", "energy_full", full);
    }

    Reminder? ScrollReady(string package, string type, string text)
    {
        var limits = gamestate.PackageLimitList;
        var isReady = limits.ItemsAvailable(package, config.MarketPackagesConfig, config.PackagesConfig, gamestate.ActiveCrmPromotions) > 0;
        return isReady ? null : new(type, text, limits.ResetTimestamp(package));
    }
}

/// <summary>Something that will be ready.</summary>
/// <param name="Text">What stands between "notification." and ".title".</param>
/// <param name="Timestamp">When, in server seconds.</param>
public sealed record Reminder(string Type, string Text, long Timestamp)
{
    static readonly Dictionary<string, string> Pictures = new()
    {
        ["energy_full"] = "item_default_energy_icon", ["daily_scroll"] = "item_scroll_bronze_icon", ["weekly_scroll"] = "item_scroll_silver_icon",
        ["daily_calendar"] = "feature_calendar", ["training_complete"] = "feature_training", ["tavern_mission_complete"] = "feature_tavern",
    };

    public string TitleIds => $"notification.{Text}.title";
    /// <summary>The name of a sprite.</summary>
    public string Picture => Pictures[Text];
}
