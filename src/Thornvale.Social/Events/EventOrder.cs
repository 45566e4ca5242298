using Thornvale.Core.Model.State;
using static Thornvale.Core.Model.State.EventState.EventCurrentState;

namespace Thornvale.Social.Events;

/// <summary>How the bills hang: by their groups, and in each group boosts first, then what runs, what is over, what comes, and what is done.</summary>
static class EventOrder
{
    /// <summary>The first group hangs highest.</summary>
    static readonly InGameEventTag[] Groups =
    [
        InGameEventTag.HOLIDAY_SPECIAL, InGameEventTag.DAILY, InGameEventTag.BATTLE_EVENT, InGameEventTag.TOURNAMENT, InGameEventTag.BEGINNER, InGameEventTag.SPECIAL, InGameEventTag.GUILD,
        InGameEventTag.SUPPORTING, InGameEventTag.COMMON, InGameEventTag.RELIC,
    ];

    public static IEnumerable<EventsItemBase> Sort(IEnumerable<EventsItemBase> items) =>
        items.OrderBy(item => Array.IndexOf(Groups, item.GroupTag)).ThenBy(State).ThenBy(item => State(item) == 3 ? item.StartTimestamp : item.EndTimestamp);

    static int State(EventsItemBase item) => (item as EventsItem)?.Status switch { null => 0, STARTED => 1, FINISHED => 2, PENDING => 3, _ => 4 };
}
