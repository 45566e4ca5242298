/*
 * Builds the event for a side bar notification that was seen or clicked. The sub-type is optional,
 * hence AddParamIfSet for it where the other fields use AddParam.
 */
namespace Thornvale.Client.Analytics;

/// <summary>The lobby's side bar of notifications.</summary>
public sealed class NotificationEvents(AnalyticsContext context) : EventBase(context, EventCategories.NOTIFICATION)
{
    public enum SideBarNotificationAction { VIEW, CLICK }

    public AnalyticsEvent SideBarNotification(SideBarNotificationAction action, NotificationType type, string sceneName, string? subType = null) =>
        CreateEvent("notification_in_game").AddParam("Action", action).AddParam("Type", type)
            .AddParam("Scene", sceneName).AddParamIfSet("SubType", subType);
}
