using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>When promotions that pop up one after the other are muted.</summary>
public class InGameNotificationsConfig
{
    public long CrmMuteTimeInSeconds { get; set; }
    public long CrmPromotionsInRowToNeededToMute { get; set; }
}

/// <summary>The daily window, in device time, in which the system shows no notifications. It crosses midnight when it starts after its end.</summary>
public class SystemNotificationsConfig
{
    [JsonConverter(typeof(TimeSpanConverter))]
    public TimeSpan DoNotDisturbStart { get; set; }

    [JsonConverter(typeof(TimeSpanConverter))]
    public TimeSpan DoNotDisturbEnd { get; set; }
}
