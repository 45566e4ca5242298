namespace Thornvale.Core.Model.State;

/// <summary>The guild's side of a war: where it stands, and what its members have prepared.</summary>
public class GuildWarDetails
{
    public WarPhase Phase { get; set; }
    public long StartWarCycleTimestamp { get; set; }
    public long CurrentPhaseEndTimestamp { get; set; }
    public string CurrentWarLocationId { get; set; } = "";
    public int CurrentWarIndex { get; set; }
    public TeamDataCollection TeamsCollection { get; set; } = new();
    public TrapDataCollection TrapsCollection { get; set; } = new();
    [Replaced] public List<string> LockedTraps { get; set; } = [];
    [Replaced] public List<string> LockedSiegeBoosters { get; set; } = [];
    /// <summary>By user id.</summary>
    [Replaced] public Dictionary<int, MemberParticipationStatus> MembersParticipatedStatus { get; set; } = [];
    [Replaced] public Dictionary<string, int> SiegeBoosters { get; set; } = [];
    /// <summary>Members who left, by user id.</summary>
    public Dictionary<int, LeftMemberInfo> LeftMemberInfos { get; set; } = [];
    public bool IsSigned { get; set; }

    /// <summary>The id of a member's team; an empty text when he has none of that index.</summary>
    public string GetTeamByIndex(int userId, int index) =>
        Array.Find(TeamsCollection.Keys, key => TeamsCollection.GetItem(key) is { } team && team.OwnerId == userId && team.Index == index) ?? "";

    public bool IsTrapLocked(string trapId) => LockedTraps.Contains(trapId);
    public bool IsSiegeBoosterLocked(string id) => LockedSiegeBoosters.Contains(id);
}

public class TeamDataCollection : Collection<string, TeamData>;

public class TrapDataCollection : Collection<string, TrapData>;

public class TrapData
{
    public int Total { get; set; }
    public int Used { get; set; }
}

public enum MemberParticipationStatus
{
    ACTIVE,
    LEFT,
    INACTIVE,
}

public struct LeftMemberInfo
{
    public ProfileInfo? ProfileInfo { get; set; }
    public int Power { get; set; }
    public long LastActivityTimestamp { get; set; }
}
