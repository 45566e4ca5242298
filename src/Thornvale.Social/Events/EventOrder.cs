using static Thornvale.Core.Model.State.EventState.EventCurrentState;

namespace Thornvale.Social.Events;

/// <summary>How the bills hang: by their groups, and in each group boosts first, then what runs, what is over, what comes, and what is done.</summary>
static class EventOrder
{
    /// <summary>The first group hangs highest.</summary>
    static readonly InGameEventTag[] Groups =
    [
        InGameEventTag.HOLIDAY_SPECIAL, InGameEventTag.DAILY, InGameEventTag.BATTLE_EVENT, InGameEventTag.TOURNAMENT, InGameEventTag.BEGINNER,
        InGameEventTag.SPECIAL, InGameEventTag.GUILD, InGameEventTag.SUPPORTING, InGameEventTag.COMMON, InGameEventTag.RELIC,
    ];

    public static IEnumerable<EventsItemBase> Sort(IEnumerable<EventsItemBase> items) =>
        items.OrderBy(item => Array.IndexOf(Groups, item.GroupTag)).ThenBy(State).ThenBy(item => State(item) == 3 ? item.StartTimestamp : item.EndTimestamp);

    /// <summary>What is there for today, and boosts, take the whole width. All others hang in pairs, as long as there is another one.</summary>
    public static IReadOnlyList<object> HangUp(IReadOnlyList<EventsItemBase> items)
    {
        var rows = new List<object>();
        foreach (var item in items)
            if (IsSmall(item) && rows.LastOrDefault() is EventsItemBase last && IsSmall(last)) rows[^1] = new EventsPair(last, item);
            else rows.Add(item);
        return rows;
    }

    static bool IsSmall(EventsItemBase item) =>
        item is EventsItem && item.GroupTag is not (InGameEventTag.HOLIDAY_SPECIAL or InGameEventTag.DAILY or InGameEventTag.RELIC);

    static int State(EventsItemBase item) => (item as EventsItem)?.Status switch { null => 0, STARTED => 1, FINISHED => 2, PENDING => 3, _ => 4 };
}
