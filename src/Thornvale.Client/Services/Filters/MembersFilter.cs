namespace Thornvale.Client.Services.Filters;

/// <summary>Narrows a list of those who can go to war. Where nothing is chosen, all of them show.</summary>
public sealed class MembersFilter
{
    public enum MemberStatus { TAKING_PART, NOT_TAKING_PART }

    public HashSet<MemberStatus> MemberStatuses { get; } = [];
    public bool IsActive => MemberStatuses.Count > 0 && MemberStatuses.Count < Enum.GetValues<MemberStatus>().Length;

    public bool IsMatchingStatusFilter(bool isSignedForWar) =>
        MemberStatuses.Count == 0 || MemberStatuses.Contains(isSignedForWar ? MemberStatus.TAKING_PART : MemberStatus.NOT_TAKING_PART);
}
