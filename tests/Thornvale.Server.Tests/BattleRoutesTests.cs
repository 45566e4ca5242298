using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Battles;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;
using Thornvale.Server.Quests;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>A new player fights the first battles of the real world, with the real engine.</summary>
public sealed class BattleRoutesTests : IDisposable
{
    const string Energy = "default_energy", Home = "silverhorn";
    static readonly SampleWorld World = SampleWorld.Load();

    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    Gamestate State => _player.State;
    int Has(string item) => State.GameItems.GetAmount(item);
    void Give(string item, int amount) => _player.Get<Prizes>().Give(_player.Request(), [new RewardItem { Name = item, Amount = amount }]);

    void Ask(string route, object request) => _player.Ask<object>(route, request);

    StartBattleMessage.Response Start(Action<StartBattleMessage.Request>? change = null)
    {
        var request = new StartBattleMessage.Request
        {
            Heroes = [.. State.HeroCollection.Keys], LeaderId = -1, DragonId = State.DragonCollection.Keys[0],
            HexMapId = Home, HexTileName = "silverhorn_1", Difficulty = Difficulty.NORMAL,
        };
        change?.Invoke(request);
        return _player.Ask<StartBattleMessage.Response>("battle/Start", request)!;
    }

    /// <summary>Everything that a client reports of a battle that it has fought to the end.</summary>
    FinishBattleMessage.Request Fight(StartBattleMessage.Response start, int seconds = 60)
    {
        var battle = World.Battlefields.Create().WithRandom(new BattleRandom(1)).Configure(BattleType.HEX_MAP, new() { AutoPlay = true, AutoPlayHeroesOptimalMoveChance = 1 })
            .WithHeroes([.. State.HeroCollection.AllItems], leaderSlot: -1, []).WithEnemies(start.Creatures, []).BuildAndSetup([], reviveAllowed: false);
        while (!battle.IsFinished) battle.Process();
        Assert.Equal(BattleStatus.WON, battle.BattleStatus);
        _player.Time.Pass(TimeSpan.FromSeconds(seconds));
        return new FinishBattleMessage.Request
        {
            BattleResult = battle.BattleStatus, TimeElapsed = seconds, Turns = battle.TurnIndex, SurvivedHeroes = BattleStatsHelper.GetSurvivedHeroes(battle.Stats),
        }.Report(start.BattleId, battle.Stats);
    }

    FinishBattleMessage.Response Finish(FinishBattleMessage.Request request) => _player.Ask<FinishBattleMessage.Response>("battle/Finish", request)!;

    [Fact]
    public void A_victory_pays_once_and_opens_the_way()
    {
        var (energy, coins) = (Has(Energy), Has("coin"));
        var finish = Fight(Start(), seconds: 300); // who thinks long loses no star
        Assert.Equal(energy - 4, Has(Energy));

        var reply = Finish(finish);
        Assert.Equal((3, BattleTime.Of(finish.Turns), 0), (reply.Stars, reply.BattleTime, reply.SavedTime));
        Assert.Equal(coins + reply.Prizes[0].Amount, Has("coin"));
        Assert.All(reply.HeroChanges, change => Assert.Equal(69, change.ExperienceGained));
        Assert.Equal(3, _player.Get<MapProgress>().Enter(_player.Request(), Home, Difficulty.NORMAL).Past.Deeds["silverhorn_1"].Stars);

        Assert.Equal(ModelJson.Write(reply), ModelJson.Write(Finish(finish)));
        Assert.Equal(coins + reply.Prizes[0].Amount, Has("coin"));

        var second = Finish(Fight(Start()));
        Assert.Equal(reply.BattleTime, second.SavedTime);
        Assert.All(second.HeroChanges, change => Assert.Equal((2, 44, 0, 2),
            (change.LevelBefore, change.ExperienceBefore, change.LevelGained, State.HeroCollection.GetItem(change.HeroId)!.Level)));
    }

    [Fact]
    public void Only_what_the_players_own_side_does_counts_for_his_quests()
    {
        var (fight, player) = (new FinishBattleMessage.Request { BattleId = Start().BattleId }, _player.Request());
        foreach (var (id, damage, healed) in ((int, float, float)[])
            [(State.HeroCollection.Keys[0], 40, 5), (TeamCommander.PLAYER_COMMANDER_ID, 2, 0), (Booster.BOOSTER_ID, 0, 3), (-1, 900, 300), (TeamCommander.ENEMY_COMMANDER_ID, 70, 0)])
            fight.CreaturesFightData.Add(new() { HeroId = id, DealtDamage = damage, Healed = healed });
        _player.Get<BattleRecords>().Finish(player, fight, BattleStatus.LOSS, [BattleType.HEX_MAP], _ => new FinishBattleMessage.Response());
        Assert.Equal([42, 8], new[] { "deal_damage", "heal_damage" }.Select(what => QuestCount.Of(player, new() { Type = what })));
    }

    [Fact]
    public void Only_those_who_can_still_learn_gain_experience()
    {
        var master = State.HeroCollection.Keys[0];
        _player.Get<HeroRecords>().Learn(_player.Request(), master, int.MaxValue / 2);
        Assert.All(Finish(Fight(Start())).HeroChanges, change => Assert.Equal(change.HeroId == master ? 0 : 69, change.ExperienceGained));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    [InlineData(true, 0, Difficulty.HARD)]
    public void The_first_king_leaves_a_scroll_and_a_good_weapon_once(bool isFirst, int scrolls, Difficulty difficulty = Difficulty.NORMAL)
    {
        var place = new OpenBattle { MapId = Home, HexName = "silverhorn_5" };
        var prizes = _player.Get<Spoils>().Give(_player.Request(), place, World.Config.BattleActionsConfig.GetBattleActionConfig("battle01.5", difficulty)!, isFirst);
        Assert.Equal(scrolls, prizes.Count(prize => prize.Name == "scroll_silver"));
        Assert.Equal(scrolls, prizes.Count(prize => prize is GearRewardItem { Name: "wolf_weapon", Rarity: CreatureRarity.RARE, Stars: 2 }));
    }

    [Fact]
    public void A_boss_leaves_his_portrait_and_good_gear_on_each_difficulty()
    {
        AvatarRewardItem? Beat(Difficulty difficulty, bool isFirst = true)
        {
            var place = new OpenBattle { MapId = Home, HexName = "silverhorn_7" };
            var prizes = _player.Get<Spoils>().Give(_player.Request(), place, World.Config.BattleActionsConfig.GetBattleActionConfig("battle01.7", difficulty)!, isFirst);
            Assert.Equal(isFirst, prizes.Exists(prize => prize is GearRewardItem { Rarity: CreatureRarity.EPIC }) && prizes.Exists(prize => prize.Name == "scroll_astral"));
            return prizes.OfType<AvatarRewardItem>().SingleOrDefault();
        }
        var grounds = new[] { Beat(Difficulty.NORMAL), Beat(Difficulty.HARD) }.Select(portrait => State.SpecialItems.FindByAvatarId(portrait!.LinkedAvatarId)!.BackgroundName);
        Assert.Equal(2, grounds.Distinct().Count());
        Assert.Null(Beat(Difficulty.HARD, isFirst: false));
    }

    [Fact]
    public void Who_beats_a_player_gets_weaker_with_each_day_until_he_is_beaten()
    {
        double Health(int days)
        {
            _player.Time.Pass(TimeSpan.FromDays(days));
            var enemy = Start().Creatures[^1][0];
            var health = Math.Round((double)enemy.StartHealth / enemy.Health, 1);
            var told = _player.Get<MapProgress>().Look(_player.Request(), Home, Difficulty.NORMAL).GetTileState("silverhorn_1")!.EnemyHealth;
            Assert.Equal(health, told, .01);
            return health;
        }

        Assert.Equal(1, Health(days: 3));
        Finish(new() { BattleId = Start().BattleId, BattleResult = BattleStatus.LOSS });
        Assert.Equal([1, .9, .7, .3], new[] { 0, 1, 2, 30 }.Select(Health));
        Finish(Fight(Start()));
        Assert.Equal(1, Health(days: 1));
    }

    [Fact]
    public void The_same_battle_started_again_costs_nothing_and_any_other_start_ends_it()
    {
        var first = Start();
        var energy = Has(Energy);
        var again = Start(request => request.Heroes.RemoveAt(0));
        Assert.Equal((first.BattleId, energy), (again.BattleId, Has(Energy)));
        Assert.Throws<RequestRefused>(() => Finish(Fight(again))); // with one who stayed at home

        Ask("battle/FinishCurrent", new());
        Assert.NotEqual(first.BattleId, Start().BattleId);
        Assert.Equal(energy - 4, Has(Energy));
    }

    [Fact]
    public void Who_closes_the_program_in_a_battle_gets_his_energy_back_once_a_day()
    {
        var first = Start();
        var energy = Has(Energy);
        Ask("battle/FinishCurrent", new());
        Assert.Equal((Energy, 4), (Assert.Single(State.InboxRewardsCollection.AllItems).Item.Name, State.InboxRewardsCollection.AllItems[0].Item.Amount));
        Assert.NotEqual(first.BattleId, Start().BattleId);
        Assert.Equal(energy - 4, Has(Energy));
        Assert.Equal(0, State.Commander.Experience); // nobody rises by energy that he has still
        Finish(Fight(Start()));
        Assert.Equal(4, State.Commander.Experience);
        Ask("battle/FinishCurrent", new());
        Assert.Single(State.InboxRewardsCollection.AllItems);
        foreach (var (days, gifts) in ((int, int)[])[(0, 1), (1, 2)])
        {
            _player.Time.Pass(TimeSpan.FromDays(days));
            Start();
            Assert.Equal(days > 0, _player.Ask<FinishCurrentBattleMessage.Response>("battle/FinishCurrent", new())!.IsPaidBack);
            Assert.Equal(gifts, State.InboxRewardsCollection.AllItems.Count(gift => gift.Item.Name == Energy));
        }
    }

    [Fact]
    public void The_team_that_has_fought_waits_for_the_next_battle()
    {
        State.Teams.SetTeams([.. State.Teams, new() { Name = Team.NameFor(BattleType.HEX_MAP), IndexPerType = 1 }]);
        List<int> fighters = [];
        Start(request => (request.LastUsedTeamId, fighters) = (1, request.Heroes = request.Heroes[1..]));
        Assert.Equal(1, State.Teams.Single(team => team.IsUsedLast).IndexPerType);
        Assert.Equal(fighters, State.HeroCollection.AllItems.Where(hero => hero.LastUsed > 0).Select(hero => hero.Id));
    }

    [Fact]
    public void Nobody_wins_by_words_alone()
    {
        var start = Start();
        var honest = Fight(start);
        honest.TimeElapsed = 90;
        Assert.Throws<RequestRefused>(() => Finish(honest));
        honest.TimeElapsed = int.MaxValue;
        Assert.Throws<RequestRefused>(() => Finish(honest));
        honest.TimeElapsed = 60;
        honest.KilledEnemies[honest.KilledEnemies.Keys.First()]--;
        Assert.Throws<RequestRefused>(() => Finish(honest));

        honest.BattleResult = BattleStatus.LOSS;
        var coins = Has("coin");
        var reply = Finish(honest);
        Assert.Equal((0, 0, coins), (reply.Stars, reply.Prizes.Count, Has("coin")));
        Assert.All(reply.HeroChanges, change => Assert.Equal((1, 0), (change.LevelBefore, change.ExperienceGained)));
    }

    public static TheoryData<Action<StartBattleMessage.Request>> Unfit => new(
        request => request.Heroes.Clear(),
        request => request.Heroes.Add(4711),
        request => request.Heroes[0] = request.Heroes[1],
        request => request.LeaderId = 4711,
        request => request.DragonId = 0,
        request => request.BoosterIds = ["healing_potion", "healing_potion"],
        request => request.BoosterIds = ["rage_potion"],
        request => request.HexTileName = "silverhorn_7",
        request => request.HexMapId = "naporia",
        request => request.BattleType = BattleType.DUNGEON,
        request => request.IsSpeedBattle = true,
        request => request.IsMultiBattle = true);

    [Theory, MemberData(nameof(Unfit), DisableDiscoveryEnumeration = true)]
    public void What_is_not_allowed_starts_no_battle(Action<StartBattleMessage.Request> change)
    {
        var energy = Has(Energy);
        Assert.Throws<RequestRefused>(() => Start(change));
        Assert.Equal(energy, Has(Energy));
    }

    [Fact]
    public void Quick_battles_cost_a_ticket_and_set_no_record()
    {
        var record = Finish(Fight(Start())).BattleTime;
        _player.Request().Change(s => s.GameItems).Add("speedbattle_ticket", 1 - Has("speedbattle_ticket"));
        var quick = Fight(Start(request => request.IsSpeedBattle = true), seconds: 2);
        quick.TimeElapsed = int.MaxValue;
        Assert.NotEmpty(Finish(quick).Prizes);
        Assert.Equal(0, Has("speedbattle_ticket"));
        Assert.Equal(record, _player.Get<MapProgress>().Enter(_player.Request(), Home, Difficulty.NORMAL).Past.Deeds["silverhorn_1"].BattleTime);
        Assert.Throws<RequestRefused>(() => Start(request => request.IsSpeedBattle = true));
        _player.Time.Pass(TimeSpan.FromDays(1));
        _player.Request();
        Assert.Equal(20, Has("speedbattle_ticket"));
    }

    [Fact]
    public void Boosters_and_a_second_life_are_paid_when_they_are_used()
    {
        var battle = Start(request => request.BoosterIds = ["healing_potion"]);
        var (potions, gems) = (Has("healing_potion"), Has("gold"));
        Ask("battle/BoosterUsed", new BoosterUsedMessage.Request { BattleId = battle.BattleId, Booster = "healing_potion" });
        Ask("battle/Revive", new ReviveMessage.Request { BattleId = battle.BattleId });
        Assert.Throws<RequestRefused>(() => Ask("battle/Revive", new ReviveMessage.Request { BattleId = battle.BattleId }));
        Assert.Equal((potions - 1, gems - 20), (Has("healing_potion"), Has("gold")));
    }

    [Fact]
    public void Run_of_the_mill_gear_is_sold_at_once_for_those_who_ask()
    {
        Finish(Fight(Start()));
        int owned = State.GearCollection.Keys.Length;
        Give("multibattle_ticket", 1);
        Give(Energy, 1000);
        var stars = Enumerable.Range(1, 6).ToList();
        for (var battles = 0; battles < 100; battles++)
        {
            var prizes = Finish(Fight(Start(request =>
            {
                request.IsMultiBattle = true;
                request.GearAutoSellRules = Enum.GetValues<Core.Model.Config.CreatureRarity>().ToDictionary(rarity => rarity, _ => stars);
            }), seconds: 1)).Prizes;
            if (prizes.OfType<GearRewardItem>().FirstOrDefault() is not { } gear) continue;
            Assert.Equal(RewardStatus.SOLD, gear.Status);
            Assert.Equal(owned, State.GearCollection.Keys.Length);
            return;
        }
        Assert.Fail("A hundred battles without a find.");
    }
}
