using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.State;

/// <summary>A game item that the server promises or gives.</summary>
public class RewardItem
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
    public RewardInboxDescription SendToInbox { get; set; } = new();
    public RewardStatus Status { get; set; }
}

/// <summary>How a reward that goes to the inbox is delivered.</summary>
public class RewardInboxDescription
{
    public int Days { get; set; }
    public int Batch { get; set; }
}

[JsonConverter(typeof(StringOptionalEnumConverter<RewardStatus>))]
public enum RewardStatus
{
    ACQUIRED,
    SOLD,
    LOST,
}
