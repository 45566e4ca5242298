using Microsoft.AspNetCore.Connections;
using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules.GuildWar;
using Thornvale.Server.Battles;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Protocol;
using Thornvale.Server.Pvp;
using Thornvale.Server.Routes;
using Thornvale.Server.War;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>A founder leads her guild through a war.</summary>
public sealed class WarTests : IAsyncLifetime
{
    readonly TestPlayer _world = new();
    Player _anna = null!;

    public async Task InitializeAsync() => await Found(_anna = _world.Player, "Owls and Co");

    async Task Found(Player leader, string name)
    {
        await Act(leader, player =>
        {
            player.Change(s => s.GameItems).Add("coin", 100_000);
            player.State.GameItems.Add("guild_coin", 5_000);
            var heroes = player.Config.CreaturesConfig.Creatures.Where(hero => hero.LeaderSkillConfigId.Length > 0 && hero.Rarity <= CreatureRarity.EPIC).Take(12);
            foreach (var hero in heroes) _world.Get<HeroRecords>().Add(player, hero.CreatureConfigId);
        });
        await Tell(leader, "guild/Create", new GuildCreateMessage.Request { Name = name, Banner = "slavic_banner", CountryCode = "ENGLISH", Type = GuildType.InviteOnly });
        foreach (var applicant in (await Guild(leader)).InternalDetails.PendingRequestsIds)
            await Tell(leader, "guild/JoinResponse", new GuildJoinResponseRequest { userId = applicant, accept = true });
    }

    public async Task DisposeAsync() => await _world.DisposeAsync();

    Task Act(Player player, Action<PlayerRequest> action) => _world.Act(action, player);
    Task<T> Ask<T>(Player player, string route, object? request = null) => _world.Ask<T>(player, route, request);

    Task Tell(Player player, string route, object? request = null) => Ask<object>(player, route, request);
    async Task<ServerError> Refused(string route, object? request = null) => (await Assert.ThrowsAsync<RequestRefused>(() => Tell(_anna, route, request))).Error;

    /// <summary>After a look at it what is due in its war happens, which the second look shows.</summary>
    async Task<GuildDetails> Guild(Player member)
    {
        await Tell(member, "application/GetGuild");
        return (await Ask<GetGuildMessage.ResponseType>(member, "application/GetGuild")).GuildState!;
    }

    async Task<GuildWarDetails> Castle() => (await Guild(_anna)).WarData;

    /// <summary>She is there all the time: a war without people would wait.</summary>
    async Task<GuildWarDetails> PassUntil(Func<GuildWarDetails, bool> isReached)
    {
        for (var minute = 0; minute < 90; minute++)
        {
            if (await Castle() is var castle && isReached(castle)) return castle;
            _world.Time.Pass(TimeSpan.FromSeconds(45));
        }
        throw new TimeoutException();
    }

    Task Set(int index, int[] heroes) =>
        Tell(_anna, "guild_war/SetTeam", new GuildSetTeamMessage.Request { Index = index, Heroes = heroes, DragonId = _anna.State.DragonCollection.Keys[0], Name = "First Watch" });

    [Fact]
    public async Task A_leader_makes_a_squad_signs_up_fills_the_fields_wins_a_fight_and_sees_the_war_end()
    {
        var heroes = _anna.State.HeroCollection.Keys;
        await Set(0, heroes[..4]);
        Assert.Equal(ServerError.NOT_ALLOWED, (await Assert.ThrowsAsync<RequestRefused>(() => Set(1, heroes[3..7]))).Error); // nobody stands in two squads
        var twin = 0;
        await Act(_anna, player => twin = _world.Get<HeroRecords>().Add(player, player.State.HeroCollection.GetItem(heroes[4])!.CreatureConfigId).Id);
        Assert.Equal(ServerError.NOT_ALLOWED, (await Assert.ThrowsAsync<RequestRefused>(() => Set(1, [.. heroes[4..7], twin]))).Error);
        await Act(_anna, player => player.ChangeItem(s => s.HeroCollection, heroes[7]).LockedBy = [CapturingFeature.TRAINING_ARENA]);
        Assert.Equal(ServerError.NOT_ALLOWED, (await Assert.ThrowsAsync<RequestRefused>(() => Set(1, heroes[4..8]))).Error);
        await Act(_anna, player => player.ChangeItem(s => s.HeroCollection, heroes[7]).LockedBy = []); // he comes home
        Assert.All(heroes[..4], hero => Assert.Contains(CapturingFeature.GUILD_WAR_TEAM, _anna.State.HeroCollection.GetItem(hero)!.LockedBy));
        var own = WarSquads.IdOf(_anna.Id, 0);
        var castle = await Castle();
        Assert.Equal((WarPhase.PRE_SIGN_UP, 5, "First Watch", 1 + 4 * 3),
            (castle.Phase, castle.MembersParticipatedStatus.Count, castle.TeamsCollection.GetItem(own)!.Name, castle.TeamsCollection.Keys.Length));

        await Tell(_anna, "guild_war/DonateGuildCoins", new GuildDonateCoinsMessage.Request { Amount = 1000 });
        await Tell(_anna, "guild_war/BuySiegeBooster", new GuildBuySiegeBoosterMessage.Request { SiegeBoosterId = "ballista", Amount = 2 });
        await Tell(_anna, "guild_war/BuyTraps", new GuildBuyTrapsMessage.Request { TrapId = "caltrap", Amount = 5 });
        Assert.Equal(ServerError.NOT_ENOUGH_RESOURCES,
            await Refused("guild_war/BuySiegeBooster", new GuildBuySiegeBoosterMessage.Request { SiegeBoosterId = "ballista", Amount = 1 }));
        await Tell(_anna, "guild_war/PlaceTrap", new GuildPlaceTrapMessage.Request { TrapId = "caltrap", TeamId = own });

        await Tell(_anna, "guild_war/PlaceTeamOnFieldBeforeWar", new GuildPlaceTeamOnFieldBeforeWarMessage.Request { TeamId = own, FieldId = WarMap.Gate });
        await Tell(_anna, "guild_war/Register");
        Assert.Equal((WarPhase.POST_SIGN_UP, true), ((await Castle()).Phase, (await Castle()).IsSigned));
        castle = await Castle();
        Assert.Contains((await Guild(_anna)).DonationHistory, gift => gift.MemberId == _anna.Id && gift.Timestamp > castle.StartWarCycleTimestamp); // it is for this war
        await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        Assert.Equal(2, (await Ask<RequestWarOpponentDataMessage.Response>(_anna, "guild_war/GetWarOpponentData")).Guilds.Length);
        foreach (var field in _world.Request().Config.GuildWarInteractiveFieldsConfig.Keys.Except([WarMap.TreasureHouse]))
            await Tell(_anna, "guild_war/AutofillFieldBeforeWar", new GuildWarAutofillFieldBeforeWarMessage.Request { FieldId = field, Rarity = CreatureRarity.LEGENDARY });

        await Act(_anna, player => _world.Get<GuildBook>().Open(player.State.ClanId)!.Details.WarData.TeamsCollection.GetItem(own)!.WonFights = 30); // in other wars
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        Assert.Equal(ServerError.NOT_ALLOWED, await Refused("guild_war/RemoveTeamFromFieldBeforeWar", new GuildRemoveTeamFromFieldBeforeWarMessage.Request { TeamId = own }));
        var war = await Ask<RequestWarCompleteDataMessage.Response>(_anna, "guild_war/GetWarCompleteData");
        var (state, enemy) = (war.WarState.WarState, war.Guilds.Single(guild => guild.GuildId != _anna.State.ClanId));
        Assert.InRange(state.TeamStateCollection.GetItem(own)!.WonFights, 30, 59);
        Assert.Equal((14, 15, "caltrap", 2),
            (state.FieldStateCollection.Keys.Length, enemy.Teams!.Count, state.TeamStateCollection.GetItem(own)!.TrapId, war.SiegeBoosters["ballista"]));
        var gate = $"{enemy.GuildId}.{WarMap.Gate}";
        var target = state.TeamStateCollection.Keys.First(id => state.TeamStateCollection.GetItem(id)!.UniqueFieldId == gate);
        var far = state.TeamStateCollection.Keys.First(id => state.TeamStateCollection.GetItem(id)!.UniqueFieldId == $"{enemy.GuildId}.Campfire");
        Assert.Equal(ServerError.NOT_ALLOWED, await Refused("guild_war/StartPrepareToBattle", new GuildWarStartPrepareToBattleMessage.Request { TeamId = far }));

        var (points, power) = (state.GuildPointStateCollection.GetItem(_anna.State.ClanId)!.GuildPoints, heroes[8..12]);
        await Tell(_anna, "guild_war/StartPrepareToBattle", new GuildWarStartPrepareToBattleMessage.Request { TeamId = target });
        var attack = new GuildWarStartBattleMessage.Request
        {
            TeamId = target, Heroes = [power[0], power[1], -1, power[2], power[3]],
            Boosters = ["ballista", "ballista"], DragonId = _anna.State.DragonCollection.Keys[0], LeaderSlot = 0,
        };
        var battle = await Ask<GuildWarStartBattleMessage.Response>(_anna, "guild_war/BattleStart", attack);
        attack.Heroes = heroes[4..8];
        // the answer was lost: nothing is spent twice, and nobody else fights for nothing
        Assert.Equal(ModelJson.Write(battle), ModelJson.Write(await Ask<GuildWarStartBattleMessage.Response>(_anna, "guild_war/BattleStart", attack)));
        Assert.Equal((0, 2, 4), (battle.SiegeBoostersState["ballista"], battle.PlayerTeam!.Boosters.Single().Amount, battle.HeroesUsed.Length));
        Assert.All(battle.EnemyTeam!.GetAllCreatures(), hero => Assert.True(hero.Id < 0));
        var end = await Ask<GuildWarEndBattleMessage.Response>(_anna, "guild_war/BattleEnd", new GuildWarEndBattleMessage.Request
        {
            BattleId = battle.BattleId, Result = BattleStatus.WON, HeroesHealth = battle.EnemyTeam!.GetAllCreatures().ToDictionary(hero => -hero.Id, _ => 0),
            KilledEnemies = battle.EnemyTeam!.GetAllCreatures().CountBy(hero => new KilledEnemy(hero.Color, hero.Size, hero.CreatureConfigId)).ToDictionary(),
        });
        Assert.Equal((BattleStatus.WON, 20, 25), (end.BattleResult, end.Points["victory"], end.ScoreChange));
        state = (await Ask<RequestWarCompleteDataMessage.Response>(_anna, "guild_war/GetWarCompleteData")).WarState.WarState;
        Assert.True(state.TeamStateCollection.GetItem(target)!.IsDefeated);
        Assert.Equal(points + 20, state.GuildPointStateCollection.GetItem(_anna.State.ClanId)!.GuildPoints);
        Assert.Equal(ServerError.NOT_ALLOWED,
            await Refused("guild_war/BattleStart", new GuildWarStartBattleMessage.Request { TeamId = target, Heroes = power, DragonId = attack.DragonId }));

        var id = war.WarState.Id;
        var (stored, ends) = (ModelJson.Write(state), (await Castle()).CurrentPhaseEndTimestamp);
        await _world.Restart();
        _anna = _world.Player;
        Assert.Equal(stored, ModelJson.Write((await Ask<RequestWarCompleteDataMessage.Response>(_anna, "guild_war/GetWarCompleteData")).WarState.WarState));
        _world.Time.Pass(TimeSpan.FromHours(9));
        Assert.Equal((WarPhase.WAR, ends + 9 * 3600), ((await Castle()).Phase, (await Castle()).CurrentPhaseEndTimestamp)); // it has waited for her
        var begun = _world.Get<GameClock>().Now;
        await PassUntil(castle => castle.Phase == WarPhase.FINISHED);
        Assert.All((await Guild(_anna)).MembersDetails.Where(member => ComputedPlayers.Has(member.Key)),
            companion => Assert.InRange(companion.Value.LastActivityTimestamp, begun, long.MaxValue)); // they have fought
        await _world.Get<Transactions>().End(_anna, _world.Request());
        Assert.Equal((id, false), (_anna.State.Wars.WarsHistory.Single().LocationId, _anna.State.Wars.RewardsStatus[id]));
        var result = await Ask<GuildGetWarResultMessage.Response>(_anna, "guild_war/GetWarResult", new GuildGetWarResultMessage.Request { WarLocationId = id, IsLatest = true });
        Assert.Equal((5, 2, 4), (result.UsersResults.Count, result.GuildsResults.Count, result.UsersResults.Single(user => user.Member!.UserId == _anna.Id).HeroesUsedCount));
        Assert.All(result.GuildsResults.Values, guild => Assert.True(guild.Points > 1000));
        var league = Enum.Parse<GuildWarLeague>(result.LeagueScore!.League); // as it is after the war
        async Task<(string Name, int Amount)[]> Announced()
        {
            var chests = await Ask<GuildWarGetPotentialGuildRewardsMessage.Response>(_anna, "guild_war/GetDetailedPotentialRewards",
                new GuildWarGetPotentialGuildRewardsMessage.Request { GuildWarLeague = league, ChestType = result.Status == BattleStatus.WON ? "WIN" : "LOSS" });
            var pools = result.TreasureChestAmount > 0 ? chests.PotentialTreasureChestRewardPools : chests.PotentialCommonChestRewardPools;
            return [.. pools.Select(pool => (pool.Single().Name, pool.Single().Amount))];
        }
        var before = await Announced();
        await Act(_anna, player => player.Change(s => s.Commander).Level = 46);
        var announced = await Announced();
        var chest = await Ask<GuildWarClaimGuildChestsMessage.Response>(_anna, "guild_war/ClaimReward",
            new GuildWarClaimGuildChestsMessage.Request { WarLocationId = id, Index = 3 });
        Assert.Equal(announced, chest.Prizes.Select(prize => (prize.Name, prize.Amount)));
        Assert.InRange(chest.Prizes.Single(prize => prize.Name == "coin").Amount / (float)before.Single(prize => prize.Name == "coin").Amount, 9.5f, 10.5f); // it grows with her
        Assert.Equal(5, chest.GuildWarRewards.RewardsInfo.Select(other => other.ClaimedUserId).Where(id => id != -1).Distinct().Count()); // her companions follow
        Assert.Equal(ServerError.LIMIT_REACHED, await Refused("guild_war/ClaimReward", new GuildWarClaimGuildChestsMessage.Request { WarLocationId = id, Index = 2 }));
        castle = await PassUntil(castle => castle.Phase == WarPhase.PRE_SIGN_UP);
        Assert.InRange(castle.TeamsCollection.GetItem(own)!.WonFights, 30, 59);
        Assert.Equal((WarMap.Gate, "", 0), (castle.TeamsCollection.GetItem(own)!.FieldId, castle.TeamsCollection.GetItem(own)!.TrapId, castle.SiegeBoosters.Count));
        await Set(2, heroes[4..8]);
        Assert.Equal(2, (await Castle()).TeamsCollection.GetItem(WarSquads.IdOf(_anna.Id, 2))!.Index); // where she has made it
    }

    [Fact]
    public async Task Guilds_that_sign_up_together_meet_each_other_and_squads_wait_for_nobody_forever()
    {
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Found(bert, "Late Risers");
        foreach (var leader in new[] { bert, _anna })
        {
            await Tell(leader, "guild_war/Register");
            _world.Time.Pass(TimeSpan.FromSeconds(30));
        }
        await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        await TalkAboutTheWar(bert);
        Assert.Equal(["Late Risers", "Owls and Co"],
            (await Ask<RequestWarOpponentDataMessage.Response>(bert, "guild_war/GetWarOpponentData")).Guilds.Select(guild => guild.Name).Order());
        await Tell(bert, "guild_war/AutofillFieldBeforeWar", new GuildWarAutofillFieldBeforeWarMessage.Request { FieldId = WarMap.Gate, Rarity = CreatureRarity.LEGENDARY });
        while (await Castle() is { Phase: WarPhase.PLANNING } castle)
            _world.Time.Pass(TimeSpan.FromSeconds(Math.Clamp(castle.CurrentPhaseEndTimestamp - _world.Get<GameClock>().Now, 1, 45)));
        foreach (var war in _world.Get<SharedStore>().All<WarRecord>()) war.Plans.Clear(); // nobody else fights

        // Bert has left a tower to itself.
        var tower = new GuildWarCaptureEmptyFieldMessage.Request { FieldId = $"{bert.State.ClanId}.TowerLeft" };
        Assert.Equal(20 + 50, (await Ask<GuildWarCaptureEmptyFieldMessage.Response>(_anna, "guild_war/CaptureEmptyField", tower)).Points);
        var notice = (await Read(bert, bert.State.Wars.CurrentWarChatLocationId))[^1];
        Assert.Equal((TextMessageType.WarFieldCaptureNotification, "Owls and Co", 70, "tower", bert.State.ClanId),
            (notice.Type, notice.Content.GuildName, notice.Content.WarPoints, notice.Content.WarFieldInfo!.Name, notice.Content.WarFieldInfo.GuildBaseOwner));
        foreach (var field in new[] { "TowerLeft", "TreasureHouse", WarMap.Gate })
            Assert.Equal(ServerError.NOT_ALLOWED,
                await Refused("guild_war/CaptureEmptyField", new GuildWarCaptureEmptyFieldMessage.Request { FieldId = $"{bert.State.ClanId}.{field}" }));

        // Anna keeps a squad for herself, starts the fight and never comes back.
        var squads = (await Ask<RequestWarCompleteDataMessage.Response>(_anna, "guild_war/GetWarCompleteData")).WarState.WarState.TeamStateCollection;
        var target = squads.Keys.First(id => squads.GetItem(id)!.UniqueFieldId == $"{bert.State.ClanId}.{WarMap.Gate}");
        await Tell(_anna, "guild_war/StartPrepareToBattle", new GuildWarStartPrepareToBattleMessage.Request { TeamId = target });
        var heroes = _anna.State.HeroCollection.Keys[..4];
        var battle = await Ask<GuildWarStartBattleMessage.Response>(_anna, "guild_war/BattleStart",
            new GuildWarStartBattleMessage.Request { TeamId = target, Heroes = heroes, DragonId = _anna.State.DragonCollection.Keys[0] });
        await Tell(_anna, "guild_war/AutoSaveEnemiesHealth", new GuildWarAutoSaveEnemiesHealthMessage.Request
        {
            BattleId = battle.BattleId, EnemiesHealthLeft = battle.EnemyTeam!.GetAllCreatures().ToDictionary(hero => hero.Id, _ => 7),
        });
        foreach (var isInTime in (bool[])[.. Enumerable.Repeat(true, 11), false])
        {
            _world.Time.Pass(TimeSpan.FromSeconds(55));
            await Castle();
            Assert.Equal(isInTime, _world.Get<SharedStore>().All<WarRecord>().Single().IsFighting(_anna.Id)); // a result may come some seconds after the last blow
        }
        var state = (await Ask<RequestWarCompleteDataMessage.Response>(bert, "guild_war/GetWarCompleteData")).WarState.WarState;
        var squad = state.TeamStateCollection.GetItem(target)!;
        Assert.Equal((false, true), (squad.InBattle, squad.UseCount >= 1));
        Assert.Equal(10, state.GuildPointStateCollection.GetItem(_anna.State.ClanId)!.UsersPoints[_anna.Id].OffensePoints); // she has hit hard
        var late = await Ask<GuildWarEndBattleMessage.Response>(_anna, "guild_war/BattleEnd", new GuildWarEndBattleMessage.Request
        {
            BattleId = battle.BattleId, Result = BattleStatus.WON,
            KilledEnemies = battle.EnemyTeam!.GetAllCreatures().CountBy(hero => new KilledEnemy(hero.Color, hero.Size, hero.CreatureConfigId)).ToDictionary(),
        });
        Assert.Equal((BattleStatus.LOSS, 0), (late.BattleResult, late.Points.Count));

        // Under a computed leader nobody else could take squads off their fields.
        var risers = _world.Get<SharedStore>().Find<GuildRecord>(bert.State.ClanId)!;
        GuildLife.Lead(risers, risers.Company.First());
        await PassUntil(castle => castle.Phase == WarPhase.FINISHED);
        Assert.All((await Guild(bert)).WarData.TeamsCollection.AllItems, squad => Assert.Equal("", squad.FieldId));
    }

    [Fact]
    public async Task The_first_chest_that_a_member_fills_each_week_pays_by_her_level_and_brings_a_scroll()
    {
        const string Chest = "guild_war/ClaimIndividualChestNew";
        await Act(_anna, player =>
        {
            player.Change(s => s.Commander).Level = 46;
            player.Change(nameof(Gamestate.IndividualChestTypesToClaim));
            player.State.IndividualChestTypesToClaim = ["individual", "individual", "individual"];
        });
        async Task<(int Coins, int Scrolls)> Open()
        {
            var found = (await Ask<GuildWarClaimIndividualChestsMessage.Response>(_anna, Chest, new GuildWarClaimIndividualChestsMessage.Request { Amount = 1 })).Rewards;
            return (found.Where(prize => prize.Name == "coin").Sum(prize => prize.Amount), found.Count(prize => prize.Name == "scroll_silver"));
        }
        var (full, usual) = (await Open(), await Open());
        Assert.Equal((10, 1, 0), (full.Coins / usual.Coins, full.Scrolls, usual.Scrolls));
        _world.Time.Pass(TimeSpan.FromDays(7));
        Assert.Equal(full, await Open());
    }

    [Fact]
    public async Task Of_the_points_that_a_member_has_earned_in_past_wars_the_oldest_are_forgotten()
    {
        foreach (var war in Enumerable.Range(1, 14)) await Act(_anna, player => WarPointsArrive.Give(_world.Get<GameWorld>(), player, new($"war{war}", 1, new())));
        Assert.Equal(Enumerable.Range(4, 11).Select(war => $"war{war}"), _anna.State.Wars.IndividualPoints.Keys);
    }

    [Fact]
    public async Task Where_the_older_rewards_are_switched_on_a_member_pays_for_a_chest_with_his_points()
    {
        var (content, chests) = (SampleWorld.Load().Content, new GuildWarClaimIndividualChestsMessage.Request { Amount = 2 });
        var active = content.Switches.ActiveFeatures.Where(feature => feature != Core.Shared.Features.NEW_GUILD_WAR_REWARDS_SYSTEM);
        await using var member = new TestPlayer(new(content with { Switches = content.Switches with { ActiveFeatures = [.. active] } }));
        await member.Act(player => WarPointsArrive.Give(member.Get<GameWorld>(), player, new("war1", 250, new())));
        Assert.NotEmpty(member.Ask<GuildWarClaimIndividualChestsMessage.Response>("guild_war/ClaimIndividualChest", chests)!.Rewards);
        Assert.Equal(50, member.State.GameItems.GetAmount("guild_war_points"));
        Assert.Equal(ServerError.NOT_FOUND, member.Refused("guild_war/ClaimIndividualChest", chests));
    }

    /// <summary>Also when there is no room for a relic: it waits for her, and the next victory brings something else.</summary>
    [Fact]
    public async Task Each_victory_brings_something_new_that_only_wars_have_and_then_pieces_for_more()
    {
        var (chests, prizes, rules) = (_world.Get<WarPrizes>(), _world.Get<Prizes>(), _world.Get<GameWorld>().Economy.War);
        await Act(_anna, player =>
        {
            player.Change(s => s.RelicsCollection).Capacity = 0;
            foreach (var (isTreasure, trophies) in new[] { (false, rules.Trophies), (true, rules.Treasures) })
            {
                RewardItem[] expected = [.. trophies, trophies[^1]];
                var found = Array.ConvertAll(expected, _ =>
                    prizes.Give(player, chests.GuildChest(player, isWon: true, isTreasure, league: 0), WaitingRewardType.GUILD_WAR)[0]);
                Assert.Equal(expected.Select(prize => (prize.Name, RewardStatus.ACQUIRED)), found.Select(prize => (prize.Name, prize.Status)));
            }
        });
        Assert.Equal(["medal", "flag", "mimic"], _anna.State.InboxRewardsCollection.AllItems.Select(waiting => waiting.Item.Name));
        Assert.Equal(["victory_camp", "treasure_house"], _anna.State.ArenaPvpParticipantData.AvailableDefenseBackgrounds);
    }

    [Fact]
    public async Task Whoever_changes_guilds_has_no_more_wars_a_day_than_others_and_takes_none_from_them()
    {
        foreach (var war in new[] { "war1", "war2" })
            await Act(_anna, player => _world.Get<SharedStore>().Save(player, war,
                new WarRecord { Id = war, DayEnds = _world.Get<GameClock>().Tomorrow, Sides = [new() { Players = [new() { UserId = _anna.Id }] }] }));
        await Tell(_anna, "guild/Leave");
        var others = await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds");
        var join = new GuildJoinRequest { ClanId = others.PotentialGuilds[0].Guild!.Id };
        await Tell(_anna, "guild/Join", join);
        Assert.Equal((WarPhase.UNAVAILABLE, MemberParticipationStatus.ACTIVE), await Next());

        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Tell(bert, "guild/Join", join);
        Assert.Equal((WarPhase.PRE_SIGN_UP, MemberParticipationStatus.INACTIVE), await Next());
        Assert.Equal(MemberParticipationStatus.ACTIVE, (await Castle()).MembersParticipatedStatus[bert.Id]);
        await Tell(bert, "guild/Leave");
        Assert.Equal((WarPhase.UNAVAILABLE, MemberParticipationStatus.ACTIVE), await Next());
        await Tell(bert, "guild/Join", join);
        _world.Time.Pass(TimeSpan.FromDays(1));
        Assert.Equal((WarPhase.PRE_SIGN_UP, MemberParticipationStatus.ACTIVE), await Next());

        async Task<(WarPhase, MemberParticipationStatus)> Next() => await Castle() is var castle ? (castle.Phase, castle.MembersParticipatedStatus[_anna.Id]) : default;
    }

    [Fact]
    public async Task Computed_members_take_the_place_of_whoever_leaves_before_the_sign_up()
    {
        await Tell(_anna, "guild/Leave");
        var others = await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds");
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        foreach (var person in new[] { bert, _anna }) await Tell(person, "guild/Join", new GuildJoinRequest { ClanId = others.PotentialGuilds[0].Guild!.Id });
        _world.Time.Pass(TimeSpan.FromDays(1));
        Assert.Equal(5, await Count());
        var guild = _world.Get<GuildBook>().Open(_anna.State.ClanId)!;
        var reserve = guild.Details.WarData.MembersParticipatedStatus.Where(member => member.Value == MemberParticipationStatus.INACTIVE).Select(member => member.Key);
        guild.War.Choices[reserve.MaxBy(ComputedPlayers.PlaceOf)] = MemberParticipationStatus.INACTIVE; // and not the best of them, as the leader wants it
        await Tell(bert, "guild/Leave");
        Assert.Equal(5, await Count());

        async Task<int> Count() => (await Castle()).MembersParticipatedStatus.Values.Count(status => status == MemberParticipationStatus.ACTIVE);
    }

    /// <summary>Companions who are a tenth weaker lose most fights, and nobody alone makes up for that.</summary>
    [Fact]
    public async Task A_strong_leader_meets_no_guild_that_is_stronger_than_hers()
    {
        foreach (var id in _anna.State.HeroCollection.Keys) await Act(_anna, player => player.ChangeItem(s => s.HeroCollection, id).Power = 7_000);
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        var (store, strengths) = (_world.Get<SharedStore>(), _world.Get<Strengths>());
        var own = WarParticipants.Active(store.Find<GuildRecord>(_anna.State.ClanId)!).Sum(strengths.ArmyOf);
        Assert.InRange(store.All<WarRecord>().Single().Sides[1].Players.Sum(player => strengths.ArmyOf(player.UserId)) / (float)own, .75f, 1);
    }

    [Fact]
    public async Task A_guild_meets_none_that_is_far_too_strong()
    {
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Found(bert, "Late Risers");
        foreach (var id in bert.State.HeroCollection.Keys) await Act(bert, player => player.ChangeItem(s => s.HeroCollection, id).Power = 30_000);
        foreach (var route in new[] { "guild_war/Register", "guild_war/GetWarOpponentData", "guild_war/GetWarOpponentData", "guild_war/GetWarOpponentData" })
        {
            foreach (var leader in new[] { bert, _anna }) await Tell(leader, route);
            _world.Time.Pass(TimeSpan.FromSeconds(50));
        }
        var (store, strengths) = (_world.Get<SharedStore>(), _world.Get<Strengths>());
        Assert.Equal(2, store.All<WarRecord>().Count);
        foreach (var war in store.All<WarRecord>())
        {
            var (own, foes) = (WarParticipants.Active(store.Find<GuildRecord>(war.Sides[0].GuildId)!), war.Sides[1].Players.Select(player => player.UserId));
            Assert.InRange(foes.Sum(strengths.ArmyOf) / (float)own.Sum(strengths.ArmyOf), .75f, 1.25f);
        }
    }

    [Fact]
    public async Task A_guild_meets_somebody_else_the_next_time_who_is_about_as_strong()
    {
        await Castle();
        var (store, strengths) = (_world.Get<SharedStore>(), _world.Get<Strengths>());
        var guild = store.Find<GuildRecord>(_anna.State.ClanId)!;
        var met = new List<string>();
        for (var war = 0; war < 3; war++)
        {
            if ((await PassUntil(castle => castle.Phase <= WarPhase.PRE_SIGN_UP)).Phase == WarPhase.UNAVAILABLE)
            {
                Assert.Equal((2, false), (war, _world.Get<WarParticipants>().IsRested(_anna.Id)));
                _world.Time.Pass(TimeSpan.FromDays(1));
            }
            await Tell(_anna, "guild_war/Register");
            await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
            var foe = store.Find<WarRecord>((await Castle()).CurrentWarLocationId)!.Sides[1];
            met.Add(foe.GuildId);
            Assert.InRange(foe.Players.Sum(player => strengths.ArmyOf(player.UserId)) / (float)WarParticipants.Active(guild).Sum(strengths.ArmyOf), .75f, 1.25f);
            await PassUntil(castle => castle.Phase == WarPhase.FINISHED);
        }
        Assert.All(met.Zip(met.Skip(1)), foes => Assert.NotEqual(foes.First, foes.Second));
    }

    [Fact]
    public void The_best_squads_for_a_field_leave_others_for_those_where_no_rarer_ones_may_stand()
    {
        const int Owner = -10001;
        var (squads, castle) = (_world.Get<CastleFields>(), new GuildWarDetails { MembersParticipatedStatus = { [Owner] = MemberParticipationStatus.ACTIVE } });
        (CreatureRarity, int)[] kinds =
        [
            (CreatureRarity.RARE, 900), (CreatureRarity.EPIC, 100), (CreatureRarity.EPIC, 200),
            (CreatureRarity.LEGENDARY, 300), (CreatureRarity.LEGENDARY, 700), (CreatureRarity.LEGENDARY, 500), (CreatureRarity.LEGENDARY, 600), (CreatureRarity.LEGENDARY, 400),
        ];
        foreach (var (index, (rarity, power)) in kinds.Index())
            castle.TeamsCollection.SetItem(WarSquads.IdOf(Owner, index), new()
            {
                OwnerId = Owner, Power = power,
                Heroes = [new() { CreatureConfigId = _world.Request().Config.CreaturesConfig.Creatures.First(hero => hero.Rarity == rarity).CreatureConfigId }],
            });
        Assert.Equal([WarSquads.IdOf(Owner, 2), WarSquads.IdOf(Owner, 1)], squads.Fill(castle, "TowerLeft", CreatureRarity.LEGENDARY));
        Assert.Equal([WarSquads.IdOf(Owner, 0)], squads.Fill(castle, "CampLeft", CreatureRarity.LEGENDARY));
        // The treasury is filled first, but attackers come to the gate first.
        Assert.Equal([WarSquads.IdOf(Owner, 3), WarSquads.IdOf(Owner, 7)], squads.Fill(castle, WarMap.TreasureHouse, CreatureRarity.LEGENDARY));
        Assert.Equal([WarSquads.IdOf(Owner, 4), WarSquads.IdOf(Owner, 6), WarSquads.IdOf(Owner, 5)], squads.Fill(castle, WarMap.Gate, CreatureRarity.LEGENDARY));
    }

    [Fact]
    public async Task A_war_stands_when_the_server_starts_again()
    {
        var guild = _world.Get<SharedStore>().Find<GuildRecord>(_anna.State.ClanId)!;
        GuildLife.Lead(guild, guild.Company.First());
        await Castle();
        _world.Time.Pass(TimeSpan.FromMinutes(4));
        await _world.Restart();
        _anna = _world.Player;
        _world.Time.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(WarPhase.POST_SIGN_UP, (await Castle()).Phase); // the new leader signs up five minutes after she has come
        await _world.Restart();
        await _world.Get<Transactions>().Share(_world.Get<WarRenewal>().RenewDeserted); // before anybody has come
        _anna = _world.Player;
        Assert.True((await Castle()).Phase >= WarPhase.POST_SIGN_UP);

        var begins = (await PassUntil(castle => castle.Phase == WarPhase.PLANNING)).CurrentPhaseEndTimestamp;
        for (var i = 0; i < 4; i++)
        {
            _world.Time.Pass(TimeSpan.FromSeconds(45));
            await Castle();
        }
        await _world.Restart();
        _anna = _world.Player;
        Assert.Equal(begins, (await Castle()).CurrentPhaseEndTimestamp); // she was there all the time
    }

    [Fact]
    public async Task Nobody_waits_for_a_player_who_has_left_a_fight_and_a_chest_waits_for_the_last_one_to_leave_the_guild()
    {
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        var record = _world.Get<SharedStore>().All<WarRecord>().Single();
        record.Plans.Clear(); // nobody else fights
        var squads = record.Squads.Keys.Where(id => record.Squads.GetItem(id)!.UniqueFieldId.EndsWith(WarMap.Gate, StringComparison.Ordinal)
            && !record.SideOf(_anna.State.ClanId)!.Squads.ContainsKey(id)).ToArray();
        var (heroes, dragon) = (_anna.State.HeroCollection.Keys, _anna.State.DragonCollection.Keys[0]);
        foreach (var (index, leave) in new Func<Task>[]
        {
            () => Act(_anna, player => BattleRecords.Open(player, new() { Type = BattleType.HEX_MAP }, [], new([heroes[0]], -1, dragon, []), pay: () => { })),
            () => Tell(_anna, "guild/Leave"),
        }.Index())
        {
            await Tell(_anna, "guild_war/BattleStart", new GuildWarStartBattleMessage.Request
            {
                TeamId = squads[index], Heroes = heroes[(index * 4)..(index * 4 + 4)], DragonId = dragon,
            });
            Assert.True(record.Squads.GetItem(squads[index])!.InBattle);
            await leave();
            await _world.Get<Transactions>().Share(_world.Get<WarRenewal>().RenewDeserted);
            Assert.Equal((false, 1), (record.Squads.GetItem(squads[index])!.InBattle, record.Squads.GetItem(squads[index])!.UseCount));
        }
        Assert.Equal(0, record.PointsOf(record.Sides.Find(side => side.Has(_anna.Id))!).UsersPoints[_anna.Id].OffensePoints); // nobody was hurt

        for (var minute = 0; minute < 90 && record.Phase == WarPhase.WAR; minute++)
        {
            _world.Time.Pass(TimeSpan.FromSeconds(45));
            await _world.Get<Transactions>().Share(_world.Get<WarRenewal>().RenewDeserted);
        }
        await Act(_anna, player => player.Do(_anna.Id, new WarOver("another", player.Now)));
        await Act(_anna, _ => { });
        Assert.Equal([record.Id, "another"], _anna.State.Wars.WarsHistory.Select(war => war.LocationId));
        Assert.Equal("another", Assert.Single(_anna.State.NotificationCollection.GetNotifications<GuildWarFinishedDetails>()).Value.WarLocationId);
        Assert.NotEmpty((await Ask<GuildWarClaimGuildChestsMessage.Response>(_anna, "guild_war/ClaimReward",
            new GuildWarClaimGuildChestsMessage.Request { WarLocationId = record.Id })).Prizes);
    }

    [Fact]
    public async Task A_computed_leader_spends_half_of_the_gifts_and_saves_for_something_new()
    {
        var guild = _world.Get<SharedStore>().Find<GuildRecord>(_anna.State.ClanId)!;
        GuildLife.Lead(guild, guild.Company.First());
        await Castle();
        WarShop.Give(guild, _anna.Id, 1900, _world.Get<GameClock>().Now);
        var castle = await PassUntil(castle => castle.Phase == WarPhase.WAR);
        Assert.Equal((2, 5), (castle.SiegeBoosters["ballista"], castle.TeamsCollection.AllItems.Count(squad => squad.TrapId == "caltrap")));
        Assert.Equal((5, 0), (castle.LockedSiegeBoosters.Count + castle.LockedTraps.Count, guild.Details.GameItems.Sum(item => item.Amount)));

        // Whoever leaves now takes no trap with him: his squad fights on.
        var traps = _world.Get<SharedStore>().All<WarRecord>().Single().State.WarState.GuildTrapsStateCollection.GetItem(guild.Id)!.Traps;
        var trapped = guild.Details.WarData.TeamsCollection.AllItems.First(squad => squad.TrapId == "caltrap").OwnerId;
        await Act(_anna, what => _world.Get<GuildBook>().Leave(what, guild, trapped));
        Assert.Equal(5, traps["caltrap"].Used);
    }

    [Fact]
    public async Task When_no_person_can_fight_any_more_the_war_has_two_minutes_for_what_is_left()
    {
        await Tell(_anna, "guild_war/Register");
        var ends = (await PassUntil(castle => castle.Phase == WarPhase.WAR)).CurrentPhaseEndTimestamp;
        var (war, pace, now, most) = (_world.Get<SharedStore>().All<WarRecord>().Single(), _world.Get<WarPace>(), _world.Get<GameClock>().Now,
            _world.Request().Config.GuildWarConfig.MaxUniqueAttackingHeroes);
        var (side, count) = (war.SideOf(_anna.State.ClanId)!, war.Plans.Count);
        var gate = WarRecord.FieldId(war.Against(side), WarMap.Gate);
        Assert.False(pace.IsLeftToCompany(war)); // she has not come yet

        war.Use(_anna.Id, Enumerable.Range(1, most / 2));
        side.Reserves[_anna.Id] = new() { Count = most / 2, Rarity = CreatureRarity.RARE };
        await Castle();
        Assert.Equal(count / 2, war.Plans.Count(plan => plan.Time <= now + 10 * count / 2)); // the others keep pace with her
        Assert.Equal(ends, (await Castle()).CurrentPhaseEndTimestamp);

        side.Reserves[_anna.Id] = new(); // she has no others, or has sent them, too
        Assert.True(pace.IsLeftToCompany(war));
        foreach (var (change, restore) in new (Action, Action)[]
        {
            (() => _world.Get<WarFights>().Begin(war, war.Standing(gate).First(), _anna.Id, "battle", now), () => war.Attacks.Clear()),
            (() => side.Reserves[_anna.Id] = new() { Count = 1, Rarity = CreatureRarity.LEGENDARY }, () => side.Reserves[_anna.Id] = new()), // for the gate
        })
        {
            change();
            Assert.False(pace.IsLeftToCompany(war));
            restore();
            Assert.True(pace.IsLeftToCompany(war));
        }
        Assert.Equal(now + 120, (await Castle()).CurrentPhaseEndTimestamp);
        Assert.All(war.Plans, plan => Assert.InRange(plan.Time, now, now + 120));
        side.Reserves[_anna.Id] = new() { Count = most / 2, Rarity = CreatureRarity.RARE }; // an enemy has won back what had been in her way
        Assert.Equal(ends, (await Castle()).CurrentPhaseEndTimestamp);

        _world.Get<GuildBook>().Open(_anna.State.ClanId)!.Details.WarData.MembersParticipatedStatus[_anna.Id] = MemberParticipationStatus.LEFT;
        Assert.True(pace.IsLeftToCompany(war)); // it is over for her, also when she comes back
        Assert.Equal(ServerError.NOT_ALLOWED,
            await Refused("guild_war/StartPrepareToBattle", new GuildWarStartPrepareToBattleMessage.Request { TeamId = war.Standing(gate).First() }));
        for (var part = 0; part < 3; part++)
        {
            await Castle();
            _world.Time.Pass(TimeSpan.FromSeconds(40));
        }
        Assert.Equal(WarPhase.FINISHED, (await Castle()).Phase);
    }

    [Fact]
    public async Task A_war_ends_at_once_when_nobody_can_change_it_any_more()
    {
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        var (war, standstill, now) = (_world.Get<SharedStore>().All<WarRecord>().Single(), _world.Get<WarStandstill>(), _world.Get<GameClock>().Now);
        var (plans, side) = (war.Plans, war.SideOf(_anna.State.ClanId)!);
        var gate = WarRecord.FieldId(war.Against(side), WarMap.Gate);
        var defenders = war.Standing(gate).Select(id => war.Squads.GetItem(id)!).ToArray();
        war.Plans = [];
        bool IsDone() => standstill.IsDone(war, now);

        Assert.False(IsDone()); // she may still come
        war.Use(_anna.Id, [1]);
        side.Reserves[_anna.Id] = new();
        Assert.True(IsDone());
        foreach (var (change, restore) in new (Action, Action)[]
        {
            (() => war.Fields.GetItem(gate)!.GracePeriodTimestamp = now + 1, () => war.Fields.GetItem(gate)!.GracePeriodTimestamp = now),
            // She can take the field herself,
            (() => Array.ForEach(defenders, squad => squad.IsDefeated = true), () => Array.ForEach(defenders, squad => squad.IsDefeated = false)),
            // or may yet permit others to attack there.
            (() => (war.Plans, war.Fields.GetItem(gate)!.AimType) = ([plans.First(plan => side.Has(plan.Player))], FieldAimType.DONT_ATTACK), () => war.Plans = []),
        })
        {
            change();
            Assert.False(IsDone());
            restore();
            Assert.True(IsDone());
        }

        // Her guild has lost its last field while she fights for another one.
        side.Reserves.Clear();
        (war.State.HeroesUsed, war.Plans) = ([], plans);
        foreach (var field in war.Fields.AllItems) field.GuildCurrentOwner = war.Against(side).GuildId;
        _world.Get<WarFights>().Begin(war, war.Standing(gate).First(), _anna.Id, "battle", now);
        Assert.Equal(WarPhase.WAR, (await Castle()).Phase);
        _world.Time.Pass(TimeSpan.FromSeconds(61)); // her program has ended
        Assert.Equal(WarPhase.FINISHED, (await Castle()).Phase);
    }

    [Fact]
    public async Task Companions_leave_the_last_squad_of_a_field_that_they_are_to_weaken_and_it_falls_when_nobody_there_lives()
    {
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        var war = _world.Get<SharedStore>().All<WarRecord>().Single();
        var side = war.SideOf(_anna.State.ClanId)!;
        var gate = WarRecord.FieldId(war.Against(side), WarMap.Gate);
        var last = war.Standing(gate).First();
        foreach (var squad in war.Standing(gate).Skip(1).ToArray()) war.Squads.GetItem(squad)!.IsDefeated = true;
        war.Fields.GetItem(gate)!.AimType = FieldAimType.WEAKEN;
        war.Plans = [new() { Player = side.Players.Find(player => ComputedPlayers.Has(player.UserId))!.UserId }];
        var fights = war.Squads.GetItem(last)!.UseCount;
        await Act(_anna, what => _world.Get<WarCompany>().Fight(what, war));
        Assert.Equal((fights, last), (war.Squads.GetItem(last)!.UseCount, war.Standing(gate).Single()));

        // Her last hero falls by the same blow as the last defender.
        var health = war.OwnerOf(last).Squads[last].Heroes.OfType<GuildWarHero>().ToDictionary(hero => hero.Id, _ => 0);
        await Act(_anna, what => Assert.True(_world.Get<WarFights>().End(what, war, last, _anna.Id, isWon: false, health).IsWon));
        Assert.True(war.IsHeldBy(side, gate));
    }

    /// <summary>What he has not opened waits for him in his inbox, and each victory still brings another trophy.</summary>
    [Fact]
    public async Task A_war_that_no_guild_remembers_leaves_the_history_of_whoever_was_in_it()
    {
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        var (store, war) = (_world.Get<SharedStore>(), _world.Get<SharedStore>().All<WarRecord>().Single());
        await Act(_anna, what =>
        {
            foreach (var old in Enumerable.Range(1, 12).Select(number => $"old{number}"))
            {
                var chest = new RewardInfo { ClaimedUserId = old == "old2" ? bert.Id : -1 };
                var outcome = new WarOutcome { Status = BattleStatus.WON, Chests = new() { RewardsInfo = [chest] } };
                store.Save(what, old, new WarRecord { Id = old, Sides = [new() { Players = [new() { UserId = bert.Id }], Outcome = outcome }] });
                if (old != "old1") store.Find<GuildRecord>(_anna.State.ClanId)!.War.Wars.Add(old); // his guild of then is gone
                what.Do(bert.Id, new WarOver(old, what.Now));
            }
            _world.Get<WarEnds>().End(what, war);
        });
        await Act(bert, _ => { });
        Assert.Equal(Enumerable.Range(4, 9).Select(number => $"old{number}"), bert.State.Wars.WarsHistory.Select(past => past.LocationId));
        Assert.Equal(9, bert.State.Wars.RewardsStatus.Count);
        var waiting = bert.State.InboxRewardsCollection.AllItems.Where(reward => reward.Type == WaitingRewardType.GUILD_WAR).Select(reward => reward.Item.Name).ToArray();
        Assert.Equal(_world.Get<GameWorld>().Economy.War.Trophies.Take(2).Select(trophy => trophy.Name), waiting.Where(name => waiting.Count(other => other == name) == 1));
    }

    /// <summary>A founder with a large guild goes to war on Friday.</summary>
    [Fact]
    public void What_somebody_has_given_since_the_last_war_counts_however_many_companions_give_something_each_morning()
    {
        var guild = _world.Get<SharedStore>().Find<GuildRecord>(_anna.State.ClanId)!;
        foreach (var giver in Enumerable.Range(0, 150).Select(gift => gift == 0 ? _anna.Id : -10_001 - gift)) WarShop.Give(guild, giver, 200, _world.Get<GameClock>().Now);
        Assert.Equal((100, _anna.Id), (guild.Details.DonationHistory.Count - 1, guild.Details.DonationHistory[0].MemberId));
    }

    [Fact]
    public async Task A_locked_squad_that_has_lost_its_field_can_defend_it_again()
    {
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        var (war, fields) = (_world.Get<SharedStore>().All<WarRecord>().Single(), _world.Get<WarFields>());
        var side = war.Against(war.SideOf(_anna.State.ClanId)!);
        var gate = WarRecord.FieldId(side, WarMap.Gate);
        var squad = war.Standing(gate).First();
        war.Squads.GetItem(squad)!.IsLocked = true;
        foreach (var winner in new[] { war.Against(side), side }) await Act(_anna, what => fields.Take(what, war, winner, gate));
        fields.Place(war, side, squad, gate);
        Assert.Equal([squad], war.Standing(gate));
    }

    async Task<List<ChatMessage>> Read(Player reader, string channel) =>
        (await Ask<GuildChatHistoryResponse>(reader, "chatChannel/GetChatHistory", new GlobalChatHistoryRequest { ChannelId = channel, limit = 50 })).ChatHistory;

    /// <summary>With each other, and each guild for itself.</summary>
    async Task TalkAboutTheWar(Player bert)
    {
        foreach (var player in new[] { bert, _anna })
        {
            await Act(player, _ => { }); // what is due reaches them
            foreach (var (type, channel) in new[] { ("guild_war", player.State.Wars.CurrentWarChatLocationId),
                ("guild_war_allies", player.State.Wars.CurrentWarAlliesChatLocationId) })
            {
                await Tell(player, "chatChannel/Join", new ChatJoinRequest { Type = type, Id = channel });
                await Tell(player, "guild_war_chat/SendChatMessage", new GlobalChatSendRequest { ChannelId = channel, content = new() { Text = type } });
            }
        }
        Assert.Equal(["Late Risers", "Owls and Co"], (await Read(_anna, _anna.State.Wars.CurrentWarChatLocationId)).Select(message => message.Content.GuildName));
        await Tell(bert, "chat/ShareHero", new ShareHeroOnChatMessage.Request { ChannelType = "guild_war", HeroId = bert.State.HeroCollection.Keys[0] });
        Assert.Equal(TextMessageType.HeroEquipmentShare, (await Read(_anna, _anna.State.Wars.CurrentWarChatLocationId))[^1].Type);
        Assert.Equal("guild_war_allies", (await Read(_anna, _anna.State.Wars.CurrentWarAlliesChatLocationId)).Single().Content.Text);
        Assert.Equal(ServerError.NOT_ALLOWED,
            await Refused("chatChannel/GetChatHistory", new GlobalChatHistoryRequest { ChannelId = bert.State.Wars.CurrentWarAlliesChatLocationId }));
    }

    [Fact]
    public async Task Squads_of_members_who_sit_the_war_out_leave_their_fields_and_come_back_with_them()
    {
        var member = (await Guild(_anna)).MembersIds.First(id => id != _anna.Id);
        var squad = WarSquads.IdOf(member, 0);
        var place = new GuildPlaceTeamOnFieldBeforeWarMessage.Request { TeamId = squad, FieldId = WarMap.Gate };
        await Tell(_anna, "guild_war/PlaceTeamOnFieldBeforeWar", place);
        Task Send(MemberParticipationStatus status) => Tell(_anna, "guild_war/EditMemberParticipationStatus",
            new GuildWarEditMemberParticipationStatusMessage.Request { MemberId = member, MemberParticipationStatus = status });
        await Send(MemberParticipationStatus.INACTIVE);
        Assert.Equal("", (await Castle()).TeamsCollection.GetItem(squad)!.FieldId);
        Assert.Equal(ServerError.NOT_ALLOWED, await Refused("guild_war/PlaceTeamOnFieldBeforeWar", place));

        _world.Time.Pass(TimeSpan.FromDays(1));
        Assert.Equal(MemberParticipationStatus.INACTIVE, (await Castle()).MembersParticipatedStatus[member]); // the war has not been yet
        await Send(MemberParticipationStatus.ACTIVE);
        Assert.Equal(WarMap.Gate, (await Castle()).TeamsCollection.GetItem(squad)!.FieldId);
    }

    [Fact]
    public async Task Whoever_leaves_before_the_war_does_not_fight_in_it_and_keeps_his_name()
    {
        await Tell(_anna, "guild_war/Register");
        var castle = await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        var gone = castle.MembersParticipatedStatus.Keys.First(member => member != _anna.Id);
        await Tell(_anna, "guild/Kick", new GuildKickMessage.Request { UserId = gone });
        castle = await PassUntil(castle => castle.Phase == WarPhase.WAR);
        Assert.Equal((MemberParticipationStatus.LEFT, gone), (castle.MembersParticipatedStatus[gone], castle.LeftMemberInfos[gone].ProfileInfo!.UserId));
        Assert.DoesNotContain(castle.TeamsCollection.AllItems, squad => squad.OwnerId == gone);
        var war = await Ask<RequestWarCompleteDataMessage.Response>(_anna, "guild_war/GetWarCompleteData");
        Assert.Equal([4, 5], war.Guilds.Select(guild => guild.Players!.Length).Order());
    }

    [Fact]
    public async Task The_war_begins_soon_when_the_only_person_has_filled_all_fields_and_laid_all_traps()
    {
        var heroes = _anna.State.HeroCollection.Keys;
        foreach (var index in (int[])[0, 1]) await Set(index, heroes[(4 * index)..(4 * index + 4)]);
        await Tell(_anna, "guild_war/Register");
        var begins = (await PassUntil(castle => castle.Phase == WarPhase.PLANNING)).CurrentPhaseEndTimestamp;
        await Act(_anna, player =>
        {
            var castle = _world.Get<GuildBook>().Open(player.State.ClanId)!.Details.WarData;
            _world.Get<CastleFields>().Fill(castle);
            castle.TrapsCollection.SetItem("swamp", new() { Total = 1 });
        });
        Assert.Equal(begins, (await Castle()).CurrentPhaseEndTimestamp);
        await Act(_anna, player => CastleFields.LayTraps(_world.Get<GuildBook>().Open(player.State.ClanId)!.Details.WarData));
        Assert.Equal(60, (await Castle()).CurrentPhaseEndTimestamp - _world.Get<GameClock>().Now);
    }

    [Fact]
    public async Task The_war_begins_soon_when_the_only_person_has_all_squads_ready_for_a_computed_leader()
    {
        await Tell(_anna, "guild/Leave");
        await Tell(_anna, "guild/Join", new GuildJoinRequest
        {
            ClanId = (await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id,
        });
        var heroes = _anna.State.HeroCollection.Keys;
        foreach (var index in (int[])[0, 1]) await Set(index, heroes[(4 * index)..(4 * index + 4)]);
        var begins = (await PassUntil(castle => castle.Phase == WarPhase.PLANNING)).CurrentPhaseEndTimestamp;
        Assert.Equal(begins, (await Castle()).CurrentPhaseEndTimestamp);
        await Set(2, heroes[8..12]);
        Assert.Equal(60, (await Castle()).CurrentPhaseEndTimestamp - _world.Get<GameClock>().Now);
    }

    /// <summary>The war had squads of others ready for it.</summary>
    [Fact]
    public async Task An_opponent_whom_somebody_joins_before_the_war_has_as_many_squads_as_there_is_room_for()
    {
        await Tell(_anna, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        var war = _world.Get<SharedStore>().All<WarRecord>().Single();
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Tell(bert, "guild/Join", new GuildJoinRequest { ClanId = war.Sides[1].GuildId });
        await Guild(bert); // his castle opens
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        Assert.True(war.Sides[1].Has(bert.Id));
        Assert.Equal(war.Sides[0].Score, war.Sides[1].Score); // in the leagues both begin where people do
        Assert.All(war.Fields.Keys, field => Assert.InRange(war.Standing(field).Count(), 0, _world.Get<WarFields>().RulesOf(war, field).Limit));
    }

    [Fact]
    public async Task Whoever_has_joined_since_can_sign_up_himself_when_all_who_were_to_fight_have_left()
    {
        await Tell(_anna, "guild_war/Register");
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Tell(bert, "guild/Join", new GuildJoinRequest { ClanId = _anna.State.ClanId });
        await Tell(_anna, "guild/JoinResponse", new GuildJoinResponseRequest { userId = bert.Id, accept = true });
        foreach (var member in (await Guild(_anna)).MembersIds.Where(ComputedPlayers.Has)) await Tell(_anna, "guild/Kick", new GuildKickMessage.Request { UserId = member });
        await Tell(_anna, "guild/Leave");
        Assert.Equal((WarPhase.PRE_SIGN_UP, false), ((await Guild(bert)).WarData.Phase, (await Guild(bert)).WarData.IsSigned));
    }

    [Fact]
    public async Task A_guild_whose_opponents_have_left_before_the_war_meets_others()
    {
        var bert = await _world.Get<PlayerStore>().Take((await _world.Get<Accounts>().SignIn("there")).PlayerId);
        await Found(bert, "Late Risers");
        foreach (var leader in new[] { bert, _anna }) await Tell(leader, "guild_war/Register");
        await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        var war = _world.Get<SharedStore>().All<WarRecord>().Single();
        await Tell(bert, "guild/Leave");
        Assert.Equal(WarPhase.PREPARATION, (await Castle()).Phase); // at once, not after another sign-up
        await PassUntil(castle => castle.Phase == WarPhase.WAR);
        Assert.All(war.Sides, side => Assert.NotEmpty(side.Squads));
    }

    [Fact]
    public async Task A_war_waits_while_the_computer_sleeps_with_the_game_open()
    {
        await Tell(_anna, "guild_war/Register");
        var castle = await PassUntil(castle => castle.Phase == WarPhase.PLANNING);
        _world.Get<Connections>().Add(new(new DefaultConnectionContext()) { PlayerId = _anna.Id });
        foreach (var (minutes, waits) in new[] { (0, false), (1, false), (6, true) })
        {
            var ends = castle.CurrentPhaseEndTimestamp;
            _world.Time.Pass(TimeSpan.FromMinutes(minutes));
            await Act(_anna, player => _world.Get<WarRenewal>().Renew(player, player.State.ClanId));
            castle = _world.Get<GuildBook>().Open(_anna.State.ClanId)!.Details.WarData;
            Assert.Equal((WarPhase.PLANNING, waits ? ends + 60 * minutes : ends), (castle.Phase, castle.CurrentPhaseEndTimestamp));
        }
    }

    [Fact]
    public async Task Whoever_leaves_a_guild_at_war_as_its_last_person_and_comes_back_sees_the_war_end_and_has_a_chest()
    {
        await Tell(_anna, "guild/Leave");
        var join = new GuildJoinRequest { ClanId = (await Ask<BestPotentialGuildsMessage.Response>(_anna, "guild/BestPotentialGuilds")).PotentialGuilds[0].Guild!.Id };
        await Tell(_anna, "guild/Join", join);
        var war = (await PassUntil(castle => castle.Phase == WarPhase.WAR)).CurrentWarLocationId;
        await Tell(_anna, "guild/Leave");
        await Tell(_anna, "guild/Join", join);
        var castle = await Castle();
        Assert.Equal((WarPhase.WAR, war, false), (castle.Phase, castle.CurrentWarLocationId, castle.MembersParticipatedStatus[_anna.Id] == MemberParticipationStatus.ACTIVE));
        await PassUntil(castle => castle.Phase == WarPhase.FINISHED);
        Assert.NotEmpty((await Ask<GuildWarClaimGuildChestsMessage.Response>(_anna, "guild_war/ClaimReward",
            new GuildWarClaimGuildChestsMessage.Request { WarLocationId = war })).Prizes);
        Assert.Equal([(war, true)], _anna.State.Wars.RewardsStatus.Select(status => (status.Key, status.Value)));
        Assert.Equal(WarPhase.PRE_SIGN_UP, (await PassUntil(castle => castle.CurrentWarLocationId == "")).Phase);
    }

    [Fact]
    public async Task A_fault_in_a_war_hides_no_guild()
    {
        await Tell(_anna, "guild_war/Register");
        _world.Get<SharedStore>().All<WarRecord>().Single().Attacks = null!;
        _world.Get<SharedStore>().All<WarRecord>().Single().Phase = WarPhase.WAR;
        await Assert.ThrowsAnyAsync<Exception>(() => _world.Get<Transactions>().Share(what => _world.Get<WarRenewal>().Renew(what, _anna.State.ClanId, isSomebodyHere: true)));
        Assert.Equal("Owls and Co", _world.Ask<GetGuildMessage.ResponseType>("application/GetGuild", new())!.GuildState!.Name);
    }

    [Fact]
    public void Traps_and_weariness_meet_those_whom_they_mean()
    {
        var (fights, castle) = (_world.Get<WarTeams>(), new GuildWarDetails());
        _world.Get<WarSquads>().Prepare(castle, -10100);
        foreach (var (ability, measure, attackers, defenders) in new (string, Func<CreatureBattleState, float>, float, float)[]
        {
            ("guild_wars_caltrap_p", hero => hero.SpeedGainFactor, .85f, 1),
            ("guild_wars_swamp_p", hero => hero.ManaGainFactor, .75f, 1), ("guild_wars_pitfall_trap", hero => hero.Defense, .7f, 1),
            ("guild_wars_barricade", hero => hero.Defense, 1, 1.3f), ("guild_war_weary_3", hero => hero.TotalAttack, 1, .7f),
        })
        {
            var (plain, changed) = (Fight(), Fight(new BattleSpecialRule { Type = BattleRuleType.CREATURE_MODIFICATION, ModificatorId = ability }));
            Assert.Equal(attackers, measure(changed.HeroTeam.AllCreatures().First()) / measure(plain.HeroTeam.AllCreatures().First()), .05f);
            Assert.Equal(defenders, measure(changed.EnemyTeam.AllCreatures().First()) / measure(plain.EnemyTeam.AllCreatures().First()), .05f);
        }

        IBattlefield Fight(params BattleSpecialRule[] rules)
        {
            var (squad, enemies) = (castle.TeamsCollection.AllItems[0], fights.Attackers(castle.TeamsCollection.AllItems[0]));
            foreach (var enemy in enemies.GetAllCreatures()) enemy.Id = -enemy.Id;
            return _world.Get<SilentBattles>().Fight(fights.Attackers(squad), enemies, rules);
        }
    }
}
