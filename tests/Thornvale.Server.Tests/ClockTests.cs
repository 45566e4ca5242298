using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Guilds;
using Thornvale.Server.Offers;
using Thornvale.Server.Players;
using Thornvale.Server.World;

namespace Thornvale.Server.Tests;

/// <summary>The computer's clock was a year ahead while somebody played. Then it was set right, and the server started again.</summary>
public sealed class ClockTests : IDisposable
{
    static readonly TimeSpan Year = TimeSpan.FromDays(365), Month = TimeSpan.FromDays(31);
    readonly TestPlayer _anna = new();

    Gamestate State => _anna.State;

    public void Dispose() => _anna.Dispose();

    Task Act(Action<PlayerRequest> action) => _anna.Act(action);

    async Task SetRight()
    {
        _anna.Time.Pass(-Year);
        await _anna.Restart();
        await Act(_ => { });
    }

    /// <summary>What he has done and had of his calendars, missions and events.</summary>
    string Progress => string.Join(' ', [.. State.Calendars.Calendars.Select(calendar => $"{calendar.Day}{calendar.Claimed}"),
        .. ((MissionsSet[])[State.DailyMissions, State.WeeklyMissions, State.MonthlyMissions]).Select(set => set.Missions[^1])
            .Select(mission => $"{mission.Id}:{mission.Counter}/{mission.Target}"),
        .. State.EventsCollection.AllItems.Where(running => running.CurrentPoints > 0).Select(running => $"{running.Data.EventId}:{running.CurrentPoints}").Order()]);

    /// <summary>What else there is once in a time.</summary>
    string Limits =>
        $"{State.PlaytimeRewards.ClaimedRewards.Length} {State.Markets.AllItems.Count(market => market.Slots[0].ItemBought)} "
        + State.ActiveCrmPromotions.Count(promotion => promotion.PromotionSeriesId == "daily_present");

    /// <summary>He does a little of everything.</summary>
    async Task Play()
    {
        await Act(player => player.Change(s => s.Commander).Level = 6);
        await Act(player =>
        {
            player.Change(s => s.PlaytimeRewards).ClaimedRewards = [1];
            foreach (var market in State.Markets.Keys) player.ChangeItem(s => s.Markets, market).Slots[0].ItemBought = true;
            foreach (var missions in (MissionsSet[])[player.Change(s => s.DailyMissions), player.Change(s => s.WeeklyMissions), player.Change(s => s.MonthlyMissions)])
                missions.Missions[^1].Counter = 1;
            foreach (var running in State.EventsCollection.AllItems.Where(running => running.State.Status == EventState.EventCurrentState.STARTED))
                player.ChangeItem(s => s.EventsCollection, running.Id).CurrentPoints = 3;
            foreach (var calendar in State.Calendars.Calendars) _anna.Get<Calendars>().Claim(player, calendar.Config.Id);
        });
    }

    [Theory]
    [InlineData(12)]
    [InlineData(19)]
    [InlineData(3)]
    public async Task A_journey_brings_no_new_day(int hour)
    {
        _anna.Time.Pass(TimeSpan.FromHours((hour + 12) % 24));
        _anna.Time.Zone = 0;
        await Act(_ => { });
        _anna.Time.Zone = 9;
        await Play();
        var today = Progress + Limits;
        foreach (var zone in (int[])[0, -5, 0, 13, -11])
        {
            _anna.Time.Zone = zone;
            await Act(_ => { });
            Assert.Equal(today, Progress + Limits);
        }
        _anna.Time.Pass(TimeSpan.FromDays(1));
        await Act(_ => { });
        Assert.All(State.Calendars.Calendars, calendar => Assert.Equal((2, false), (calendar.Day, calendar.Claimed)));
        Assert.Equal(0, State.DailyMissions.Missions[^1].Counter);
    }

    [Fact]
    public async Task The_longer_day_when_summer_time_ends_asks_for_no_more()
    {
        TimeZoneInfo.TransitionTime At(int month, int day) => TimeZoneInfo.TransitionTime.CreateFixedDateRule(new(1, 1, 1, 3, 0, 0), month, day);
        _anna.Time.Summers = [TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), At(3, 1), At(5, 8))];
        _anna.Time.Pass(TimeSpan.FromHours(13.5)); // half past four in the morning
        await Act(_ => { });
        var usual = _anna.Get<GameWorld>().Missions.Daily.Missions.ToDictionary(mission => mission.Id, mission => mission.Target);
        Assert.All(State.DailyMissions.Missions.Skip(1), mission => Assert.Equal(usual[mission.Id], mission.Target));
    }

    [Theory]
    [InlineData(40)]
    [InlineData(-9000)] // the clock's battery is empty
    public async Task A_day_with_a_wrong_clock_costs_nothing_and_brings_no_second_prize(int days)
    {
        _anna.Time.Pass(TimeSpan.FromDays(19)); // late in the month, which asks for less then
        await Play();
        Assert.InRange(State.MonthlyMissions.Missions[^1].Target, 1, 10);
        var today = Progress;
        foreach (var plays in (bool[])[false, true])
        {
            _anna.Time.Pass(TimeSpan.FromDays(days));
            await _anna.Restart();
            if (plays) await Play();
            else await Act(_ => { });
            _anna.Time.Pass(TimeSpan.FromDays(-days));
            await _anna.Restart();
            await Act(_ => { });
            if (!plays) Assert.Equal(today, Progress);
        }
        Assert.All(State.Calendars.Calendars, calendar => Assert.True(calendar.Claimed));
    }

    [Fact]
    public async Task Nothing_waits_for_a_day_that_only_a_wrong_clock_has_seen()
    {
        var hero = new ShareHeroOnChatMessage.Request { ChannelType = "global", ChannelLanguage = "en", ChannelId = 2, HeroId = State.HeroCollection.Keys[0] };
        var team = new SetSparringTeamMessage.Request
        {
            ChannelType = "global", Language = "en", Channel = 2, Heroes = [hero.HeroId, -1, -1, -1, -1], DragonId = State.DragonCollection.Keys[0],
        };
        await Act(player =>
        {
            player.Change(s => s.Commander).Level = 6;
            player.Change(s => s.OnBoardProgress).UnlockedContents.Add(ContentType.DRAGONS);
        });

        _anna.Time.Pass(Year);
        await Act(player => Assert.True(_anna.Get<Theatre>().Reward(player, "theatre")));
        await Act(player =>
        {
            var mission = State.DragonsTavern.Missions[0].Id;
            Assert.True(_anna.Get<TavernKeeper>()
                .Start(player, mission, State.HeroCollection.Keys[..player.Config.DragonsTavernMissionsConfig.GetConfig(mission)!.RequiredHeroesCount]));
        });
        await _anna.Tell("chat/ShareHero", hero);
        await _anna.Tell("sparring/SetTeam", team);
        await SetRight();

        var now = _anna.Request().Now;
        Assert.Equal(["stardust_red"], State.NormalRegions.Where(region => region.StartTimestamp > 0 && region.IsOpened(now)).Select(region => region.Config));
        Assert.All(State.EventsCollection.AllItems, running => Assert.InRange(running.Data.EndTimestamp, now, now + Month.TotalSeconds));
        Assert.Single(State.ActiveCrmPromotions, promotion => promotion.PromotionSeriesId == "daily_present");
        Assert.All(State.ActiveCrmPromotions.GetPackages(), package => Assert.InRange(package.Limits!.EndTimestamp, now, now + Month.TotalSeconds));
        Assert.All(State.DragonsTavern.Missions, mission => Assert.True(mission.EndTimestamp < now + Month.TotalSeconds));
        Assert.True(_anna.Get<Theatre>().Reward(_anna.Request(), "theatre"));
        await _anna.Tell("chat/ShareHero", hero);
        await _anna.Tell("sparring/SetTeam", team);
    }

    [Fact]
    public async Task A_subscription_is_over_when_its_days_are()
    {
        await _anna.Tell("store/Buy", new StoreBuyMessage.Request { ProductId = "prime_silver" });
        await _anna.Tell("store/EndSubscription", new StoreEndSubscriptionMessage.Request { ProductId = "prime_silver" });
        var end = State.Commander.VipBoost!.Time;
        _anna.Time.Pass(Year);
        await Act(_ => Assert.False(State.Commander.VipBoost!.Active));
        await SetRight();
        var prime = State.Commander.VipBoost!;
        Assert.Equal((SubscriptionStatus.CANCELLED, true, end, 0), (State.Subscriptions.GetStatus("prime_silver"), prime.Active, prime.Time, prime.AdditionalHeroSlotsBonus));
    }

    [Fact]
    public async Task The_days_and_wars_of_a_guild_go_on()
    {
        _anna.Time.Pass(Year);
        var open = _anna.Ask<BestPotentialGuildsMessage.Response>("guild/BestPotentialGuilds", new { })!.PotentialGuilds[0].Guild!;
        await _anna.Tell("guild/Join", new GuildJoinRequest { ClanId = open.Id });
        GuildDetails guild = null!;
        async Task Look()
        {
            await _anna.Tell("application/GetGuild", new { });
            await Act(player => guild = _anna.Get<GuildBook>().Mine(player).Details);
        }
        for (var hour = 0; hour < 3 && guild?.WarData.IsSigned != true; hour++)
        {
            await Look();
            _anna.Time.Pass(TimeSpan.FromHours(1));
        }
        Assert.True(guild!.WarData.IsSigned);
        var titan = guild.RaidBoss!.Id;

        await SetRight();
        await Look();
        var (now, tonight) = (_anna.Get<GameClock>().Now, _anna.Get<GameClock>().Tomorrow);
        Assert.Equal((titan, tonight, tonight), (guild.RaidBoss!.Id, guild.RaidBoss.EndTimestamp, guild.CheckInRewards.NextRewardTimestamp));
        Assert.InRange(guild.WarData.CurrentPhaseEndTimestamp, now, tonight);
        _anna.Time.Pass(TimeSpan.FromDays(1));
        await Look();
        Assert.Equal(titan + 1, guild.RaidBoss!.Id);
    }
}
