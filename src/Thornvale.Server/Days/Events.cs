using static Thornvale.Core.Model.State.EventState.EventCurrentState;

namespace Thornvale.Server.Days;

/// <summary>The events that run now. What was earned and not taken waits in the inbox when one is gone.</summary>
public sealed class Events(GameWorld world, GameClock clock, Tournaments tournaments, DayPay pay)
{
    public void Renew(PlayerRequest player)
    {
        foreach (var over in player.State.EventsCollection.AllItems.Where(running => IsOver(running, player.Now)))
            if (!ShowResults(player, over)) End(player, over);
        foreach (var running in player.State.EventsCollection.AllItems)
        {
            if (running.State.Status == PENDING && running.Data.StartTimestamp <= player.Now) Open(player, running);
            if (running.State.Status == FINISHED && !IsOver(running, player.Now)) GoOn(player, running);
        }
        foreach (var (name, plan) in world.Events)
        {
            var period = plan.PeriodAt(clock, player.Now);
            var eventId = EventPlan.IdOf(name, period);
            var isOpen = player.State.EventsCollection.AllItems.Exists(running =>
                running.Data.Type == name && (running.State.Status != FINISHED || running.Data.EventId == eventId));
            if (!isOpen && (plan.IsAnnounced || period.Start <= player.Now) && IsFor(player, plan)) Begin(player, name, eventId, plan, period);
        }
    }

    /// <summary>One that is not of these days was begun with a clock ahead.</summary>
    bool IsOver(Event running, long now) => running.Data.EndTimestamp <= now
        || world.Events.TryGetValue(running.Data.Type, out var plan) && !GameClock.IsAhead(running.Data.EndTimestamp, now, time => plan.PeriodAt(clock, time));

    /// <summary>The player sees how far he is. The points are always the server's own.</summary>
    public void Accept(PlayerRequest player, int id)
    {
        var running = player.ChangeItem(s => s.EventsCollection, id);
        (running.AcceptedPoints, running.AcceptedContribution) = (running.CurrentPoints, running.Contribution);
        foreach (var step in running.SubEvents) step.AcceptedPoints = step.CurrentPoints;
        if (running is { IsTournament: true, State.Status: not FINISHED }) Rank(player, running);
        player.Withdraw<NewEventNotificationDetails>(news => news.EventId == id);
    }

    /// <summary>The id of the tournament for which this competition counts now, if there is one.</summary>
    public string? FindTournament(PlayerRequest player, string competition) => player.State.EventsCollection.AllItems.Find(running =>
        running.State.Status is STARTED or COMPLETED && world.Events.GetValueOrDefault(running.Data.Type)?.Competition == competition)?.Data.EventId;

    static bool IsFor(PlayerRequest player, EventPlan plan) => plan.Needs == default || player.State.OnBoardProgress.IsUnlocked(plan.Needs);

    void Begin(PlayerRequest player, string name, string eventId, EventPlan plan, Period period)
    {
        var begun = player.AddItem(s => s.EventsCollection, itemId => new()
        {
            Id = itemId,
            State = new() { Status = PENDING },
            Data = new()
            {
                EventId = eventId, Type = name, Name = $"event.{name}.name", Description = $"event.{name}.description",
                AnalyticsCategory = name, EventGroup = plan.Group,
                StartTimestamp = period.Start, EndTimestamp = period.End, BannerUrl = $"bundle://{plan.Figure}_card", ContentUrl = $"events/{plan.Page}.html",
                Prizes = plan.Prizes.ConvertAll(prize => new EventReward { Points = prize.Points, Reward = pay.For(player, prize.Reward) }),
                MaxPoints = plan.Prizes[^1].Points, MainRewardMaxPoints = plan.Prizes[^1].Points,
                EventSpecialTypes = plan.Group switch
                {
                    InGameEventTag.DAILY => [InGameEventSpecialType.DAILY],
                    InGameEventTag.BATTLE_EVENT => [InGameEventSpecialType.BATTLE_EVENT],
                    InGameEventTag.GUILD => [InGameEventSpecialType.GUILD],
                    InGameEventTag.TOURNAMENT => [InGameEventSpecialType.TOURNAMENT],
                    _ => [],
                },
                Battles = [.. plan.BattleIds],
            },
            SubEvents = [.. plan.Steps.Index().Select(step => new SubEvent
            {
                Id = EventReader.QuestId(name, step.Index),
                MaxPoints = player.Config.QuestsConfig[EventReader.QuestId(name, step.Index)].Target, PointForComplete = step.Item.Value,
                ResetMethod = plan.Repeated.Contains(step.Item.Key) ? SubEvent.Repeatable : "",
            })],
            SubEventTabs = plan.Later.Count == 0 ? [] : [.. plan.Steps.Keys.Index()
                .GroupBy(step => plan.Later.GetValueOrDefault(step.Item, 1), step => EventReader.QuestId(name, step.Index))
                .Select(turn => new SubEventTab
                {
                    Id = $"{turn.Key}", StartTimestamp = clock.StartOf(period.First.AddDays(turn.Key - 1)), EndTimestamp = period.End, SubEventIds = [.. turn],
                })],
            SubEventPrizes = [.. plan.Steps.Keys.Index().Where(step => plan.StepPrizes.ContainsKey(step.Item))
                .Select(step => new SubEventPrize { Id = EventReader.QuestId(name, step.Index), Reward = plan.StepPrizes[step.Item] })],
        });
        player.Memory<PastEvents>().Resume(begun);
        if (period.Start <= player.Now) Open(player, begun);
    }

    void Open(PlayerRequest player, Event begun)
    {
        player.ChangeItem(s => s.EventsCollection, begun.Id).State.Status = STARTED;
        // what comes each day is no news, and to a newcomer all is new
        if (begun.Data.EventSpecialTypes.Contains(InGameEventSpecialType.DAILY) || player.FirstDay(clock) == clock.DayOf(player.Now)) return;
        player.Notify(new NewEventNotificationDetails { Type = NotificationType.EVENT, EventId = begun.Id });
    }

    /// <summary>It had ended by a clock that was ahead.</summary>
    static void GoOn(PlayerRequest player, Event running)
    {
        var state = player.ChangeItem(s => s.EventsCollection, running.Id).State;
        (state.Status, state.CanClaimTournamentPrizesPerPlace) = (STARTED, false);
    }

    /// <summary>
    /// A tournament, and what the player has done together with his guild, hangs on the fence until the next morning after he has seen how it ended.
    /// </summary>
    /// <returns>Whether it still does.</returns>
    bool ShowResults(PlayerRequest player, Event over)
    {
        if (over.State.Status == FINISHED) return clock.IsAhead(player.Memory<EventResults>().Until.GetValueOrDefault(over.Id));
        var state = player.ChangeItem(s => s.EventsCollection, over.Id).State;
        if (over.IsTournament) Rank(player, over);
        if (over.Contribution <= 0 && state.CompetitionRanking.Standings is []) return false; // nobody has tried
        (state.Status, state.CanClaimTournamentPrizesPerPlace) = (FINISHED, over.PrizeOfPlace != null);
        player.Withdraw<NewEventNotificationDetails>(news => news.EventId == over.Id);
        player.Remember<EventResults>().Until[over.Id] = clock.Tomorrow;
        return true;
    }

    /// <summary>Who stands where, and what the places bring as soon as there are enough people.</summary>
    void Rank(PlayerRequest player, Event tournament)
    {
        tournament.State.CompetitionRanking = tournaments.Rank(tournament.Data.EventId, player.PlayerId, player.Now);
        if (tournaments.HasEnoughPeople && world.Events.TryGetValue(tournament.Data.Type, out var plan)) tournament.Data.TournamentPrizes = plan.Places;
    }

    static void End(PlayerRequest player, Event over)
    {
        foreach (var prize in EventPrizes.Left(over)) Prizes.Send(player, prize, WaitingRewardType.EVENT);
        player.Remember<PastEvents>().Add(over);
        player.Withdraw<NewEventNotificationDetails>(news => news.EventId == over.Id);
        if (player.Memory<EventResults>().Until.ContainsKey(over.Id)) player.Remember<EventResults>().Until.Remove(over.Id);
        player.RemoveItem(s => s.EventsCollection, over.Id);
    }

    /// <summary>How far the player has come in the last ones. When a wrong clock is set right their days return, and he goes on from there.</summary>
    [StoredAs("PastEvents")]
    sealed class PastEvents
    {
        /// <summary>All that run at a time, and all of the time that a clock has skipped to.</summary>
        const int Most = 20;

        public List<Event> Last { get; set; } = [];

        public void Add(Event over)
        {
            List<int> places = over.State.CanClaimTournamentPrizesPerPlace && over.PrizeOfPlace is { } prize ? [prize.Points] : [];
            if (over.CurrentPoints == 0 && over.SubEvents.TrueForAll(step => step.CurrentPoints == 0) && places is []) return;
            foreach (var step in over.SubEvents) step.WaitingRewardCounter = 0;
            Last = [.. Last.TakeLast(Most - 1), new()
            {
                Data = new() { EventId = over.Data.EventId }, CurrentPoints = over.CurrentPoints, Contribution = over.Contribution, SubEvents = over.SubEvents,
                State = new()
                {
                    BattleEventState = over.State.BattleEventState, TournamentRewardsClaimedForPoints = places,
                    RewardsClaimedForPoints = [.. over.Data.Prizes.Where(prize => prize.Points <= over.CurrentPoints).Select(prize => prize.Points)],
                },
            }];
        }

        public void Resume(Event begun)
        {
            if (Last.FindLast(past => past.Data.EventId == begun.Data.EventId) is not { } past) return;
            begun.CurrentPoints = begun.AcceptedPoints = past.CurrentPoints;
            begun.Contribution = begun.AcceptedContribution = past.Contribution;
            (begun.SubEvents, begun.State.BattleEventState) = (past.SubEvents, past.State.BattleEventState);
            begun.State.RewardsClaimedForPoints = past.State.RewardsClaimedForPoints;
            begun.State.TournamentRewardsClaimedForPoints = past.State.TournamentRewardsClaimedForPoints;
        }
    }

    /// <summary>How long events that are over are still to be seen, by their ids.</summary>
    [StoredAs("EventResults")]
    sealed class EventResults
    {
        public Dictionary<int, long> Until { get; set; } = [];
    }
}

sealed class NewEvents(Events events, EventPoints points) : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        points.CountGuild(player);
        events.Renew(player);
    }
}
