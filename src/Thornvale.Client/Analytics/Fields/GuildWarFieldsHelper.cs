using Thornvale.Client.Services.GuildWar;

namespace Thornvale.Client.Analytics;

/// <summary>The fields and members of guild wars.</summary>
public static class GuildWarFieldsHelper
{
    /// <summary>Who takes part, and whom the leaders have left at home.</summary>
    public static (List<int> Participating, List<int> Removed) PrepareMembersParameters(IReadOnlyCollection<GuildWarMember> members) =>
        (With(members, MemberParticipationStatus.ACTIVE), With(members, MemberParticipationStatus.INACTIVE));

    static List<int> With(IEnumerable<GuildWarMember> members, MemberParticipationStatus status) =>
        [.. members.Where(member => member.MemberParticipationStatus == status).Select(member => member.UserId)];

    public static string GetTowerCoordinates(FieldIdType field) => $"{field.InteractiveId}_{(field.OppositeSide ? "opposite" : "our")}_side";
}
