using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Who of a guild goes to its next war.</summary>
public sealed class WarParticipants(GameWorld world, GameClock clock, SharedStore store, WarSquads squads, CastleFields fields)
{
    public static IEnumerable<int> Active(GuildRecord guild) => guild.Details.WarData.MembersParticipatedStatus
        .Where(member => member.Value == MemberParticipationStatus.ACTIVE).Select(member => member.Key);

    public static bool IsActive(GuildRecord guild, int member) => Active(guild).Contains(member);

    /// <summary>Whether a member can go to the next war. That of a guild that rests is tomorrow.</summary>
    public bool MayGo(GuildRecord guild, int member) =>
        guild.Details.WarData.Phase == WarPhase.UNAVAILABLE || ComputedPlayers.Has(member) || IsRested(member);

    /// <summary>For each person so many wars make a day, in whichever guild.</summary>
    public bool IsRested(int person) =>
        store.All<WarRecord>().Count(war => clock.IsAhead(war.DayEnds) && war.Sides.Exists(side => side.Has(person))) < world.Economy.War.WarsPerDay;

    /// <summary>
    /// All people take part who are rested and, beside the leader, the strongest computed members, as many as are needed. What a leader decides otherwise stays
    /// until the war.
    /// </summary>
    /// <returns>Whether anything has changed by it.</returns>
    public bool Enrol(GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        var status = castle.MembersParticipatedStatus;
        int[] gone = [.. status.Keys.Except(guild.Details.MembersIds)];
        var reserve = gone.Length == 0 ? [] // they may be needed now, except for those whom the leader has sent home
            : status.Keys.Where(member => ComputedPlayers.Has(member) && !IsActive(guild, member) && !guild.War.Choices.ContainsKey(member));
        foreach (var member in gone.Concat(reserve).ToArray()) status.Remove(member);
        int[] come =
        [
            .. guild.Details.MembersIds.Where(member => !status.ContainsKey(member)).OrderBy(ComputedPlayers.Has)
                .ThenByDescending(member => member == guild.Details.AdminUserId).ThenByDescending(ComputedPlayers.PlaceOf),
        ];
        foreach (var member in come)
        {
            var isNeeded = ComputedPlayers.Has(member) ? Active(guild).Count() < world.Economy.War.Participants : MayGo(guild, member);
            status[member] = isNeeded ? MemberParticipationStatus.ACTIVE : MemberParticipationStatus.INACTIVE;
        }
        foreach (var (member, choice) in guild.War.Choices.Where(choice => status.ContainsKey(choice.Key) && choice.Key != guild.Details.AdminUserId))
            if (choice == MemberParticipationStatus.INACTIVE || MayGo(guild, member)) status[member] = choice;
        foreach (var member in Active(guild).Where(ComputedPlayers.Has)) squads.Prepare(castle, member);
        return fields.Clear(guild) || gone.Length + come.Length > 0;
    }
}
