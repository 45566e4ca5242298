using System.Globalization;
using Thornvale.Core.Shared;
using Thornvale.Server.Chat;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.War;

/// <summary>
/// The wars and their phases. Only for <see cref="ISharing"/> routes. Whoever changes a war saves it afterwards: that stores it, and both guilds hear what is new
/// before the reply leaves.
/// </summary>
public sealed class WarBook(SharedStore store, GuildBook guilds, GameWorld world, GameClock clock, WarSquads squads,
    WarOpponents opponents, WarCompany company, WarFights fights, WarEnds ends, WarShop shop, Connections connections)
{
    /// <summary>Whoever is away for so long has people's wars wait for him.</summary>
    const long Nap = 60;

    /// <summary>When each war was looked after last, and whose connections were there. What is stored of that is for a server that starts again.</summary>
    readonly Dictionary<string, (long Time, object[] Links)> _seen = [];

    Economy.WarRules Times => world.Economy.War;

    /// <summary>The player's guild with its castle, as it is by now.</summary>
    public GuildRecord Guild(PlayerRequest player)
    {
        var guild = guilds.Mine(player);
        Renew(player, guild, isSomebodyHere: true);
        return guild;
    }

    public GuildRecord Guild(PlayerRequest player, GuildAction action)
    {
        var guild = guilds.Mine(player, action);
        Renew(player, guild, isSomebodyHere: true);
        return guild;
    }

    /// <summary>The war that is being fought, which all members may follow.</summary>
    public (WarRecord War, WarSide Side) Watched(GuildRecord guild) =>
        Find(guild) is { Phase: WarPhase.WAR } war && war.SideOf(guild.Id) is { } side ? (war, side) : throw new RequestRefused(ServerError.NOT_ALLOWED, "There is no war now.");

    /// <summary>The war in which the player fights, and his side of it. Without one the request is refused.</summary>
    public (WarRecord War, WarSide Side) Fought(PlayerRequest player, GuildRecord guild) =>
        Find(guild) is { Phase: WarPhase.WAR } war && war.SideOf(guild.Id) is { } side && side.Has(player.PlayerId)
            ? (war, side) : throw new RequestRefused(ServerError.NOT_ALLOWED, "There is no war now in which you take part.");

    /// <summary>A war that is over, and the side on which the player has stood.</summary>
    public (WarRecord War, WarSide Side) Past(PlayerRequest player, string id) =>
        Find(id) is { } war && war.Sides.Find(side => side.Outcome != null && side.Has(player.PlayerId)) is { } side
            ? (war, side) : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody remembers this war.");

    /// <summary>Any war in which the player takes or has taken part.</summary>
    public (WarRecord War, WarSide Side) TakenPart(PlayerRequest player, string id) =>
        Find(id) is { Sides.Count: 2 } war && war.Sides.Find(side => side.Has(player.PlayerId)) is { } side
            ? (war, side) : throw new RequestRefused(ServerError.NOT_FOUND, "Nobody remembers this war.");

    /// <summary>Stores what has changed of a war that is over.</summary>
    public void Keep(Consequences what, WarRecord war) => store.Save(what, war.Id, war);

    /// <summary>Squads can change until the war begins. From the sign-up on only those who take part may do it.</summary>
    public static void RequireBeforeWar(PlayerRequest player, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        Require(castle.Phase is >= WarPhase.UNAVAILABLE and <= WarPhase.PLANNING, "It is too late for that.");
        Require(castle.Phase <= WarPhase.PRE_SIGN_UP || Active(guild).Contains(player.PlayerId), "You don't take part in this war.");
    }

    public static TeamData SquadOf(GuildRecord guild, string id) =>
        guild.Details.WarData.TeamsCollection.GetItem(id) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This squad is gone.");

    /// <summary>One of the player's own side.</summary>
    public static TeamState SquadOf(WarRecord war, WarSide side, string id) => side.Squads.ContainsKey(id)
        ? war.Squads.GetItem(id)! : throw new RequestRefused(ServerError.NOT_FOUND, "This squad is gone.");

    public WarRecord? Find(GuildRecord guild) => Find(guild.Details.WarData.CurrentWarLocationId);

    public WarRecord? Find(string id)
    {
        var war = id.Length == 0 ? null : store.Find<WarRecord>(id);
        war?.Told ??= GuildNews.Write(war.State);
        return war;
    }

    /// <summary>What is due there by now.</summary>
    public void Renew(Consequences what, string guildId)
    {
        if (guilds.Open(guildId) is { } guild) Renew(what, guild, guild.People.Any(connections.IsOnline));
    }

    /// <summary>
    /// Wars that the last people of both sides have left with their guilds go on to their end, since chests come of it. Those that have
    /// not begun are called off.
    /// </summary>
    public void RenewDeserted(Consequences what)
    {
        foreach (var id in store.All<WarRecord>().Where(war => war.Phase > WarPhase.PRE_SIGN_UP && GuildsOf(war).Count == 0).Select(war => war.Id))
        {
            if (Find(id) is { Phase: >= WarPhase.WAR } war) Renew(what, war, isSomebodyHere: true);
            else store.Remove<WarRecord>(what, id);
        }
    }

    public void Renew(Consequences what, GuildRecord guild, bool isSomebodyHere)
    {
        var castle = guild.Details.WarData;
        if (castle.Phase == WarPhase.UNDEFINED) Settle(what, guild);
        if (castle.Phase > WarPhase.PRE_SIGN_UP && Find(guild) is { } war) Renew(what, war, isSomebodyHere);
        if (castle.Phase == WarPhase.UNAVAILABLE && !clock.IsAhead(castle.CurrentPhaseEndTimestamp)) Open(what, guild);
        if (castle.Phase != WarPhase.PRE_SIGN_UP) return;
        var isNewDay = BeginDay(what, guild);
        castle.CurrentPhaseEndTimestamp = guild.War.DayEnds; // nobody is too late
        if (Enrol(guild) || isNewDay) guilds.Save(what, guild);
        if (guild.IsLedByCompany && isSomebodyHere) SignUpLater(what, guild);
    }

    /// <summary>Computed members give half of their coins each day.</summary>
    bool BeginDay(Consequences what, GuildRecord guild)
    {
        if (GameClock.IsAhead(guild.War.DayEnds, what.Now, clock.Day)) return false;
        (guild.War.DayEnds, guild.War.WarsToday) = (clock.Day(what.Now).End, 0);
        foreach (var member in guild.Company) WarShop.Give(guild, member, Times.CompanyDonation, what.Now);
        return true;
    }

    /// <summary>The castle of a guild that has never been at war has one kind of traps and of machines.</summary>
    void Settle(Consequences what, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        castle.LockedTraps = [.. world.Config.GuildWarTrapConfig.Skip(1).Select(trap => trap.Id)];
        castle.LockedSiegeBoosters = [.. world.Config.GuildWarSiegeBoostersConfig.Keys.Skip(1)];
        Open(what, guild);
    }

    /// <summary>The guild may sign up for its next war, or rests until the morning after the last one of a day.</summary>
    void Open(Consequences what, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        BeginDay(what, guild);
        castle.Phase = guild.War.WarsToday < Times.WarsPerDay ? WarPhase.PRE_SIGN_UP : WarPhase.UNAVAILABLE;
        (castle.CurrentPhaseEndTimestamp, castle.IsSigned, castle.CurrentWarLocationId) = (guild.War.DayEnds, false, "");
        (castle.MembersParticipatedStatus, castle.LeftMemberInfos, guild.War.SignsUpAt) = ([], [], 0);
        castle.StartWarCycleTimestamp = guild.War.LastWarEnded; // what members have given since then counts for the next war
        var count = store.Find<WarCount>("") ?? new();
        castle.CurrentWarIndex = ++count.Value;
        store.Save(what, "", count);
        Enrol(guild);
        guilds.Save(what, guild);
    }

    /// <summary>All people take part and, beside the leader, the strongest computed members, as many as are needed. A leader may decide otherwise.</summary>
    /// <returns>Whether anything has changed by it.</returns>
    public bool Enrol(GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        var status = castle.MembersParticipatedStatus;
        int[] gone = [.. status.Keys.Except(guild.Details.MembersIds)];
        int[] here =
        [
            .. guild.Details.MembersIds.Where(member => !status.ContainsKey(member)).OrderBy(ComputedPlayers.Has)
                .ThenByDescending(member => member == guild.Details.AdminUserId).ThenByDescending(ComputedPlayers.PlaceOf),
        ];
        foreach (var member in gone) status.Remove(member);
        foreach (var member in here)
            status[member] = !ComputedPlayers.Has(member) || status.Values.Count(other => other == MemberParticipationStatus.ACTIVE) < Times.Participants
                ? MemberParticipationStatus.ACTIVE : MemberParticipationStatus.INACTIVE;
        foreach (var member in Active(guild).Where(ComputedPlayers.Has)) squads.Prepare(castle, member);
        return WarSquads.ClearFields(castle) || gone.Length + here.Length > 0;
    }

    public static IEnumerable<int> Active(GuildRecord guild) =>
        guild.Details.WarData.MembersParticipatedStatus.Where(member => member.Value == MemberParticipationStatus.ACTIVE).Select(member => member.Key);

    void SignUpLater(Consequences what, GuildRecord guild)
    {
        if (guild.War.SignsUpAt == 0)
        {
            guild.War.SignsUpAt = what.Now + Times.CompanySignsUpAfter;
            store.Save(what, guild.Id, guild); // no member sees it, so the book of guilds would leave it out
        }
        else if (!GameClock.IsAhead(guild.War.SignsUpAt, what.Now, what.Now + Times.CompanySignsUpAfter)
            && Active(guild).Count() >= world.Config.GuildWarConfig.MinMembersToSignUpForWar)
            SignUp(what, guild);
    }

    public void SignUp(Consequences what, GuildRecord guild)
    {
        var castle = guild.Details.WarData;
        Require(castle.Phase == WarPhase.PRE_SIGN_UP, "Your guild can't sign up now.");
        Require(Active(guild).Count() >= world.Config.GuildWarConfig.MinMembersToSignUpForWar, "Too few members take part.");
        var war = new WarRecord
        {
            Id = string.Create(CultureInfo.InvariantCulture, $"war{castle.CurrentWarIndex}"),
            Phase = WarPhase.POST_SIGN_UP, PhaseEnd = what.Now + Times.PostSignUp, LastSeen = what.Now,
            Sides = [new() { GuildId = guild.Id, Name = guild.Details.Name, Banner = guild.Details.Banner, Score = ScoreOf(guild) }],
        };
        castle.IsSigned = true;
        Save(what, war);
    }

    public void SignOut(Consequences what, GuildRecord guild)
    {
        Require(guild.Details.WarData.Phase == WarPhase.POST_SIGN_UP, "It is too late for that.");
        store.Remove<WarRecord>(what, guild.Details.WarData.CurrentWarLocationId);
        Open(what, guild);
    }

    /// <summary>Of the player's guild in the leagues, from where it begins when he has none.</summary>
    public int ScoreOf(PlayerRequest player) => guilds.Open(player.State.ClanId) is { } guild ? ScoreOf(guild) : world.Config.GuildWarLobbyConfig.StartScore;

    /// <summary>All guilds, the best first.</summary>
    public List<GuildWarRankEntry> Rank(long now) =>
    [
        .. guilds.All(now).Select(guild => (guild.Details, Score: guild.People.Any() ? ScoreOf(guild) : opponents.ScoreOf(guild.Id))).OrderByDescending(guild => guild.Score)
            .Select((guild, place) => new GuildWarRankEntry
            {
                RankingPlace = place + 1, GuildId = guild.Details.Id, GuildName = guild.Details.Name,
                GuildBanner = guild.Details.Banner, Score = guild.Score, GuildWarLeague = WarPrizes.LeagueAt(ends.LeagueOf(guild.Score)),
            }),
    ];

    int ScoreOf(GuildRecord guild) => guild.War.Score ?? world.Config.GuildWarLobbyConfig.StartScore;

    void Renew(Consequences what, WarRecord war, bool isSomebodyHere)
    {
        object[] links = [.. GuildsOf(war).SelectMany(guild => guild.People).Select(connections.Find).OfType<object>()];
        var before = _seen.GetValueOrDefault(war.Id, (war.LastSeen, []));
        var pause = links.Any(before.Links.Contains) ? 0 : what.Now - before.Time;
        if (!isSomebodyHere && links.Length == 0 && pause > Nap) return;
        var isChanged = pause is > Nap or < 0; // the clock was ahead when it was seen last
        if (isChanged) war.Postpone(pause);
        if (isSomebodyHere || links.Length > 0 || pause < 0)
        {
            _seen[war.Id] = (what.Now, links);
            // Stored now and then: a server that starts again takes the time since for an absence.
            isChanged |= what.Now - war.LastSeen > Nap / 2;
            if (isChanged) war.LastSeen = what.Now;
        }
        if (war.Phase == WarPhase.WAR && company.Act(what, war))
        {
            // Computed leaders send whoever is free where nobody stands.
            foreach (var side in war.Sides.Where(side => guilds.Open(side.GuildId)?.IsLedByCompany != false)) fights.Fill(war, side);
            isChanged = true;
        }
        while (IsOver(war, what.Now))
        {
            GoOn(what, war);
            isChanged = true;
            if (war.Phase == WarPhase.UNAVAILABLE) return;
        }
        if (isChanged) Save(what, war);
    }

    /// <summary>The last battles may end with the war, and their results come a little later.</summary>
    bool IsOver(WarRecord war, long now) => war.Phase != WarPhase.WAR ? now >= war.PhaseEnd
        : WarEnds.IsDecided(war) || company.IsDone(war, now) || now >= war.PhaseEnd + (war.Attacks.Values.Any(attack => attack.BattleId.Length > 0) ? Times.LateResults : 0);

    void GoOn(Consequences what, WarRecord war)
    {
        var (next, takes) = war.Phase switch
        {
            WarPhase.POST_SIGN_UP => (WarPhase.PREPARATION, Times.Preparation),
            WarPhase.PREPARATION => (WarPhase.PLANNING, Times.Planning),
            WarPhase.PLANNING => (WarPhase.WAR, Times.War),
            WarPhase.WAR => (WarPhase.FINISHED, Times.Finished),
            _ => (WarPhase.UNAVAILABLE, 0),
        };
        switch (next)
        {
            case WarPhase.PREPARATION when !Meet(what, war):
                war.PhaseEnd = what.Now + Times.PostSignUp;
                return;
            case WarPhase.PLANNING:
                foreach (var guild in GuildsOf(war).Where(guild => guild.IsLedByCompany)) shop.Spend(guild);
                foreach (var person in GuildsOf(war).SelectMany(guild => guild.People)) what.Do(person, new WarIsPlanned());
                break;
            case WarPhase.WAR: Begin(what, war); break;
            case WarPhase.FINISHED: ends.End(what, war, GuildsOf(war)); break;
            case WarPhase.UNAVAILABLE:
                (war.Phase, war.State) = (next, new());
                _seen.Remove(war.Id);
                store.Save(what, war.Id, war);
                foreach (var guild in GuildsOf(war)) Open(what, guild);
                return;
        }
        (war.Phase, war.PhaseEnd) = (next, Math.Min(war.PhaseEnd, what.Now) + takes);
    }

    /// <summary>Guilds with people that sign up at the same time meet each other, if it can be a fair fight. Others meet a computed one.</summary>
    /// <returns>Whether there is anybody.</returns>
    bool Meet(Consequences what, WarRecord war)
    {
        const double TooStrong = 2;
        var guild = guilds.Open(war.Sides[0].GuildId)!;
        var other = store.All<WarRecord>().Where(other => other.Id != war.Id && other.Phase == WarPhase.POST_SIGN_UP)
            .Select(other => (War: other, Guild: guilds.Open(other.Sides[0].GuildId)))
            .Where(other => other.Guild?.Details.WarData.CurrentWarLocationId == other.War.Id)
            .Select(other => (other.War, Odds: opponents.Odds(guild, other.Guild!))).Where(other => other.Odds <= TooStrong)
            .OrderBy(other => other.Odds).Select(other => other.War).FirstOrDefault();
        if (other != null)
        {
            war.Sides.Add(Find(other.Id)!.Sides[0]);
            store.Remove<WarRecord>(what, other.Id);
        }
        else
        {
            var met = guild.War.Wars.Select(Find).OfType<WarRecord>().SelectMany(past => past.Sides).Select(side => side.GuildId).ToList();
            if (opponents.Find(guild, guilds.All(what.Now), met) is { } company) war.Sides.Add(company);
        }
        return war.Sides.Count == 2;
    }

    void Begin(Consequences what, WarRecord war)
    {
        var state = war.State;
        (state.Id, state.Started, state.ActiveFeatures) = (war.Id, true, [GuildWarFeatures.AIM_TYPES]);
        foreach (var guild in GuildsOf(war))
        {
            var (castle, side) = (guild.Details.WarData, war.SideOf(guild.Id)!);
            if (guild.IsLedByCompany)
            {
                squads.Fill(castle);
                WarSquads.LayTraps(castle);
            }
            side.Players = [.. Active(guild).Select(id => opponents.Describe(id))];
            side.Squads = castle.TeamsCollection.Keys.Select(id => (Id: id, Squad: castle.TeamsCollection.GetItem(id)!)).Where(squad => side.Has(squad.Squad.OwnerId))
                .Select(squad => (squad.Id, Squad: squads.Renew(squad.Squad))).Where(squad => squad.Squad != null).ToDictionary(squad => squad.Id, squad => squad.Squad!);
            side.Machines = guild.People.Where(side.Has).ToDictionary(id => id, _ => new Dictionary<string, int>(castle.SiegeBoosters));
            foreach (var player in side.Players) guild[player.UserId].LastWarIndex = castle.CurrentWarIndex;
            state.WarState.GuildTrapsStateCollection.SetItem(guild.Id, new()
            {
                Traps = castle.TrapsCollection.Keys.ToDictionary(id => id, id => castle.TrapsCollection.GetItem(id)!),
            });
        }
        Muster(war, what.Now);
        foreach (var guild in GuildsOf(war))
            foreach (var person in guild.People) fights.Thank(what, war, guild, person);
    }

    /// <summary>Everybody stands where he begins.</summary>
    void Muster(WarRecord war, long now)
    {
        var state = war.State;
        foreach (var side in war.Sides)
        {
            if (!state.WarState.GuildTrapsStateCollection.ContainsKey(side.GuildId)) state.WarState.GuildTrapsStateCollection.SetItem(side.GuildId, new());
            state.Guilds[side.GuildId] = new() { Name = side.Name, Banner = side.Banner };
            state.WarState.GuildPointStateCollection.SetItem(side.GuildId, new()
            {
                GuildPoints = Times.StartPoints, UsersPoints = side.Players.ToDictionary(player => player.UserId, _ => new WarState.UserPointsType()),
            });
            foreach (var field in world.Config.GuildWarInteractiveFieldsConfig.Keys)
                war.Fields.SetItem(WarRecord.FieldId(side, field), new() { GuildBaseOwner = side.GuildId, GuildCurrentOwner = side.GuildId, InteractiveFieldId = field });
            foreach (var (id, squad) in side.Squads)
                war.Squads.SetItem(id, new()
                {
                    UniqueFieldId = squad.FieldId.Length > 0 ? WarRecord.FieldId(side, squad.FieldId) : "",
                    IsLocked = squad.IsLocked, TrapId = squad.TrapId, PointsForVictory = Times.Victory, WonFights = squad.WonFights, LostFights = squad.LostFights,
                });
        }
        company.Plan(war, now, Times.War);
    }

    /// <summary>Those with people.</summary>
    List<GuildRecord> GuildsOf(WarRecord war) => [.. war.Sides.Select(side => guilds.Open(side.GuildId)).OfType<GuildRecord>()];

    public void Save(Consequences what, WarRecord war)
    {
        foreach (var guild in GuildsOf(war))
        {
            var castle = guild.Details.WarData;
            (castle.CurrentWarLocationId, castle.Phase, castle.CurrentPhaseEndTimestamp) = (war.Id, war.Phase, war.PhaseEnd);
            guilds.Save(what, guild);
        }
        var (before, now) = (war.Told, GuildNews.Write(war.State));
        if (war.Phase == WarPhase.WAR && (before == null ? now : GuildNews.Compare(before, now)) is { } news)
            foreach (var person in GuildsOf(war).SelectMany(guild => guild.People)) what.Tell<GetWarStateBroadcast>(person, new { GuildWarState = news });
        war.Told = now;
        store.Save(what, war.Id, war);
    }

    /// <summary>The player has left his fight. Nobody has to wait for him.</summary>
    public void GiveUp(Consequences what, string warId, string battleId)
    {
        if (Find(warId) is not { Phase: WarPhase.WAR } war
            || war.Attacks.FirstOrDefault(attack => attack.Value.BattleId == battleId) is not { Key: { } squad, Value.Attacker: var attacker })
            return;
        fights.End(what, war, squad, attacker, isWon: false, []);
        Save(what, war);
    }

    public static void Require(bool condition, string otherwise)
    {
        if (!condition) throw new RequestRefused(ServerError.NOT_ALLOWED, otherwise);
    }
}
