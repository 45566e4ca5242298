using Thornvale.Server.Company;

namespace Thornvale.Server.Guilds;

/// <summary>The guilds of the computed players: members of each are about equally strong, and there is room for as many people.</summary>
public sealed class ComputedGuilds(GameWorld world, ComputedPlayers company, GameClock clock)
{
    public const int MostMembers = 30;
    const int Guards = 3;

    IReadOnlyList<CompanyPlan.GuildPlan> Plans => world.Company.Guilds;

    public IEnumerable<string> Ids => Enumerable.Range(1, Plans.Count).Select(number => $"{number}");

    public static bool Has(string id) => id.Length < 3;

    int Size => company.All.Count / Plans.Count;

    /// <summary>Where a computed player begins. Null for people.</summary>
    public (string Id, CompanyPlan.GuildPlan Plan)? FindHome(int player)
    {
        if (!ComputedPlayers.Has(player) || Plans.Count == 0) return null;
        var index = ComputedPlayers.PlaceOf(player) / Size;
        return index < Plans.Count ? ($"{index + 1}", Plans[index]) : null;
    }

    /// <param name="isAway">Members who have joined people elsewhere.</param>
    public GuildRecord? Create(string id, Func<int, bool> isAway, long now)
    {
        if (!Has(id) || !int.TryParse(id, out var number) || number < 1 || number > Plans.Count) return null;
        var plan = Plans[number - 1];
        var members = company.All.Skip((number - 1) * Size).Take(Size).Where(player => !isAway(player.Id)).Reverse().ToArray();
        var details = new GuildDetails
        {
            Id = id, Name = plan.Name, Description = plan.Description, Banner = plan.Banner,
            CountryCode = plan.Language, Type = plan.IsOpen ? GuildType.Open : GuildType.InviteOnly,
            MaxMembers = MostMembers, MembersIds = [.. members.Select(member => member.Id)], AdminUserId = members.FirstOrDefault()?.Id ?? 0,
            Rules = new() { Text = plan.Rules },
        };
        foreach (var (place, member) in members.Index())
            details.MembersDetails[member.Id] = new()
            {
                Rank = place switch
                {
                    0 => GuildMemberRank.LEADER,
                    1 => GuildMemberRank.VICE_LEADER,
                    <= 1 + Guards => GuildMemberRank.GUARD_1,
                    _ => GuildMemberRank.SQUAD_1,
                },
                RankGender = member.Gender,
                LastActivityTimestamp = CompanyHabits.LastVisitOf(member.Id, now, clock),
            };
        return new() { Details = details };
    }
}
