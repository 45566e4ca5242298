using Thornvale.Server.Company;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.Guilds;

/// <summary>What happens in a guild by itself: its days and titans, what its computed members do, who follows a leader that is gone.</summary>
public sealed class GuildLife(GameWorld world, GameClock clock, Titans titans, CompanyHabits habits, PlayerStore players, Connections connections)
{
    /// <summary>What happened before is nobody's to make up.</summary>
    const long Week = 7 * 24 * 60 * 60;
    const int KeptDays = 7;

    /// <summary>The first titan has the strength of the members.</summary>
    public void Begin(GuildRecord guild, long now, int level)
    {
        var today = clock.Day(now);
        guild.LivedUntil = guild.Company.Any() ? today.Start : now;
        guild.Details.CreationTimestamp = now;
        guild.Details.RaidBoss = titans.Create(++guild.LastTitanId, titans.RankFor(level), today.End);
        guild.Details.CheckInRewards.NextRewardTimestamp = today.End;
        Renew(new(now), guild, now);
    }

    public void Renew(Consequences what, GuildRecord guild, long now)
    {
        if (guild.LivedUntil > now) ComeBack(guild, now);
        while (guild.LivedUntil < now)
        {
            var day = clock.Day(guild.LivedUntil);
            var until = Math.Min(day.End, now);
            habits.Act(guild, guild.LivedUntil, until);
            guild.LivedUntil = until;
            if (until < day.End) break;
            // After a long sleep only the last days are made up.
            if (now - until > Week) guild.LivedUntil = clock.Day(now - Week).Start;
            EndDay(what, guild, clock.Day(guild.LivedUntil).End);
        }
        NoteWhoIsHere(guild, now);
        // Only a person who comes follows a person: he would never get his guild back from a computed player.
        if (!guild.IsLedByCompany && !Comes(guild.Details.AdminUserId)) PassOn(guild, guild.People.Where(Comes));

        bool Comes(int member) => guild.Details.MembersDetails.TryGetValue(member, out var details)
            && now - details.LastActivityTimestamp <= world.Config.GuildsConfig.MemberMaxAbsentTime;
    }

    /// <summary>The clock was ahead. What has happened by it counts as of now, and the present day ends with today.</summary>
    void ComeBack(GuildRecord guild, long now)
    {
        var (details, past) = (guild.Details, guild.War);
        details.RaidBoss!.EndTimestamp = details.CheckInRewards.NextRewardTimestamp = clock.Day(now).End;
        (guild.LivedUntil, past.LastWarEnded) = (now, Math.Min(past.LastWarEnded, now));
        details.WarData.StartWarCycleTimestamp = Math.Min(details.WarData.StartWarCycleTimestamp, now);
        details.LastAnnouncementMessageTimestamp = Math.Min(details.LastAnnouncementMessageTimestamp, now);
        foreach (var member in details.MembersDetails.Values) member.LastActivityTimestamp = Math.Min(member.LastActivityTimestamp, now);
    }

    /// <summary>
    /// All people who have fought the present titan, or whose guild has done well, get their chests: members in the guild, all others in their inbox.
    /// </summary>
    public void Reward(Consequences what, GuildRecord guild)
    {
        var (details, titan) = (guild.Details, guild.Details.RaidBoss!);
        var guildTier = titans.GuildTier(titan);
        foreach (var fights in titan.FightHistory.AllItems.Where(fight => !ComputedPlayers.Has(fight.PlayerId)).GroupBy(fight => fight.PlayerId))
        {
            var ownTier = titans.OwnTier(titan, fights.Sum(fight => fight.TitanReceiveDamage));
            if (ownTier == Titans.NoTier && guildTier == Titans.NoTier) continue;
            if (details.MembersIds.Contains(fights.Key))
                titan.PlayerPrizes.SetItem(fights.Key, new() { PlayerId = fights.Key, PlayerTier = ownTier, GuildTier = guildTier, RaidBossRank = titan.Rank });
            else what.Do(fights.Key, new TitanChests(titan.Rank, ownTier, guildTier, guild.People.Any() ? "" : guild.Id));
        }
    }

    void EndDay(Consequences what, GuildRecord guild, long nextEnd)
    {
        var (details, titan) = (guild.Details, guild.Details.RaidBoss!);
        Reward(what, guild);
        // Who fought with which heroes makes out most of it, and is only asked of the present titan.
        foreach (var fight in titan.FightHistory.AllItems) fight.PlayerHeroes = [];
        details.RaidBossHistory.SetItem(titan.Id, titan);
        foreach (var old in details.RaidBossHistory.AllItems.SkipLast(KeptDays).Where(old => old.PlayerPrizes.Keys.Length == 0))
            details.RaidBossHistory.RemoveItem(old.Id);

        var isKilled = titan.DamageReceived >= titan.Titan.Health;
        var rank = titan.Rank + (isKilled ? 1 : titan.DamageReceived < titan.Titan.Health / 2 ? -1 : 0);
        details.RaidBoss = titans.Create(++guild.LastTitanId, Math.Clamp(rank, 0, titans.HighestRank), nextEnd);

        var count = details.CheckInData.ToDictionary(member => member.Key,
            member => (member.Value.DailyCheckIn.CheckedIn ? 1 : 0) + (member.Value.MemberCheckIn.CheckedIn ? 1 : 0));
        details.CheckInHistory = [.. details.CheckInHistory.TakeLast(KeptDays - 1), new() { MembersCheckInCount = count }];
        details.CheckInRewards = new() { PreviousTier = details.CheckInRewards.ReachTier, NextRewardTimestamp = nextEnd };
        details.CheckInData = [];
    }

    /// <summary>Whether a rank decides who may join.</summary>
    public bool MayDecide(GuildMemberRank rank) => world.Config.GuildsConfig.GetRankInfo(rank).HasPermission(GuildAction.MANAGE_JOIN_REQUESTS);

    void NoteWhoIsHere(GuildRecord guild, long now)
    {
        List<int> online = [.. guild.People.Where(connections.IsOnline)];
        if (online.SequenceEqual(guild.Details.OnlineMembers)) return;
        // Whoever has gone may have done so long ago: the server may have been off.
        foreach (var member in guild.Details.OnlineMembers.Where(guild.Details.MembersDetails.ContainsKey))
            guild[member].LastActivityTimestamp = LastVisit.Of(member, players, now);
        foreach (var member in online) guild[member].LastActivityTimestamp = now;
        guild.Details.OnlineMembers = online;
    }

    /// <summary>The highest rank of these members follows the leader, people first, and the two change places. Without any he stays.</summary>
    public static void PassOn(GuildRecord guild, IEnumerable<int> heirs)
    {
        if (heirs.OrderBy(ComputedPlayers.Has).ThenByDescending(id => guild[id].Rank).Cast<int?>().FirstOrDefault() is { } next) Lead(guild, next);
    }

    /// <summary>The old leader, if he is still there, gets the rank of the new one.</summary>
    public static void Lead(GuildRecord guild, int next)
    {
        if (guild.Details.MembersDetails.TryGetValue(guild.Details.AdminUserId, out var old)) old.Rank = guild[next].Rank;
        guild[next].Rank = GuildMemberRank.LEADER;
        guild.Details.AdminUserId = next;
    }

    /// <summary>In guilds that computed players lead, people rise who come regularly.</summary>
    public void Promote(GuildRecord guild, int person)
    {
        const int ForGuard = 7, ForLeadership = 30;
        if (!guild.IsLedByCompany) return;
        var due = guild.CheckIns.GetValueOrDefault(person) switch
        {
            >= ForLeadership => GuildMemberRank.VICE_LEADER,
            >= ForGuard => GuildMemberRank.GUARD_1,
            _ => GuildMemberRank.SQUAD_1,
        };
        if (guild[person].Rank < due && guild.CountOf(due) < world.Config.GuildsConfig.GetRankInfo(due).Limit) guild[person].Rank = due;
    }
}
