using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Days;
using Thornvale.Server.Maps;
using Thornvale.Server.Players;
using Thornvale.Server.Routes;

namespace Thornvale.Server.Tests;

/// <summary>What each day brings, whoever stays away.</summary>
public sealed class DaysTests : IDisposable
{
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    Gamestate State => _player.State;
    int Gems => State.GameItems.GetAmount("gold");

    void Pass(int hours)
    {
        _player.Time.Pass(TimeSpan.FromHours(hours));
        _player.Request();
    }

    RewardItem? Take(Calendar calendar) =>
        _player.Ask<ClaimCalendarPrizeMessage.Response>("calendar/ClaimPrize", new ClaimCalendarPrizeMessage.Request { CalendarConfigId = calendar.Config.Id })!.Reward;

    [Fact]
    public void A_calendar_waits_for_the_player_and_gives_one_prize_a_day()
    {
        _player.Request();
        var week = State.Calendars.Calendars[0];
        Assert.True(week.IsWeekly());
        Assert.Equal("coin", Take(week)!.Name);
        Assert.Throws<RequestRefused>(() => Take(week));
        Pass(hours: 24);
        Assert.Equal((2, false), (week.Day, week.Claimed));
        Pass(hours: 72); // away
        Assert.Equal("mother-thaw", Take(week)!.Name);
        for (int day = 3; day <= 7; day++)
        {
            Pass(hours: 24);
            Take(week);
        }
        Assert.NotNull(State.DragonCollection.DragonWithConfigId("sunhorn"));
        Pass(hours: 24);
        Assert.Equal((true, true), (week.Completed, week.Claimed));

        var month = State.Calendars.Calendars[1];
        Assert.Equal(1, month.Day); // nothing of it was taken
        for (int day = 1; day <= month.Config.Days.Count; day++)
        {
            Take(month);
            Pass(hours: 24);
        }
        Assert.Equal((1, false), (State.Calendars.Calendars[1].Day, State.Calendars.Calendars[1].Claimed)); // and over again
    }

    [Fact]
    public void A_mission_counts_tells_and_pays_once_until_the_next_morning()
    {
        var player = _player.Request();
        var mission = State.DailyMissions.Missions.Find(mission => mission.Type == "spend_energy")!;
        player.State.OnBoardProgress.UnlockedContents.Add(ContentType.QUEST);
        player.Did("spend_resource", mission.Target, "default_energy");
        _player.Get<Transactions>().Count(player);
        Assert.True(mission.Completed);
        Assert.Equal([NotificationType.DAILY_MISSION, NotificationType.DAILY_MISSION_ACTION],
            State.NotificationCollection.GetNotifications<DailyMissionNotificationDetails>().Values.Select(news => news.Type).Order());

        var before = Gems;
        Assert.Equal("gold", Claim()![0].Name);
        Assert.True(Gems > before);
        Assert.Equal(1, State.DailyMissions.Missions.Find(other => other.MetaMission)!.Counter);
        Assert.Equal(1, State.WeeklyMissions.Missions.Find(other => other.Type == "complete_daily")!.Counter);
        Assert.Empty(State.NotificationCollection.GetNotifications<DailyMissionNotificationDetails>());
        Assert.Throws<RequestRefused>(Claim);
        var forgotten = State.DailyMissions.Missions.Find(other => other.Type == "open_scroll")!;
        forgotten.Counter = forgotten.Target;
        Pass(hours: 24);
        Assert.Single(State.InboxRewardsCollection.AllItems, waiting => waiting.Type == WaitingRewardType.QUESTS);
        Assert.Equal(0, State.DailyMissions.Missions.Sum(other => other.Counter));
        var all = State.DailyMissions.Missions;
        foreach (var other in all.Where(other => !other.MetaMission)) other.Counter = other.Target;
        var waiting = State.InboxRewardsCollection.Keys.Length;
        Pass(hours: 24);
        Assert.Equal(all.Sum(other => other.Prizes.Count), State.InboxRewardsCollection.Keys.Length - waiting); // also for having done them all
        Assert.Equal(1, State.WeeklyMissions.Missions.Find(other => other.Type == "complete_daily")!.Counter);

        List<RewardItem>? Claim() => _player.Ask<ClaimMissionMessage.Response>("dailyMissions/Claim", new ClaimMissionMessage.Request { MissionId = mission.Id })!.Rewards;
    }

    [Fact]
    public void Each_day_has_other_missions_and_none_that_the_player_can_not_do()
    {
        _player.Request().Open([TileTags.UnlockDungeon1]);
        var seen = LookForAWeek();
        Assert.Contains("daily_gift", seen);
        Assert.DoesNotContain("daily_duel", seen);
        Assert.DoesNotContain("daily_below", seen);
        State.NormalRegions.GetRegion("ashen_woods")!.CompletedGrades = 1;
        Assert.Contains("daily_below", LookForAWeek());

        HashSet<string> LookForAWeek()
        {
            HashSet<string> seen = [];
            for (int day = 0; day < 7; day++)
            {
                var today = Ids();
                Assert.Equal(9, today.Count);
                Assert.Contains("daily_energy", today);
                seen.UnionWith(today);
                Pass(hours: 24);
                Assert.NotEqual(today, Ids());
            }
            return seen;
        }

        List<string> Ids() => State.DailyMissions.Missions.ConvertAll(mission => mission.Id);
    }

    [Fact]
    public void Nobody_plays_faster_than_time()
    {
        _player.Request();
        var clock = _player.Get<PlaytimeClock>();
        _player.Time.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(300, clock.Report(_player.Request(), State.PlaytimeRewards.Id, 9999));
        Assert.Equal(300, clock.Report(_player.Request(), State.PlaytimeRewards.Id, 60));
        Assert.Equal(300, clock.Report(_player.Request(), period: 1, 60));
        Assert.Equal("default_energy", clock.Claim(_player.Request(), 1).Prize.Name);
        Assert.Throws<RequestRefused>(() => clock.Claim(_player.Request(), 1));
        Assert.Throws<RequestRefused>(() => clock.Claim(_player.Request(), 2));
        Pass(hours: 24);
        Assert.Equal((0, 0), (State.PlaytimeRewards.SyncedTime, State.PlaytimeRewards.ClaimedRewards.Length));
        Assert.Empty(Waiting());
        _player.Time.Pass(TimeSpan.FromMinutes(5));
        clock.Report(_player.Request(), State.PlaytimeRewards.Id, 244); // he has not told of the last minute
        Pass(hours: 24);
        Assert.Equal(["default_energy"], Waiting());

        IEnumerable<string> Waiting() => State.InboxRewardsCollection.AllItems.Select(waiting => waiting.Item.Name);
    }

    [Fact]
    public void A_calendar_that_was_bought_runs_beside_the_others_and_goes()
    {
        _player.Request();
        State.Commander.Level = 8;
        _player.Request();
        _player.Ask<object>("store/Buy", new StoreBuyMessage.Request { ProductId = "sun_calendar" });
        var calendar = State.Calendars.PromoCalendars.Single();
        Assert.Equal(("offer.sun_calendar.tab", 7), (calendar.NiceName, calendar.Config.Days.Count));
        foreach (var day in calendar.Config.Days)
        {
            Assert.Equal(day.Prize.Name, Take(calendar)!.Name);
            Pass(hours: 24);
        }
        Assert.Empty(State.Calendars.PromoCalendars);
    }
}
