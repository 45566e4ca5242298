namespace Thornvale.Core.Model.State;

/// <summary>An event that runs for a time, with the player's points in it.</summary>
public class Event
{
    public int Id { get; set; }
    public float CurrentPoints { get; set; }
    public float AcceptedPoints { get; set; }
    public EventState State { get; set; } = new();
    public EventData Data { get; set; } = new();
    public float Contribution { get; set; }
    public float AcceptedContribution { get; set; }
    [Replaced] public List<SubEvent> SubEvents { get; set; } = [];
    [Replaced] public List<SubEventPrize> SubEventPrizes { get; set; } = [];
    [Replaced] public List<SubEventTab> SubEventTabs { get; set; } = [];
    [Replaced] public List<SubEventsRequired> SubEventsRequired { get; set; } = [];

    [JsonIgnore]
    public bool IsRewardAvailable => State.Status != EventState.EventCurrentState.PENDING &&
        Data.Prizes.Any(prize => prize.Points <= CurrentPoints && !State.RewardsClaimedForPoints.Contains(prize.Points));

    [JsonIgnore]
    public bool IsAnySubEventRewardAvailable => State.Status != EventState.EventCurrentState.PENDING && SubEvents.Any(part => part.WaitingRewardCounter > 0);

    /// <summary>When a part can be played. Where they take turns, one that has none never begins.</summary>
    public long StartOf(SubEvent part) => SubEventTabs.Count == 0 ? Data.StartTimestamp
        : SubEventTabs.Find(tab => tab.SubEventIds.Contains(part.Id))?.StartTimestamp ?? long.MaxValue;

    [JsonIgnore]
    public bool IsTournament => Data.EventGroup == InGameEventTag.TOURNAMENT || Data.EventSpecialTypes.Contains(InGameEventSpecialType.TOURNAMENT);

    /// <summary>What the player's place in a tournament brings, if anything. Its points are the last place that gets it.</summary>
    [JsonIgnore]
    public EventReward? PrizeOfPlace => State.CompetitionRanking.OurRank is > 0 and var place ? Data.TournamentPrizes.Find(prize => place <= prize.Points) : null;

    [JsonIgnore]
    public bool IsPlaceClaimed => State.TournamentRewardsClaimedForPoints.Count > 0;

    /// <summary>For points, for a single part, or for a place.</summary>
    [JsonIgnore]
    public bool HasSomethingToClaim => IsRewardAvailable || IsAnySubEventRewardAvailable || State.CanClaimTournamentPrizesPerPlace && !IsPlaceClaimed;
}

public class EventsCollection : Collection<int, Event>
{
    /// <param name="id">Of this time, or of every time that the event comes.</param>
    /// <returns>Nothing when the event is over, whether the server has taken it away yet or not.</returns>
    public Event? FindRunning(string? id, long currentTime) =>
        AllItemsEnumerable.FirstOrDefault(e => (e.Data.EventId == id || e.Data.Type == id)
            && e.State.Status != EventState.EventCurrentState.PENDING && currentTime < e.Data.EndTimestamp);

    /// <summary>Of the events that run now, the one that ends first.</summary>
    public Event? GetCurrentEvent(long currentTime) => Running(currentTime).MinBy(e => e.Data.EndTimestamp);
    public Event? GetCurrentTournament(long currentTime) => Running(currentTime).FirstOrDefault(e => e.IsTournament);

    IEnumerable<Event> Running(long currentTime) => AllItemsEnumerable.Where(e => e.Data.StartTimestamp < currentTime && currentTime < e.Data.EndTimestamp);
}
