using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Thornvale.Client.Services.Reminders;

/// <summary>A notification that the player has clicked.</summary>
/// <param name="Type">Its kind, empty when it does not say.</param>
/// <param name="FireTime">Month/day/year hours:minutes.</param>
public sealed record SystemNotificationData(string Type, string Title, string Message, Dictionary<string, object?> Data, string FireTime)
{
    public static SystemNotificationData Read(DesktopNotification notification)
    {
        var data = JObject.Parse(notification.Data).ToObject<Dictionary<string, object?>>()!;
        return new(data.GetValueOrDefault("Type") as string ?? "", notification.Title, notification.Text, data,
            notification.FireTime.ToString("g", CultureInfo.InvariantCulture));
    }
}
