using System.Globalization;
using Thornvale.Server.Chat;
using Thornvale.Server.Company;
using Thornvale.Server.War;

namespace Thornvale.Server.Guilds;

/// <summary>
/// The guilds, and who comes and goes. Only for <see cref="ISharing"/> routes. Whoever changes a guild saves it afterwards: that stores it,
/// and all members hear what is new before the reply leaves.
/// </summary>
public sealed class GuildBook(SharedStore store, ComputedGuilds computed, ComputedPlayers company, GuildMembers members,
    GuildLife life, Strengths strengths, PlayerStore players, PlayerDetails details, ChatBook chat)
{
    const int FirstFounded = 1001, AttractedAtFirst = 4, AttractedEachDay = 2, MostCompany = 15;

    /// <summary>The player's own guild, as it is by now. Somebody without one is refused.</summary>
    public GuildRecord Mine(PlayerRequest player) => FindMine(player) ?? throw new RequestRefused(ServerError.NOT_ALLOWED, "You belong to no guild.");

    public GuildRecord? FindMine(PlayerRequest player) => player.State.ClanId is { Length: > 0 } id && Open(id) is { } guild ? Renew(player, guild) : null;

    /// <summary>The player's own guild, if his rank permits him to do that.</summary>
    public GuildRecord Mine(PlayerRequest player, GuildAction action)
    {
        var guild = Mine(player);
        Require(May(player, guild, action));
        return guild;
    }

    public static bool May(PlayerRequest player, GuildRecord guild, GuildAction action) =>
        player.Config.GuildsConfig.GetRankInfo(guild[player.PlayerId].Rank).HasPermission(action);

    /// <summary>Whether his rank permits him to do that to members of another one.</summary>
    public static void Require(PlayerRequest player, GuildRecord guild, GuildAction action, GuildMemberRank target)
    {
        var ranks = player.Config.GuildsConfig;
        Require(ranks.GetRankInfo(guild[player.PlayerId].Rank).HasPermission(action, ranks.GetRankFamily(target)));
    }

    static void Require(bool permitted)
    {
        if (!permitted) throw new RequestRefused(ServerError.NOT_ALLOWED, "Your rank does not permit that.");
    }

    /// <summary>Any guild.</summary>
    public GuildRecord Find(string id, long now) => Open(id) ?? computed.Create(id, IsAway, now)
        ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such guild any more.");

    /// <summary>All guilds with members, to look at only.</summary>
    public IEnumerable<GuildRecord> All(long now)
    {
        var known = store.All<GuildRecord>();
        return known.Concat(computed.Ids.Except(known.Select(guild => guild.Id)).Select(id => computed.Create(id, IsAway, now)!))
            .Where(guild => guild.Details.MembersIds.Length > 0);
    }

    /// <summary>Those first that suit the player: where he can join at once, where people are, and where others are as strong as he is.</summary>
    public IEnumerable<(Guild Guild, bool IsOpen, int Distance)> Suiting(PlayerRequest player)
    {
        var power = Strengths.PowerOf(player.State);
        return All(player.Now)
            .Select(guild => (Row: Describe(guild), HasPeople: guild.People.Any(),
                IsOpen: guild.IsOpenTo(player.PlayerId) && guild.HasRoom && guild.Details.JoinConditions.CommanderLevel <= player.State.Commander.HighestLevel))
            .Select(guild => (guild.Row, guild.IsOpen, guild.HasPeople, Distance: Math.Abs(guild.Row.GuildPower / guild.Row.MembersCount - power)))
            .OrderByDescending(guild => guild.IsOpen).ThenByDescending(guild => guild.HasPeople).ThenBy(guild => guild.Distance)
            .Select(guild => (guild.Row, guild.IsOpen, guild.Distance));
    }

    /// <summary>The computed player has joined people, outside the guild in which he began.</summary>
    bool IsAway(int player) => store.All<GuildRecord>().Any(guild => guild.People.Any() && guild.Details.MembersIds.Contains(player));

    public bool IsNameFree(string name, string forGuild, long now) =>
        !All(now).Any(guild => guild.Id != forGuild && string.Equals(guild.Details.Name, name, StringComparison.OrdinalIgnoreCase));

    public Guild Describe(GuildRecord guild)
    {
        var row = guild.Details.ToGuild();
        (row.GuildPower, row.MembersCount, row.HasRoom) = (strengths.PowerOf(guild), guild.Details.MembersIds.Length, guild.HasRoom);
        return row;
    }

    GuildRecord Renew(Consequences what, GuildRecord guild)
    {
        if (guild.People.Any())
        {
            var (titan, leader) = (guild.LastTitanId, guild.Details.AdminUserId);
            life.Renew(what, guild, what.Now);
            TellWhoLeads(what, guild, leader);
            if (guild.LastTitanId > titan) Attract(what, guild, AttractedEachDay);
        }
        else if (computed.Create(guild.Id, IsAway, what.Now) is { } asked) guild.Details = asked.Details; // members may have joined people meanwhile
        if (guild.IsLedByCompany) foreach (var member in guild.Company) guild[member].RankGender = GenderOf(member); // older guilds drew lots
        Answer(what, guild);
        Save(what, guild);
        return guild;
    }

    /// <summary>What is due there by now.</summary>
    public void Renew(Consequences what, string id)
    {
        if (Open(id) is { } guild) Renew(what, guild);
    }

    /// <summary>Null for one without people.</summary>
    public GuildRecord? Open(string id)
    {
        var guild = store.Find<GuildRecord>(id);
        guild?.Told ??= GuildNews.Write(guild.Details);
        return guild;
    }

    /// <summary>Nothing happens when nothing has changed.</summary>
    public void Save(Consequences what, GuildRecord guild)
    {
        if (!guild.People.Any() && guild.Requests.Count == 0)
        {
            GoHome(what, guild); // whoever has asked there was refused, or thinks better of it
            return;
        }
        var details = guild.Details;
        if (details.RaidBoss is { } titan && titan.DamageReceived >= titan.Titan.Health && guild.LastFelledId != titan.Id) Celebrate(what, guild, titan);
        (details.MembersCount, details.InternalDetails.PendingRequestsIds) = (details.MembersIds.Length, [.. guild.Requests.Keys]);
        details.GuildScore.TeamPower = strengths.PowerOf(guild);
        var (before, now) = (guild.Told, GuildNews.Write(details));
        var news = before == null ? now : GuildNews.Compare(before, now);
        if (news == null && guild.Newcomers.Count == 0) return;
        foreach (var member in guild.People)
            if (guild.Newcomers.Contains(member) || news != null)
                what.Tell<GetGuildStateBroadcast>(member, new { GuildState = guild.Newcomers.Contains(member) ? now : news });
        guild.Told = now;
        guild.Newcomers.Clear();
        store.Save(what, guild.Id, guild);
        members.Enter(what, guild);
    }

    /// <summary>The player leads it, and computed players soon ask to join.</summary>
    public GuildRecord Found(PlayerRequest player, Gender gender, Action<GuildDetails> shape)
    {
        var id = NewId(player);
        var guild = new GuildRecord { Details = new() { Id = id, MaxMembers = ComputedGuilds.MostMembers, AdminUserId = player.PlayerId } };
        shape(guild.Details);
        Enter(player, guild, player.PlayerId, GuildMemberRank.LEADER);
        guild[player.PlayerId].RankGender = gender;
        Attract(player, guild, AttractedAtFirst);
        Save(player, guild);
        Belonging.Set(player, id);
        return guild;
    }

    /// <summary>None comes again: wars, news and refusals go on naming a guild that is gone.</summary>
    string NewId(Consequences what)
    {
        var last = store.Find<LastGuild>("") ?? new()
        {
            Id = store.All<GuildRecord>().Where(guild => !ComputedGuilds.Has(guild.Id))
                .Select(guild => int.Parse(guild.Id, CultureInfo.InvariantCulture)).DefaultIfEmpty(FirstFounded - 1).Max(),
        };
        last.Id++;
        store.Save(what, "", last);
        return last.Id.ToString(CultureInfo.InvariantCulture);
    }

    [StoredAs("LastGuild")]
    sealed class LastGuild
    {
        public int Id { get; set; }
    }

    /// <summary>A person joins, or a computed player whom people have accepted.</summary>
    public void Enter(Consequences what, GuildRecord guild, int newcomer, GuildMemberRank rank = GuildMemberRank.SQUAD_1)
    {
        var hasEnoughCompany = guild.IsLedByCompany && ComputedPlayers.Has(newcomer) && guild.Company.Count() >= MostCompany;
        if (guild.Details.MembersIds.Length >= guild.Details.MaxMembers || hasEnoughCompany) MakeRoom(what, guild);
        var isFirst = !guild.People.Any();
        guild.Requests.Remove(newcomer);
        guild.Unwanted.Remove(newcomer);
        guild.Details.MembersIds = [.. guild.Details.MembersIds, newcomer];
        guild.Details.MembersDetails[newcomer] = new() { Rank = rank, RankGender = GenderOf(newcomer), LastActivityTimestamp = what.Now };
        if (guild.Details.MembersIds.Length > 1) Tell(what, guild, TextMessageType.JoinNotification, newcomer);
        if (ComputedPlayers.Has(newcomer)) return;
        if (isFirst) life.Begin(guild, what.Now, LevelOf(guild, newcomer));
        // Yesterday's shields were hung up by others.
        guild.Details.CheckInRewards.MemberClaimed.Add(newcomer);
        if (what is PlayerRequest player && player.PlayerId == newcomer) CompanyHabits.HangUp(guild, newcomer, what.Now, own: false);
        guild.Newcomers.Add(newcomer);
    }

    /// <summary>People choose theirs themselves.</summary>
    Gender GenderOf(int member) => company.Find(member)?.Gender ?? default;

    /// <summary>The level of the heroes that fight the first titan.</summary>
    int LevelOf(GuildRecord guild, int newcomer) => guild.Company.Select(id => company.Find(id)!.Level)
        .DefaultIfEmpty(company.All[strengths.PlaceOf(strengths.PowerOf(newcomer))].Level).Max();

    /// <summary>The weakest computed member makes way. People stay.</summary>
    void MakeRoom(Consequences what, GuildRecord guild)
    {
        if (WeakestOf(guild) is not { } weakest) throw new RequestRefused(ServerError.MaxAmountOfMembers, "This guild is full.");
        Remove(what, guild, weakest);
        Tell(what, guild, TextMessageType.LeaveNotification, weakest);
    }

    /// <summary>Of its company, which a leader never leaves. Their ids go down from the weakest one.</summary>
    static int? WeakestOf(GuildRecord guild) => guild.Company.Where(id => id != guild.Details.AdminUserId).Cast<int?>().Max();

    /// <summary>A member goes, or is sent away. What titans and yesterday's shields still owe him waits in his inbox.</summary>
    public void Leave(Consequences what, GuildRecord guild, int member, bool isSentAway = false)
    {
        foreach (var titan in guild.Details.RaidBossHistory.AllItems)
        {
            if (titan.PlayerPrizes.GetItem(member) is not { } prizes) continue;
            titan.PlayerPrizes.RemoveItem(member);
            what.Do(member, new TitanChests(titan.Rank, prizes.PlayerTier, prizes.GuildTier));
        }
        if (!guild.Details.CheckInRewards.MemberClaimed.Contains(member)) what.Do(member, new ShieldPrize(guild.Details.CheckInRewards.PreviousTier));
        var leader = guild.Details.AdminUserId;
        if (leader == member) GuildLife.PassOn(guild, guild.Details.MembersIds.Where(id => id != member));
        Remove(what, guild, member);
        if (guild.WarOfTalk is { Length: > 0 } war)
            foreach (var channel in (string[])[WarTalk.ForAll(war), WarTalk.ForGuild(war, guild.Id)]) chat.Leave(what, channel, member);
        if (guild.People.Any())
        {
            Tell(what, guild, isSentAway ? TextMessageType.KickNotification : TextMessageType.LeaveNotification, member);
            TellWhoLeads(what, guild, leader);
            Save(what, guild);
        }
        else
        {
            chat.Close(what, guild.Id);
            GoHome(what, guild);
            life.Reward(what, guild); // nobody here will see the end of the day
            PassOnRequests(what, guild);
        }
    }

    /// <summary>Where a computed leader comes back, he answers those who still ask. A guild that is gone refuses them.</summary>
    void PassOnRequests(Consequences what, GuildRecord guild)
    {
        var home = computed.Create(guild.Id, IsAway, what.Now);
        foreach (var (person, since) in guild.Requests.Where(request => !ComputedPlayers.Has(request.Key)).ToArray())
        {
            if (home == null) Answer(what, guild, person, accept: false);
            else home.Requests[person] = since;
        }
        if (home is { Requests.Count: > 0 }) Save(what, home);
    }

    /// <summary>Without people there is nothing to remember: where computed players begin, all is as it was.</summary>
    void GoHome(Consequences what, GuildRecord guild)
    {
        store.Remove<GuildRecord>(what, guild.Id);
        members.Close(what, guild.Id);
    }

    /// <summary>A war for which the guild has signed up goes on without him. What he did there keeps his name.</summary>
    void RememberInWar(GuildRecord guild, int member)
    {
        var war = guild.Details.WarData;
        if (war.Phase <= WarPhase.PRE_SIGN_UP || !war.MembersParticipatedStatus.ContainsKey(member) || players.Look(member) is not { } state) return;
        war.MembersParticipatedStatus[member] = MemberParticipationStatus.LEFT;
        war.LeftMemberInfos[member] = new()
        {
            ProfileInfo = details.Sign(member, state).Profile, Power = strengths.PowerOf(member), LastActivityTimestamp = guild[member].LastActivityTimestamp,
        };
    }

    /// <summary>Whoever has struck the last blow, they have done it together.</summary>
    void Celebrate(Consequences what, GuildRecord guild, RaidBoss titan)
    {
        guild.LastFelledId = titan.Id;
        chat.Tell(what, guild, new ChatMessage
        {
            Type = TextMessageType.InfoTitanDefeated,
            Content = new()
            {
                GuildName = guild.Details.Name, GuildAvatar = guild.Details.Banner,
                Creature = new() { CreatureConfigId = titan.CreatureConfigId, Level = titan.Titan.Level, Ascension = titan.Titan.Ascension },
            },
        });
    }

    /// <summary>The others read in the chat who has come or gone.</summary>
    void Tell(Consequences what, GuildRecord guild, TextMessageType type, int member)
    {
        if (players.Look(member) is { } state) chat.Tell(what, guild, type, state.Commander.Nick);
    }

    /// <summary>Nobody has chosen the new leader: the old one is gone, or has not come for long.</summary>
    void TellWhoLeads(Consequences what, GuildRecord guild, int before)
    {
        if (guild.Details.AdminUserId != before && players.Look(guild.Details.AdminUserId) is { Commander.Nick: var next })
            chat.Tell(what, guild, new ChatMessage
            {
                Type = TextMessageType.AutoAdminNotification, Content = new() { UserName = next },
            });
    }

    /// <summary>A player is no more, and so neither member nor applicant nor listener anywhere.</summary>
    public void Forget(Consequences what, int player)
    {
        chat.Forget(what, player);
        if (Open(members.GuildOf(player)) is { } own) Leave(what, own, player);
        foreach (var id in store.All<GuildRecord>().Where(guild => guild.Requests.ContainsKey(player)).Select(guild => guild.Id))
        {
            var guild = Open(id)!;
            guild.Requests.Remove(player);
            Save(what, guild);
        }
    }

    void Remove(Consequences what, GuildRecord guild, int member)
    {
        CastleSquads.DissolveAll(what, guild, member);
        RememberInWar(guild, member);
        guild.Details.MembersIds = [.. guild.Details.MembersIds.Where(id => id != member)];
        guild.Details.MembersDetails.Remove(member);
        guild.CheckIns.Remove(member);
    }

    /// <summary>
    /// Computed players without people ask to join: those who are nearest to the strongest person, and have asked nobody else. The guild grows with its people:
    /// where there is company enough already, those still ask who are much nearer to them than its weakest member.
    /// </summary>
    void Attract(Consequences what, GuildRecord guild, int count)
    {
        var place = strengths.PlaceOfArmy(guild.People.Max(strengths.ArmyOf));
        var asking = guild.Requests.Keys.Count(ComputedPlayers.Has);
        var (room, reach) = (MostCompany - guild.Company.Count() - asking, int.MaxValue);
        if (room <= 0 && WeakestOf(guild) is { } weakest) (room, reach) = (count - asking, (place - ComputedPlayers.PlaceOf(weakest)) / 2);
        var askers = store.All<GuildRecord>().Append(guild).SelectMany(other => other.Requests.Keys).ToHashSet();
        var candidates = company.All.Index().Select(player => (player.Item.Id, Distance: Math.Abs(player.Index - place)))
            .Where(player => player.Distance < reach).OrderBy(player => player.Distance).Select(player => player.Id)
            .Where(id => !guild.Unwanted.Contains(id) && !askers.Contains(id) && !IsAway(id) && !guild.Details.MembersIds.Contains(id));
        foreach (var id in candidates.Take(Math.Min(count, room)).ToArray()) Apply(what, guild, id);
    }

    /// <summary>Those who decide about it hear that somebody would like to join.</summary>
    public void Apply(Consequences what, GuildRecord guild, int applicant)
    {
        guild.Requests[applicant] = what.Now;
        foreach (var member in guild.People.Where(member => life.MayDecide(guild[member].Rank))) what.Do(member, new GuildApplication(applicant));
    }

    /// <summary>Computed leaders take whoever is as strong as their weakest member, and think it over for a while.</summary>
    void Answer(Consequences what, GuildRecord guild)
    {
        const int Thinks = 20;
        foreach (var applicant in guild.Requests.Keys.ToArray())
            if (members.GuildOf(applicant) != "" || ComputedPlayers.Has(applicant) && IsAway(applicant)) guild.Requests.Remove(applicant);
        if (!guild.IsLedByCompany) return;
        foreach (var (applicant, since) in guild.Requests.Where(request => !GameClock.IsAhead(request.Value + Thinks, what.Now, what.Now + Thinks)).ToArray())
        {
            var isWelcome = guild.HasRoom && players.Look(applicant) != null && strengths.PowerOf(applicant) >= strengths.PowerOf(guild.Company.Max());
            Answer(what, guild, applicant, isWelcome);
        }
    }

    public void Answer(Consequences what, GuildRecord guild, int applicant, bool accept)
    {
        if (!guild.Requests.Remove(applicant)) throw new RequestRefused(ServerError.NOT_FOUND, "Nobody of that name asks to join any more.");
        if (accept) Enter(what, guild, applicant);
        else guild.Unwanted.Add(applicant);
        if (!ComputedPlayers.Has(applicant)) what.Do(applicant, new GuildAnswer(guild.Id, guild.Details.Name, guild.Details.Banner, accept));
    }
}
