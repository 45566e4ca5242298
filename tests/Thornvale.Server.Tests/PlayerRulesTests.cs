using System.Globalization;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Rules;
using Thornvale.Server.Battles;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>What many routes do to players.</summary>
public sealed class PlayerRulesTests : IDisposable
{
    const string Energy = "default_energy";

    readonly TestPlayer _player = new();

    Gamestate State => _player.State;
    HeroRecords Heroes => _player.Get<HeroRecords>();

    public void Dispose() => _player.Dispose();

    List<RewardItem> Give(string name, int amount = 1) => _player.Get<Prizes>().Give(_player.Request(), [new RewardItem { Name = name, Amount = amount }]);

    [Fact]
    public void A_new_player_can_begin_at_once()
    {
        var team = Assert.Single(State.Teams);
        Assert.Equal(("HEX_MAP", 5), (team.Name, team.GetNonEmptyHeroesIds().Length));
        Assert.Equal(team.DragonId, Assert.Single(State.DragonCollection.AllItems).Id);
        Assert.Equal(team.Power, State.HeroCollection.AllItems.Sum(hero => hero.Power));
        Assert.True(team.Power > 0);
        Assert.Equal(["scroll_bronze", "scroll_silver"], State.NotificationCollection.AllItems.Select(news => Assert.IsType<LootboxNotificationDetails>(news.Details).ScrollId));
        Assert.Equal(10, State.GameItems.GetAmount("scroll_bronze"));
    }

    [Fact]
    public void Portraits_have_a_ground_in_the_hero_s_colour()
    {
        State.HeroCollection.AllItems[0].AppearanceId = "hagar"; // from before portraits had any
        _player.Get<IEnumerable<Renewal>>().OfType<Portraits>().Single().Renew(_player.Request());
        var red = State.SpecialItems.ProfileAvatars.AllItems.Single(portrait => portrait.AvatarName == "hagar");
        Assert.Equal("profile_avatar_red_background", red.BackgroundName);
    }

    [Theory]
    [InlineData("Zoë 愛", true)]
    [InlineData("An\u200Bna", true)]
    [InlineData("<b>Anna", false)]
    [InlineData("\u200B\u3164\u2800\uFE0F", false)]
    [InlineData("Nazim99", true)]
    [InlineData("Mad Minions", true)]
    [InlineData("Mr. Ad-m1in", false)]
    [InlineData("GameServers", false)]
    [InlineData("xxn.a4z_ixx", false)]
    [InlineData("Neonazis", false)]
    [InlineData("OvidioTorres", true)]
    [InlineData("Badminton", true)]
    [InlineData("Superàdmin", false)]
    [InlineData("Modératrice", false)]
    [InlineData("ThornvaleGM", false)]
    public void A_name_is_to_be_seen_and_changes_no_text(string name, bool accepted) =>
        Assert.Equal(accepted, _player.Ask<CommanderValidateNickMessage.Response>("commander/ValidateNick", new CommanderValidateNickMessage.Request { Nick = name })!.Accepted);

    [Fact]
    public void Who_has_no_name_of_his_own_is_called_in_his_language()
    {
        string Speak(string language)
        {
            _player.Ask<object>("application/GetTranslations", new GetTranslationsRequest { Language = language });
            return State.Commander.Nick;
        }
        Assert.Equal(["Wanderer 1", "Странник 1", "Nomade 1", "Wanderer 1"], new[] { "en", "ru", "fr", "en" }.Select(Speak));
        Speak("ru");
        _player.Ask<object>("commander/SetNick", new CommanderSetNickMessage.Request { Nick = "Hanna" });
        Assert.Equal("Hanna", Speak("de"));
    }

    [Fact]
    public void What_a_damaged_language_can_not_say_is_said_in_English()
    {
        var world = RunningServer.Content("") with
        {
            Translations = new(["en", "ru"], language => language == "en" ? new Dictionary<string, string> { ["hello"] = "Well met!" } : throw new InvalidDataException(), () => "1"),
        };
        using var player = new TestPlayer(new(world));
        var texts = player.Ask<GetTranslationsResponse>("application/GetTranslations", new GetTranslationsRequest { Language = "ru" })!.Translations!;
        Assert.Equal(("ru", "Well met!"), (texts.Language, texts.Ids["hello"]));
    }

    [Fact]
    public void What_finds_no_place_waits_in_the_inbox()
    {
        State.HeroCollection.StorageCapacity = [6];
        var given = Give("vulkana", 3);
        Assert.Equal([0, 30, 30], given.Select(prize => prize.SendToInbox.Days));
        Assert.Equal(6, State.HeroCollection.Keys.Length);
        Assert.All(State.InboxRewardsCollection.AllItems, waiting => Assert.Equal(("vulkana", 1), (waiting.Item.Name, waiting.Item.Amount)));
        Assert.Equal(2, State.InboxRewardsCollection.Keys.Length);

        Assert.Contains("vulkana", State.HeroesIndex);
        Assert.Single(State.NotificationCollection.GetNotifications<UnlockedHeroNotificationDetails>());
        Assert.Single(State.NotificationCollection.GetNotifications<NewHeroNotificationDetails>());
    }

    [Fact]
    public void What_is_new_is_marked_until_the_player_has_seen_it()
    {
        Give("vulkana", 2);
        Give("scroll_gold", 2);
        Give("scroll_gold", 1);
        var notices = State.NotificationCollection;
        Assert.Equal(State.HeroCollection.GetCreaturesByConfigId("vulkana").Select(hero => $"{hero.Id}"),
            notices.GetNotifications<HeroListNotificationDetails>().Values.Select(news => news.HeroId));
        Assert.Single(notices.GetNotifications<LootboxNotificationDetails>().Values, news => news.ScrollId == "scroll_gold");
    }

    [Fact]
    public void Chance_decides_what_a_prize_leaves_open()
    {
        var (coins, before) = (State.GameItems.GetAmount("coin"), State.GearCollection.Keys);
        var gear = new PotentialGearSetRewardItem { Name = "gear_chest", Amount = 3, Sets = ["wolf", "oak"], StarsMin = 2, StarsMax = 3, Rarities = [CreatureRarity.EPIC] };
        var given = _player.Get<Prizes>().Give(_player.Request(),
        [
            gear,
            new PotentialRewardItem { Name = "coin", AmountMin = 5, AmountMax = 9 },
            new PotentialChestReward { Name = "chest_rare", PotentialRewards = [new PotentialShardRewardItem { RelatedGameItem = "vulkana", AmountMin = 2, AmountMax = 2 }] },
            new RewardItem { Name = "coin" },
        ]);
        var found = State.GearCollection.AllItems.Where(piece => !before.Contains(piece.Id)).ToArray();
        Assert.Equal(3, found.Length);
        Assert.All(found, piece => Assert.Equal((true, true, 3), (piece.Set is "wolf" or "oak", piece.Stars is 2 or 3, piece.AdditionalStats.Length)));
        Assert.InRange(State.GameItems.GetAmount("coin") - coins, 5, 9);
        Assert.Equal(("vulkana", 2), State.ShardCollection.AllItems.Select(shard => (shard.RelatedGameItem, shard.Amount)).Single());
        Assert.IsType<ShardReward>(Assert.IsType<ChestReward>(given[4]).Rewards.Single());
    }

    [Fact]
    public void A_hero_is_as_strong_as_what_he_wears()
    {
        var id = State.HeroCollection.Keys[0];
        var (attack, power) = (State.HeroCollection.GetItem(id)!.Attack, State.HeroCollection.GetItem(id)!.Power);
        var worn = new[] { "wolf_weapon", "wolf_helmet" }.Select(piece => State.GearCollection.GetItem(((GearRewardItem)Give(piece)[0]).LinkedGearId)!).ToArray();
        var hero = Heroes.Change(_player.Request(), id, hero =>
        {
            hero.Awakening = 1;
            foreach (var gear in worn)
            {
                var equipment = hero.Equipment;
                equipment.Equip(gear.SlotType, gear.Id);
                hero.Equipment = equipment;
            }
        });
        Assert.Equal(["wolf"], hero.ActiveSets);
        Assert.Equal((int)Math.Round(attack * 0.04), hero.AwakeningStats.Attack);
        Assert.True(hero.EquipmentStats.Attack >= worn[0].MainStat.Value + (int)(attack * 0.15));
        Assert.Equal(attack, hero.BaseAttack());
        Assert.True(hero.Power > power);
        Assert.Equal(State.HeroCollection.AllItems.Sum(other => other.Power), State.Teams.First().Power);

        var (level, attackWithout, increase) = (hero.Level, hero.BaseAttack(), hero.StatsIncrease.AttackIncrease);
        var learned = Heroes.Learn(_player.Request(), id, int.MaxValue / 2);
        Assert.Equal(attackWithout + increase * (learned.Level - level), learned.BaseAttack(), 1f);
        Assert.Equal((10 * learned.Ascension, 0), (learned.Level, learned.Experience));
    }

    [Fact]
    public void A_storage_takes_no_more_heroes_than_it_has_room_for()
    {
        State.HeroCollection.StorageCapacity = [6, 2];
        var heroes = State.HeroCollection.Keys;
        Refused(ServerError.LIMIT_REACHED, "heroStorage/Insert", new MoveHeroesToStorageMessage.Request { StorageIndex = 1, CreatureIds = [.. heroes.Take(3)] });
        Refused(ServerError.NOT_FOUND, "heroStorage/Insert", new MoveHeroesToStorageMessage.Request { StorageIndex = 2, CreatureIds = [heroes[0]] });
        Refused(ServerError.NOT_FOUND, "heroStorage/Insert", new MoveHeroesToStorageMessage.Request { StorageIndex = 1, CreatureIds = [heroes[0], 99] });
        Ask("heroStorage/Insert", new MoveHeroesToStorageMessage.Request { StorageIndex = 1, CreatureIds = [heroes[0], heroes[1], heroes[1]] });
        Ask("heroStorage/Remove", new RemoveHeroesFromStorageMessage.Request { CreatureIds = [heroes[0]] });
        Assert.Equal([heroes[1]], State.HeroCollection.GetCreatures(1).Select(hero => hero.Id));

        void Ask(string route, object request) => _player.Ask<object>(route, request);
        void Refused(ServerError error, string route, object request) => Assert.Equal(error, _player.Refused(route, request));
    }

    [Fact]
    public void Heroes_follow_a_new_world()
    {
        var hero = State.HeroCollection.AllItems.First();
        var power = hero.Power;
        hero.Power = 1;
        var request = _player.Request();
        Assert.Equal(power, hero.Power);
        Assert.True(request.Acts);
        Assert.False(_player.Request().Acts);
    }

    [Fact]
    public void Energy_is_spent_refills_and_makes_the_player_rise()
    {
        var request = _player.Request();
        var gems = State.GameItems.GetAmount("gold");
        _player.Get<Purse>().Pay(request, Energy, 16);
        Assert.Equal((2, 1), (State.Commander.Level, State.Commander.Experience));
        Assert.Equal((50 - 16 + 15, gems + 20), (State.GameItems.GetAmount(Energy), State.GameItems.GetAmount("gold")));
        Assert.Single(State.NotificationCollection.GetNotifications<PlayerLevelUpNotificationDetails>());
        Assert.Equal(ServerError.NOT_ENOUGH_RESOURCES, Assert.Throws<RequestRefused>(() => _player.Get<Purse>().Pay(request, new Price(1000, Energy))).Error);

        _player.Time.Pass(TimeSpan.FromMinutes(9));
        _player.Request();
        Assert.Equal(49, State.GameItems.GetAmount(Energy));
        _player.Time.Pass(TimeSpan.FromDays(1));
        _player.Request();
        Assert.Equal(120, State.GameItems.GetAmount(Energy));
        Purse.Take(_player.Request(), Energy, 20); // after hours with all of it
        _player.Request();
        Assert.Equal(100, State.GameItems.GetAmount(Energy));
    }

    [Fact]
    public void Boosts_add_up_to_a_limit_and_end()
    {
        void Get(string item, int amount) => _player.Get<Prizes>().Give(_player.Request(), [new RewardItem { Name = item, Amount = amount }]);
        double Days() => (State.Commander.XpItemBoost!.Time - _player.Get<GameClock>().Now) / TimeSpan.FromDays(1).TotalSeconds;

        Get("boost_1d", 1);
        Get("boost_3d", 2);
        Assert.Equal((25, 7), (State.Commander.XpItemBoost!.XpBonusPercent, Days()));
        Get("boost_7d", 100);
        Assert.Equal(30, Days());
        _player.Time.Pass(TimeSpan.FromDays(30));
        _player.Request();
        Assert.False(State.Commander.XpItemBoost!.Active);
        Get("boost_1d", 1);
        Assert.Equal((true, 1), (State.Commander.XpItemBoost!.Active, Days()));
    }

    [Theory]
    [InlineData("2030-05-06T03:59:59+02:00", "2030-05-05")]
    [InlineData("2030-05-06T04:00:00+02:00", "2030-05-06")]
    public void A_day_begins_at_four(string time, string day) =>
        Assert.Equal(DateOnly.Parse(day, CultureInfo.InvariantCulture), _player.Get<GameClock>().DayOf(DateTimeOffset.Parse(time).ToUnixTimeSeconds()));

    [Theory]
    [InlineData("2030-05-06T03:59:59+02:00", "04-29 05-06", "05-01 06-01", "05-04 05-06")] // a Monday that has not begun
    [InlineData("2030-05-06T04:00:00+02:00", "05-06 05-13", "05-01 06-01", "05-11 05-13")]
    [InlineData("2030-06-01T03:00:00+02:00", "05-27 06-03", "05-01 06-01", "06-01 06-03")]
    [InlineData("2030-12-29T12:00:00+02:00", "12-23 12-30", "12-01 01-01", "12-28 12-30")]
    public void Weeks_months_and_weekends_begin_and_end_with_a_day(string time, string week, string month, string weekend)
    {
        var (clock, now) = (_player.Get<GameClock>(), DateTimeOffset.Parse(time).ToUnixTimeSeconds());
        Assert.Equal([week, month, weekend], ((Period[])[clock.Week(now), clock.Month(now), clock.Weekdays(now, DayOfWeek.Saturday, 2)])
            .Select(period => string.Create(CultureInfo.InvariantCulture, $"{period.First:MM-dd} {clock.DayOf(period.End):MM-dd}")));
        Assert.Equal(clock.Week(now).End, clock.Week(clock.Week(now).End).Start);
    }

    [Fact]
    public async Task A_players_first_day_is_remembered()
    {
        _player.Time.Pass(TimeSpan.FromDays(9));
        _player.Player.Lock.Release();
        await _player.Get<PlayerStore>().Leave(_player.Player.Id);
        var back = new PlayerRequest(await _player.Get<PlayerStore>().Take(_player.Player.Id), new(), _player.Get<GameClock>().Now);
        Assert.Equal(new(2030, 5, 6), back.FirstDay(_player.Get<GameClock>()));
    }

    [Fact]
    public void A_clock_that_was_wrong_takes_nothing_away()
    {
        var year = TimeSpan.FromDays(365);
        _player.Time.Pass(year);
        var late = _player.Get<GameClock>().Now;
        _player.Request();
        _player.Time.Pass(-year);
        Assert.InRange(_player.Get<GameClock>().Now, late, late + 60);

        var now = _player.Time.GetUtcNow().ToUnixTimeSeconds(); // the server starts again
        _player.State.GameItems.First(item => item.Name == SpeedTickets.Item).Amount = 0;
        var request = new PlayerRequest(_player.Player, _player.Get<GameWorld>().Config, now);
        foreach (var renewal in (Renewal[])[new Refills(_player.Get<GameWorld>()), new Supplies(_player.Get<GameWorld>(), new(_player.Time, _player.Get<Storage.Database>()))])
            renewal.Renew(request);
        Assert.All(_player.State.Regenerators, timer => Assert.InRange(timer.LastUsedTimestamp, 0, now));
        Assert.NotEqual(0, _player.State.GameItems.GetAmount(SpeedTickets.Item));
    }

    [Fact]
    public async Task Tomorrow_comes_when_it_is_called()
    {
        var clock = _player.Get<GameClock>();
        await clock.GoToTomorrow();
        Assert.Equal(DateTimeOffset.Parse("2030-05-07T04:00:00+02:00"), DateTimeOffset.FromUnixTimeSeconds(clock.Now));
        Assert.Equal(clock.Now, new GameClock(_player.Time, _player.Get<Storage.Database>()).Now);
    }
}
