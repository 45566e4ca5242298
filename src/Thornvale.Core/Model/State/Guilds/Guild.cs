namespace Thornvale.Core.Model.State;

/// <summary>A guild as lists show it.</summary>
public class Guild : GuildProfile
{
    [JsonProperty("adminUserId")] public int AdminId { get; set; }
    [JsonProperty("guildPower")] public int GuildPower { get; set; }
    [JsonProperty("previousCheckInTier")] public int PreviousCheckInTier { get; set; }
    [JsonProperty("nextCheckInRewardTimestamp")] public long NextCheckInRewardTimestamp { get; set; }

    /// <summary>The server says it also of a full guild, where a computed member would make way.</summary>
    [JsonProperty("hasRoom")] public bool HasRoom { get; set; }
}

public enum GuildType
{
    UNDEFINED,
    Open,
    InviteOnly,
}

public struct JoinConditions
{
    [JsonProperty("commanderLevel")] public int CommanderLevel { get; set; }
}
