namespace Thornvale.Core.Model.Config;

/// <summary>The daily window, in device time, in which the system shows no notifications. It crosses midnight when it starts after its end.</summary>
public class SystemNotificationsConfig
{
    [JsonConverter(typeof(TimeSpanConverter))]
    public TimeSpan DoNotDisturbStart { get; set; }

    [JsonConverter(typeof(TimeSpanConverter))]
    public TimeSpan DoNotDisturbEnd { get; set; }
}
