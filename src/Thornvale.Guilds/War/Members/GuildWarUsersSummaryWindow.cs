namespace Thornvale.Guilds.War;

/// <summary>How everybody has fared in a war that is over.</summary>
public sealed class GuildWarUsersSummaryWindow(WindowStack windowStack, WarMemberWindows members, IReadOnlyList<WarMemberItem> membersInfo)
{
    public IReadOnlyList<WarMemberItem> MembersInfo { get; } = [.. WarMemberOrder.Sort(membersInfo, choice: 0)];

    public Task OpenMember(WarMemberItem member) => members.Open(member.UserId);
    public Task Close() => windowStack.Close(this);
}
