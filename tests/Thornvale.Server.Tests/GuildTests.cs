using Microsoft.AspNetCore.Connections;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Protocol;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

public sealed class GuildTests : IAsyncLifetime
{
    readonly TestPlayer _world = new();
    Player _anna = null!, _bert = null!;

    public async Task InitializeAsync()
    {
        _anna = _world.Player;
        _bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        foreach (var player in new[] { _anna, _bert }) await Act(player, request => request.Change(s => s.GameItems).Add("coin", 100_000));
    }

    public async Task DisposeAsync() => await _world.DisposeAsync();

    Task Act(Player player, Action<PlayerRequest> action) => _world.Act(action, player);
    Task<T> Ask<T>(Player player, string route, object? request = null) => _world.Ask<T>(player, route, request);

    Task Tell(Player player, string route, object? request = null) => Ask<object>(player, route, request);

    async Task<ServerError> Refused(Player player, string route, object? request = null) => (await Assert.ThrowsAsync<RequestRefused>(() => Tell(player, route, request))).Error;

    async Task<GuildDetails> GuildOf(Player player) => (await Ask<GetGuildMessage.ResponseType>(player, "application/GetGuild")).GuildState!;

    async Task<GuildDetails> Found(Player leader, GuildType type = GuildType.InviteOnly)
    {
        await Tell(leader, "guild/Create", new GuildCreateMessage.Request { Name = "Owls and Co", Banner = "slavic_banner", CountryCode = "ENGLISH", Type = type });
        return await GuildOf(leader);
    }

    Task Renew(string guild) => _world.Get<Transactions>().Share(what => _world.Get<GuildBook>().Renew(what, guild));

    async Task<FinishBattleMessage.Response> FightTitan(Player player, uint damage)
    {
        var heroes = player.State.HeroCollection.Keys.Take(1).ToList();
        var battle = await Ask<StartBattleMessage.Response>(player, "battle/Start", new StartBattleMessage.Request
        {
            BattleType = BattleType.TITAN, Heroes = heroes, LeaderId = heroes[0], DragonId = player.State.DragonCollection.Keys[0],
        });
        return await Ask<FinishBattleMessage.Response>(player, "battle/Finish", new FinishBattleMessage.Request
        {
            BattleId = battle.BattleId, BattleResult = BattleStatus.LOSS, DamageReceived = { [-1] = damage },
            CreaturesFightData =
            [
                new() { HeroId = heroes[0], DealtDamage = damage - damage / 4 }, new() { HeroId = TeamCommander.PLAYER_COMMANDER_ID, DealtDamage = damage / 4 },
            ],
        });
    }

    [Fact]
    public async Task A_newcomer_joins_fights_the_titan_and_gets_his_share()
    {
        var offers = await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds");
        await Tell(_anna, "guild/Join", new GuildJoinRequest { ClanId = offers.PotentialGuilds[0].Guild!.Id });
        var guild = await GuildOf(_anna);
        Assert.Equal((guild.Id, guild.Id, 16), (_anna.State.ClanId, _anna.State.Commander.ClanId, guild.MembersIds.Length));
        Assert.Equal(GuildMemberRank.SQUAD_1, guild.MembersDetails[_anna.Id].Rank);
        Assert.Equal(guild.Id, (await Ask<BestPotentialGuildsMessage.Response>(_bert, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id); // where people are

        var (before, keys) = (guild.RaidBoss!, _anna.State.GameItems.GetAmount("titan_key"));
        Assert.NotEmpty((await FightTitan(_anna, (uint)before.Titan.Health / 10)).Prizes);
        var titan = (await GuildOf(_anna)).RaidBoss!;
        Assert.Equal((before.Titan.StartHealth - before.Titan.Health / 10, keys - 1), (titan.Titan.StartHealth, _anna.State.GameItems.GetAmount("titan_key")));
        Assert.Equal(ServerError.NOT_ALLOWED, (await Assert.ThrowsAsync<RequestRefused>(() => FightTitan(_anna, 1))).Error); // the hero is tired
        await Act(_anna, player => player.Change(s => s.GameItems).Add("apple", 1));
        await Tell(_anna, "hero/regenerateTitanExhausted", new HeroRegenerateTitanExhaustedRequest { HeroIds = [.. _anna.State.HeroCollection.Keys] });
        Assert.Equal(1, (await Ask<GetGuildTitanDamageInfoResponse>(_anna, "guild/GetTitanDamageInfo")).PlayerDamageTier);

        _world.Time.Pass(TimeSpan.FromDays(1));
        var next = await GuildOf(_anna);
        Assert.Equal((titan.Id + 1, 5), (next.RaidBoss!.Id, _anna.State.GameItems.GetAmount("titan_key")));
        Assert.Empty(next.RaidBossHistory.GetItem(titan.Id)!.FightHistory.AllItems[0].PlayerHeroes);
        var together = Assert.Single(next.Events.Values).UsersContributionPoints; // this week's event counts each fight
        Assert.Equal((5, true), (together[_anna.Id], together.Keys.Any(ComputedPlayers.Has)));
        var chests = await Ask<ClaimGuildTitanRewardsMessage.Response>(_anna, "guild/ClaimTitanRewards", new ClaimGuildTitanRewardsMessage.Request { RaidBossId = titan.Id });
        Assert.Equal(1, chests.PlayerDamageTier);
        Assert.NotEmpty(chests.PlayerPrizes);
        Assert.Equal(ServerError.NOT_FOUND, await Refused(_anna, "guild/ClaimTitanRewards", new ClaimGuildTitanRewardsMessage.Request { RaidBossId = titan.Id }));
    }

    [Fact]
    public async Task Who_comes_back_after_a_week_finds_what_the_others_have_done()
    {
        await Tell(_anna, "guild/Join", new GuildJoinRequest { ClanId = (await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id });
        _world.Time.Pass(TimeSpan.FromHours(14)); // it is 4 in the morning
        var usual = AverageOf((await GuildOf(_anna)).RaidBossHistory.AllItems[^1]);
        _world.Time.Pass(TimeSpan.FromDays(7.5));
        var guild = await GuildOf(_anna);
        Assert.Equal(7, guild.RaidBossHistory.AllItems.Count);
        Assert.All(guild.RaidBossHistory.AllItems, titan =>
        {
            Assert.Equal(titan.DamageReceived, titan.FightHistory.AllItems.Sum(fight => fight.TitanReceiveDamage));
            Assert.InRange(AverageOf(titan) / usual, .75, 1.25);
        });
        Assert.All(guild.RaidBoss!.FightHistory.AllItems, fight => Assert.NotEmpty(fight.PlayerHeroes)); // everybody may look at today's

        static double AverageOf(RaidBoss titan) => titan.FightHistory.AllItems.Average(fight => fight.TitanReceiveDamage);
    }

    [Fact]
    public async Task Who_leaves_as_the_last_person_is_paid_for_his_titan_once()
    {
        var join = new GuildJoinRequest { ClanId = (await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id };
        await Tell(_anna, "guild/Join", join);
        await FightTitan(_anna, 1000);
        await Tell(_anna, "guild/Leave");
        await Act(_anna, _ => { });
        Assert.NotEmpty(_anna.State.InboxRewardsCollection.AllItems);
        await Tell(_anna, "guild/Join", join);
        await Act(_anna, player => player.Change(s => s.GameItems).Add("apple", 1));
        await Tell(_anna, "hero/regenerateTitanExhausted", new HeroRegenerateTitanExhaustedRequest { HeroIds = [.. _anna.State.HeroCollection.Keys] });
        Assert.Equal(ServerError.NOT_ALLOWED, (await Assert.ThrowsAsync<RequestRefused>(() => FightTitan(_anna, 1))).Error);
    }

    [Fact]
    public async Task Who_leaves_and_returns_finds_his_shields_where_he_hung_them()
    {
        var join = new GuildJoinRequest { ClanId = (await Found(_anna, GuildType.Open)).Id };
        await Tell(_bert, "guild/Join", join);
        _bert.State.Challenges.Lines[ChallengesCategory.GUILD] = new() { Part = 2 };
        await Tell(_bert, "guild/CheckIn");
        var shields = (await GuildOf(_anna)).CheckInRewards.ReachTier;
        await Tell(_bert, "guild/Leave");
        await Tell(_bert, "guild/Join", join);
        Assert.Equal(ServerError.LIMIT_REACHED, await Refused(_bert, "guild/CheckIn"));
        Assert.Equal(shields, (await GuildOf(_anna)).CheckInRewards.ReachTier);

        // Elsewhere he hangs up others, and the day counts once.
        await Tell(_bert, "guild/Leave");
        await Tell(_bert, "guild/Join", new GuildJoinRequest { ClanId = _world.Get<GuildBook>().All(_world.Request().Now).Last(guild => guild.IsOpenTo(_bert.Id)).Id });
        await Tell(_bert, "guild/CheckIn");
        Assert.Equal(1, _bert.State.Challenges.Lines[ChallengesCategory.GUILD].Quests[0].Counter);
    }

    [Fact]
    public async Task Companions_ask_and_join_people_also_while_somebody_asks_their_own_guild()
    {
        var (own, book) = (await Found(_anna), _world.Get<GuildBook>());
        var closed = book.All(_world.Request().Now).First(guild => guild.Details.Type == GuildType.InviteOnly && !guild.People.Any());
        var companion = closed.Details.AdminUserId;
        await Act(_anna, what => book.Apply(what, book.Open(own.Id)!, companion));
        foreach (var id in _bert.State.HeroCollection.Keys) await Act(_bert, player => player.ChangeItem(s => s.HeroCollection, id).Power = 100_000);
        await Tell(_bert, "guild/Join", new GuildJoinRequest { ClanId = closed.Id });
        Assert.Contains(companion, (await GuildOf(_anna)).InternalDetails.PendingRequestsIds);

        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = companion, accept = true });
        _world.Time.Pass(TimeSpan.FromMinutes(1));
        await Renew(closed.Id);
        Assert.Equal(closed.Details.MembersIds.Append(_bert.Id).Except([companion]), (await GuildOf(_bert)).MembersIds);
    }

    [Theory]
    [InlineData(7 * 24)]
    [InlineData(-1)] // the clock was ahead
    public async Task Whoever_was_here_when_the_server_ended_was_not_here_later(int hours)
    {
        var guild = await Found(_anna);
        _world.Get<Connections>().Add(new(new DefaultConnectionContext()) { PlayerId = _anna.Id });
        await Renew(guild.Id);
        _world.Time.Pass(TimeSpan.FromHours(3)); // in which nothing new happens in the guild
        await Act(_anna, _ => { });
        var ended = _world.Get<GameClock>().Now;
        _world.Time.Pass(TimeSpan.FromHours(hours));
        await _world.Restart();
        await Renew(guild.Id);
        Assert.Equal(Math.Min(ended, _world.Get<GameClock>().Now), _world.Get<SharedStore>().Find<GuildRecord>(guild.Id)!.Details.MembersDetails[_anna.Id].LastActivityTimestamp);
    }

    [Fact]
    public async Task What_the_shields_have_earned_follows_who_leaves()
    {
        var join = new GuildJoinRequest { ClanId = (await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id };
        await Tell(_anna, "guild/Join", join);
        _world.Time.Pass(TimeSpan.FromDays(2));
        var earned = _world.Request().Config.GuildCheckInRewardsConfig.GetReached((await GuildOf(_anna)).CheckInRewards.PreviousTier)!.Rewards;
        await Tell(_anna, "guild/Leave");
        await Act(_anna, _ => { });
        Assert.Equal(earned.Select(prize => (prize.Name, prize.Amount)), _anna.State.InboxRewardsCollection.AllItems.Select(waiting => (waiting.Item.Name, waiting.Item.Amount)));
    }

    [Fact]
    public async Task Nobody_is_paid_for_two_titans_a_day_by_a_guild_that_ends_after_him()
    {
        var join = new GuildJoinRequest { ClanId = (await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id };
        foreach (var player in new[] { _anna, _bert })
        {
            await Tell(player, "guild/Join", join);
            await FightTitan(player, 1000);
        }
        foreach (var player in new[] { _anna, _bert }) await Tell(player, "guild/Leave");
        await Tell(_anna, "guild/Join", join);
        Assert.NotEmpty(_anna.State.InboxRewardsCollection.AllItems);
        await Act(_anna, player => player.Change(s => s.GameItems).Add("apple", 1));
        await Tell(_anna, "hero/regenerateTitanExhausted", new HeroRegenerateTitanExhaustedRequest { HeroIds = [.. _anna.State.HeroCollection.Keys] });
        Assert.Equal(ServerError.NOT_ALLOWED, (await Assert.ThrowsAsync<RequestRefused>(() => FightTitan(_anna, 1))).Error);
    }

    [Fact]
    public async Task Only_a_person_who_comes_follows_a_founder_who_is_away()
    {
        var guild = await Found(_anna, GuildType.Open);
        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = guild.InternalDetails.PendingRequestsIds[0], accept = true });
        _world.Time.Pass(TimeSpan.FromDays(40));
        Assert.Equal(_anna.Id, (await GuildOf(_anna)).AdminUserId);
        await Tell(_bert, "guild/Join", new GuildJoinRequest { ClanId = guild.Id });
        for (var week = 0; week < 6; week++)
        {
            _world.Time.Pass(TimeSpan.FromDays(7));
            await Tell(_bert, "guild/CheckIn");
        }
        Assert.Equal(_bert.Id, (await GuildOf(_bert)).AdminUserId);
        _world.Time.Pass(TimeSpan.FromDays(40)); // both are away, and the crown lies still
        await Renew(guild.Id);
        Assert.Equal(_bert.Id, (await GuildOf(_anna)).AdminUserId);
        Assert.True(_anna.State.NotificationCollection.Has(NotificationType.NEW_TITAN));
        await Tell(_anna, "guild/Leave");
        Assert.False(_anna.State.NotificationCollection.Has(NotificationType.NEW_TITAN));
    }

    [Fact]
    public async Task A_guild_never_takes_the_place_of_one_that_is_gone()
    {
        var first = await Found(_anna);
        await Tell(_anna, "guild/Leave");
        Assert.NotEqual(first.Id, (await Found(_anna)).Id);
    }

    [Fact]
    public async Task A_repeat_costs_what_the_player_was_shown()
    {
        await Found(_anna);
        await FightTitan(_anna, 1000);
        await Act(_anna, player => player.Change(s => s.GameItems).Add("gold", 100));
        var (gems, apples) = (_anna.State.GameItems.GetAmount("gold"), _anna.State.GameItems.GetAmount("apple"));
        var offer = new Core.Rules.Guilds.GuildTitanDuplicationDetails(_anna.State, _world.Request().Config, (await GuildOf(_anna)).RaidBoss!,
            (await GuildOf(_anna)).RaidBoss!.FightHistory.AllItems[0], freeAllowed: true);
        var repeated = await Ask<GuildDuplicateTitanBattleMessage.Response>(_anna, "guild/DuplicateTitanBattle");
        var dragon = repeated.CreaturesFightData.Find(row => row.Creature!.Id == TeamCommander.PLAYER_COMMANDER_ID)!;
        Assert.Equal((1000, 250), (repeated.TitanDamageReceived, dragon.DealtDamage));
        Assert.Equal((gems - offer.Price, apples - Math.Min(apples, offer.RegenerationCost.Needed)),
            (_anna.State.GameItems.GetAmount("gold"), _anna.State.GameItems.GetAmount("apple")));
        Assert.Equal((2000, 3), ((await GuildOf(_anna)).RaidBoss!.DamageReceived, _anna.State.GameItems.GetAmount("titan_key")));
        Assert.Contains(_anna.State.Challenges.Lines.Values.SelectMany(line => line.Quests),
            quest => _world.Request().Config.QuestsConfig[quest.Id].Name == "fight_titan" && quest.Counter == 2);

        await Act(_anna, player => player.Change(s => s.Commander).VipBoost = new() { Active = true, Time = int.MaxValue, FreeTitanDuplicationBonus = 1 });
        await Act(_anna, _ => Assert.Equal(1, _anna.State.GameItems.GetAmount("titan_duplication"))); // patrons find one each morning
        gems = _anna.State.GameItems.GetAmount("gold");
        await Tell(_anna, "guild/DuplicateTitanBattle");
        Assert.Equal(0, _anna.State.GameItems.GetAmount("titan_duplication"));
        Assert.True(gems - _anna.State.GameItems.GetAmount("gold") < offer.Price);
    }

    [Fact]
    public async Task Who_founds_a_guild_gets_company_and_those_he_refuses_stay_away()
    {
        var coins = _anna.State.GameItems.GetAmount("coin");
        var guild = await Found(_anna);
        Assert.Equal((GuildMemberRank.LEADER, coins - 20_000), (guild.MembersDetails[_anna.Id].Rank, _anna.State.GameItems.GetAmount("coin")));
        var applicants = guild.InternalDetails.PendingRequestsIds;
        Assert.Equal(4, applicants.Length);
        Assert.All(applicants, applicant => Assert.True(ComputedPlayers.Has(applicant)));
        await Tell(_bert, "guild/Create", new GuildCreateMessage.Request { Name = "Two Cats", Banner = "slavic_banner", CountryCode = "ENGLISH", Type = GuildType.Open });
        Assert.Empty((await GuildOf(_bert)).InternalDetails.PendingRequestsIds.Intersect(applicants));
        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = applicants[0], accept = true });
        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = applicants[1] });
        await Tell(_anna, "guild/Kick", new GuildKickMessage.Request { UserId = applicants[0] });
        for (var day = 0; day < 12; day++)
        {
            _world.Time.Pass(TimeSpan.FromDays(1));
            guild = await GuildOf(_anna);
        }
        Assert.Equal(15, guild.InternalDetails.PendingRequestsIds.Length);
        Assert.DoesNotContain(guild.InternalDetails.PendingRequestsIds, applicants[..2].Contains);
        await Tell(_bert, "guild/Leave");
        Assert.Equal(ServerError.NOT_ALLOWED,
            await Refused(_bert, "guild/Create", new GuildCreateMessage.Request { Name = "owls AND co", Banner = "x", CountryCode = "ALL", Type = GuildType.Open }));
    }

    [Fact]
    public async Task People_ask_are_accepted_lead_and_are_sent_away()
    {
        var guild = await Found(_anna);
        await Tell(_bert, "guild/Join", new GuildJoinRequest { ClanId = guild.Id });
        Assert.Equal(("", Belonging.Pending), (_bert.State.ClanId, _bert.State.GuildMembershipStatus.Statuses[guild.Id].Status));
        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = _bert.Id, accept = true });
        Assert.Equal(2, (await GuildOf(_bert)).MembersIds.Length);
        Assert.True(_bert.State.NotificationCollection.Has<JoinedAGuildNotificationDetails>());

        Assert.Equal(ServerError.NOT_ALLOWED, await Refused(_bert, "guild/Kick", new GuildKickMessage.Request { UserId = _anna.Id }));
        var crown = new GuildChangeMemberRankMessage.Request { userId = _bert.Id, rank = GuildMemberRank.LEADER };
        Assert.Equal(ServerError.NOT_ALLOWED, await Refused(_anna, "guild/ChangeMemberRank", crown));
        crown.swapRank = true;
        await Tell(_anna, "guild/ChangeMemberRank", crown);
        guild = await GuildOf(_anna);
        Assert.Equal((_bert.Id, GuildMemberRank.SQUAD_1, GuildMemberRank.LEADER), (guild.AdminUserId, guild.MembersDetails[_anna.Id].Rank, guild.MembersDetails[_bert.Id].Rank));

        // What the titan owes her follows her.
        await FightTitan(_anna, 1000);
        _world.Time.Pass(TimeSpan.FromDays(1));
        await GuildOf(_bert);
        await Tell(_bert, "guild/Kick", new GuildKickMessage.Request { UserId = _anna.Id, Reason = "Snores." });
        await Act(_anna, _ => { });
        Assert.Equal("", _anna.State.ClanId);
        Assert.True(_anna.State.NotificationCollection.CheckNotification<GuildKickedNotificationDetails>(notice => notice.Reason == "Snores."));
        Assert.NotEmpty(_anna.State.InboxRewardsCollection.AllItems);
        await Tell(_anna, "guild/Join", new GuildJoinRequest { ClanId = guild.Id });
        await Tell(_bert, "guild/Leave", new { });
        await Act(_anna, _ => { });
        Assert.Equal(Belonging.Rejected, _anna.State.GuildMembershipStatus.Statuses[guild.Id].Status);
        Assert.DoesNotContain((await Ask<GuildListMessage.Response>(_bert, "guild/List")).Guilds, other => other.Id == guild.Id);
    }

    [Fact]
    public async Task Whoever_was_sent_away_from_an_open_guild_must_ask_to_come_back()
    {
        var join = new GuildJoinRequest { ClanId = (await Found(_anna, GuildType.Open)).Id };
        await Tell(_bert, "guild/Join", join);
        await Tell(_anna, "guild/Kick", new GuildKickMessage.Request { UserId = _bert.Id });
        await Tell(_bert, "guild/Join", join);
        Assert.Equal(("", Belonging.Pending), (_bert.State.ClanId, _bert.State.GuildMembershipStatus.Statuses[join.ClanId].Status));
        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = _bert.Id, accept = true });
        await Tell(_bert, "guild/Leave");
        await Tell(_bert, "guild/Join", join); // all is forgiven
        Assert.Equal(join.ClanId, _bert.State.ClanId);
    }

    [Fact]
    public async Task Computed_leaders_look_at_those_who_ask_and_let_the_faithful_rise()
    {
        var closed = (await Ask<GuildListMessage.Response>(_anna, "guild/List")).Guilds.Where(guild => guild.Type == GuildType.InviteOnly)
            .OrderBy(guild => guild.GuildPower).ToArray();
        Assert.Equal(15, closed[0].MembersCount);
        await Tell(_anna, "guild/Join", new GuildJoinRequest { ClanId = closed[^1].Id });
        await Tell(_bert, "guild/Join", new GuildJoinRequest { ClanId = closed[0].Id });
        foreach (var id in _bert.State.HeroCollection.Keys) await Act(_bert, player => player.ChangeItem(s => s.HeroCollection, id).Power = 100_000);
        _world.Time.Pass(TimeSpan.FromMinutes(1));
        foreach (var guild in _world.Get<GuildMembers>().Asked) await Renew(guild);
        await Act(_anna, _ => { });
        Assert.Equal(("", Belonging.Rejected), (_anna.State.ClanId, _anna.State.GuildMembershipStatus.Statuses[closed[^1].Id].Status));
        Assert.Null(_world.Get<GuildBook>().Open(closed[^1].Id)); // there all is as before
        Assert.Equal(16, (await GuildOf(_bert)).MembersIds.Length);

        for (var day = 0; day < 7; day++)
        {
            await Tell(_bert, "guild/CheckIn");
            Assert.Equal(ServerError.LIMIT_REACHED, await Refused(_bert, "guild/CheckIn"));
            _world.Time.Pass(TimeSpan.FromDays(1));
            await GuildOf(_bert);
        }
        await Act(_anna, _ => Assert.Empty(_anna.State.GuildMembershipStatus.Statuses)); // she may ask again
        Assert.Equal(GuildMemberRank.GUARD_1, (await GuildOf(_bert)).MembersDetails[_bert.Id].Rank);
        Assert.NotEmpty((await Ask<GuildClaimRewardMessage.Response>(_bert, "guild/ClaimReward")).Prizes);
        Assert.Equal(ServerError.NOT_FOUND, await Refused(_bert, "guild/ClaimReward"));

        // The leader also answers whoever has asked just before the last person left.
        foreach (var id in _anna.State.HeroCollection.Keys) await Act(_anna, player => player.ChangeItem(s => s.HeroCollection, id).Power = 100_000);
        await Tell(_anna, "guild/Join", new GuildJoinRequest { ClanId = closed[0].Id });
        await Tell(_bert, "guild/Leave");
        _world.Time.Pass(TimeSpan.FromMinutes(1));
        foreach (var guild in _world.Get<GuildMembers>().Asked) await Renew(guild);
        Assert.Equal(closed[0].Id, (await GuildOf(_anna)).Id);
    }

    /// <param name="hasFounded">Then she welcomes everybody who asks, and sends nobody away.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Company_grows_with_the_player(bool hasFounded)
    {
        var open = (await Ask<GuildListMessage.Response>(_anna, "guild/List")).Guilds.First(guild => guild.Type == GuildType.Open);
        if (hasFounded) await Found(_anna);
        else await Tell(_anna, "guild/Join", new GuildJoinRequest { ClanId = open.Id });
        _world.Time.Pass(TimeSpan.FromHours(14)); // it is 4 in the morning
        var before = await Live(days: 6);
        Assert.Equal(before.MembersIds.Order(), (await Live(days: 2)).MembersIds.Order()); // who suits her stays

        foreach (var id in _anna.State.HeroCollection.Keys[..5]) await Act(_anna, player => player.ChangeItem(s => s.HeroCollection, id).Power = 10_000);
        var guild = await Live(days: 8);
        Assert.Equal((before.AdminUserId, hasFounded ? 30 : 16), (guild.AdminUserId, guild.MembersIds.Length));
        Assert.True((await Ask<GuildListMessage.Response>(_bert, "guild/List")).Guilds.First(other => other.Id == guild.Id).HasRoom); // also a full one
        var strengths = _world.Get<Strengths>();
        var armies = guild.MembersIds.Where(ComputedPlayers.Has).Select(strengths.ArmyOf).OrderDescending().ToArray();
        Assert.InRange(armies[armies.Length / 2] / (float)strengths.ArmyOf(_anna.Id), .8f, 1.2f);
    }

    /// <summary>Anna comes early each morning. Nobody else does anything.</summary>
    async Task<GuildDetails> Live(int days)
    {
        var clock = _world.Get<GameClock>();
        for (var day = 0; day < days; day++)
        {
            _world.Time.Pass(TimeSpan.FromDays(1));
            _world.Get<SharedStore>().Find<GuildRecord>(_anna.State.ClanId)!.LivedUntil = clock.Day(clock.Now).Start - 1;
            var guild = await GuildOf(_anna);
            foreach (var applicant in guild.AdminUserId == _anna.Id ? guild.InternalDetails.PendingRequestsIds : [])
                await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = applicant, accept = true });
            _world.Time.Pass(TimeSpan.FromMinutes(1)); // a computed leader thinks it over
            await GuildOf(_anna);
        }
        return await GuildOf(_anna);
    }

    [Fact]
    public async Task What_fails_leaves_a_guild_as_it_was_stored()
    {
        var guild = await Found(_anna);
        await FightTitan(_anna, 1000);
        await Assert.ThrowsAsync<RequestRefused>(() => _world.Get<Transactions>().Share(what =>
        {
            _world.Get<GuildBook>().Find(guild.Id, what.Now).Details.Name = "Somebody else";
            throw new RequestRefused(ServerError.NOT_ALLOWED, "");
        }));
        guild = await GuildOf(_anna);
        Assert.Equal(("Owls and Co", 1000), (guild.Name, guild.RaidBoss!.DamageReceived));
    }

    [Fact]
    public async Task Who_is_deleted_leaves_and_asks_for_nothing()
    {
        var guild = await Found(_anna);
        await Tell(_bert, "guild/Join", new GuildJoinRequest { ClanId = guild.Id });
        _bert.Lock.Release();
        await _world.Get<Accounts>().Delete(_bert.Id);
        Assert.DoesNotContain(_bert.Id, (await GuildOf(_anna)).InternalDetails.PendingRequestsIds);
        _anna.Lock.Release();
        await _world.Get<Accounts>().Delete(_anna.Id);
        Assert.Empty(_world.Get<GuildMembers>().Guilds);
    }

    [Fact]
    public async Task Only_what_is_new_travels()
    {
        await Found(_anna);
        var record = _world.Get<GuildBook>().Find(_anna.State.ClanId, _world.Request().Now);
        for (var fight = 0; fight < 90; fight++)
            Titans.Add(record.Details.RaidBoss!, new() { BattleId = $"{fight}", PlayerId = fight, PlayerHeroes = [new(), new(), new(), new(), new()] });
        var before = GuildNews.Write(record.Details);
        Titans.Add(record.Details.RaidBoss!, new() { BattleId = "new", TitanReceiveDamage = 5 });
        record.Details.Rules = new() { Text = "Be kind." };
        var after = GuildNews.Write(record.Details);
        var news = GuildNews.Compare(before, after)!;
        Assert.Equal(["RaidBoss", "Rules"], news.Properties().Select(part => part.Name));

        var client = ModelJson.Read<GuildDetails>(before.ToString())!;
        ModelJson.Populate(news.ToString(), client);
        Assert.Equal(ModelJson.Write(record.Details), ModelJson.Write(client));
        Assert.Equal(91, client.RaidBoss!.FightHistory.Keys.Length);
    }

    [Fact]
    public void Company_makes_way_for_people_until_all_are_people()
    {
        var (book, what) = (_world.Get<GuildBook>(), new Consequences(_world.Request().Now));
        var guild = book.Find("1", what.Now);
        for (var person = 1; person <= 29; person++) book.Enter(what, guild, 1000 + person);
        Assert.Equal((30, 29), (guild.Details.MembersIds.Length, guild.People.Count()));
        Assert.Equal(ServerError.MaxAmountOfMembers, Assert.Throws<RequestRefused>(() => book.Enter(what, guild, 1030)).Error);
    }
}
