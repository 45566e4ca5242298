using Thornvale.Server.Quests;

namespace Thornvale.Server.Days;

/// <summary>The missions of each day, week and month: they begin anew together. What was earned and not taken waits in the inbox.</summary>
public sealed class Missions(GameWorld world, GameClock clock, DayPay pay, Prizes prizes)
{
    /// <summary>The dot that stays until the prize is taken, and the banner that slides in.</summary>
    static readonly Dictionary<string, (NotificationType Dot, NotificationType Banner)> Notices = new()
    {
        ["daily"] = (NotificationType.DAILY_MISSION, NotificationType.DAILY_MISSION_ACTION),
        ["weekly"] = (NotificationType.WEEKLY_MISSION, NotificationType.WEEKLY_MISSION_ACTION),
        ["monthly"] = (NotificationType.MONTHLY_MISSION, NotificationType.MONTHLY_MISSION_ACTION),
    };

    public void Renew(PlayerRequest player)
    {
        Renew(player, player.State.DailyMissions, nameof(Gamestate.DailyMissions), world.Missions.Daily, clock.Day);
        Renew(player, player.State.WeeklyMissions, nameof(Gamestate.WeeklyMissions), world.Missions.Weekly, clock.Week);
        Renew(player, player.State.MonthlyMissions, nameof(Gamestate.MonthlyMissions), world.Missions.Monthly, clock.Month);
    }

    public void Count(PlayerRequest player)
    {
        foreach (var (set, name) in Sets(player.State))
            foreach (var mission in set.Missions.Where(mission => !mission.Claimed))
            {
                var counter = mission.MetaMission
                    ? set.Missions.Count(other => other.Claimed) : QuestCount.Advance(player, QuestOf(mission), mission.Counter, mission.Target);
                if (counter != mission.Counter)
                {
                    player.Change(name);
                    mission.Counter = counter;
                }
                if (mission.Completed) Announce(player, mission);
            }
    }

    /// <returns>What the player has received.</returns>
    public List<RewardItem> Claim(PlayerRequest player, string missionId)
    {
        var (set, name) = Sets(player.State).FirstOrDefault(set => set.Missions.Missions.Exists(mission => mission.Id == missionId));
        var mission = set?.Missions.Find(mission => mission.Id == missionId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "This mission is over.");
        if (mission.Claimed || !mission.Completed)
            throw new RequestRefused(ServerError.NOT_ALLOWED, mission.Claimed ? "You have had this prize." : "This mission is not done yet.");
        player.Change(name);
        mission.Claimed = true;
        Withdraw(player, missionId);
        if (set == player.State.DailyMissions && !mission.MetaMission) player.Did("complete_mission", to: missionId);
        return prizes.Give(player, mission.Prizes, WaitingRewardType.QUESTS);
    }

    void Renew(PlayerRequest player, MissionsSet set, string name, MissionsPlan.Group plan, Func<long, Period> period)
    {
        if (GameClock.IsAhead(set.ResetTimestamp, player.Now, period) || plan.Missions.Count == 0) return;
        player.Change(name);
        foreach (var mission in set.Missions)
        {
            // Whoever has done them all need not have taken each prize.
            if (!mission.Claimed && (mission.MetaMission ? set.Missions.Count(other => !other.MetaMission && other.Completed) >= mission.Target : mission.Completed))
            {
                foreach (var prize in mission.Prizes) Prizes.Send(player, prize, WaitingRewardType.QUESTS);
                mission.Claimed = true;
            }
            Withdraw(player, mission.Id);
        }

        var past = player.Remember<PastMissions>().Last;
        var before = past.GetValueOrDefault(name);
        past[name] = new(set.ResetTimestamp, set.Missions);
        if (before != null && GameClock.IsAhead(before.End, player.Now, period))
        {
            (set.ResetTimestamp, set.Missions) = (before.End, before.Missions);
            return;
        }
        var (first, _, end) = period(player.Now);
        set.ResetTimestamp = end;
        var chosen = Choose(plan, first, mission => CanDo(player, mission.Needs));
        set.Missions = [Create(player, plan.All, chosen.Count), .. chosen.Select(mission => Create(player, mission, Fit(mission.Target)))];

        // Whoever comes late in a month has less time, and less to do.
        int Fit(int target) => (int)Math.Ceiling((double)target * DaysFrom(clock.DayOf(player.Now)) / DaysFrom(first));
        int DaysFrom(DateOnly day) => clock.DayOf(end).DayNumber - day.DayNumber;
    }

    /// <summary>The gates of the dungeons open long before anybody can win there.</summary>
    static bool CanDo(PlayerRequest player, ContentType needed) => needed switch
    {
        ContentType.NONE => true,
        ContentType.DUNGEONS => player.State.NormalRegions.Any(region =>
            region.CompletedGrades > 0 && player.Config.HexMapsConfig.GetHexMapConfig(region.Config) is { MapType: MapType.DUNGEON }),
        _ => player.State.OnBoardProgress.IsUnlocked(needed),
    };

    /// <summary>Those that take turns go on each day where the last one ended.</summary>
    static List<MissionsPlan.Plan> Choose(MissionsPlan.Group plan, DateOnly day, Func<MissionsPlan.Plan, bool> isOpen)
    {
        var open = plan.Missions.Where(isOpen).ToLookup(mission => mission.Always);
        var (always, others) = (open[true].ToList(), open[false].ToList());
        var room = plan.Count - always.Count;
        var next = others.Count > room ? day.DayNumber * room % others.Count : 0;
        return [.. always, .. others.Skip(next).Concat(others.Take(next)).Take(room)];
    }

    Mission Create(PlayerRequest player, MissionsPlan.Plan plan, int target) => new()
    {
        Id = plan.Id, Type = plan.Type, Target = target, Prizes = [.. plan.Prizes.Select(prize => pay.For(player, prize))],
    };

    QuestConfig QuestOf(Mission mission) => world.Missions.Kinds.GetValueOrDefault(mission.Type) ?? new() { Type = mission.Type };

    /// <summary>Once for each mission, and only to those who can go there.</summary>
    static void Announce(PlayerRequest player, Mission mission)
    {
        if (!player.State.OnBoardProgress.IsUnlocked(ContentType.QUEST) ||
            player.State.NotificationCollection.CheckNotification<DailyMissionNotificationDetails>(news => news.MissionId == mission.Id)) return;
        var (dot, banner) = Notices[mission.Id.Split('_')[0]];
        player.Notify(new DailyMissionNotificationDetails { Type = dot, MissionId = mission.Id });
        player.Notify(new DailyMissionNotificationDetails { Type = banner, MissionId = mission.Id });
    }

    static void Withdraw(PlayerRequest player, string missionId) => player.Withdraw<DailyMissionNotificationDetails>(news => news.MissionId == missionId);

    /// <summary>The last ones of each kind. Their time returns when a wrong clock is set right.</summary>
    [StoredAs("PastMissions")]
    sealed class PastMissions
    {
        public Dictionary<string, Group> Last { get; set; } = [];

        public sealed record Group(long End, List<Mission> Missions);
    }

    static IEnumerable<(MissionsSet Missions, string Name)> Sets(Gamestate state) =>
    [
        (state.DailyMissions, nameof(Gamestate.DailyMissions)), (state.WeeklyMissions, nameof(Gamestate.WeeklyMissions)),
        (state.MonthlyMissions, nameof(Gamestate.MonthlyMissions)),
    ];
}

sealed class NewMissions(Missions missions) : Renewal
{
    public override void Renew(PlayerRequest player) => missions.Renew(player);
}

sealed class MissionsTally(Missions missions) : Tally
{
    public override void Count(PlayerRequest player) => missions.Count(player);
}
