namespace Thornvale.Core.Model.State;

/// <summary>The group in which an event is shown.</summary>
public enum InGameEventTag
{
    COMMON,
    GUILD,
    SPECIAL,
    SUPPORTING,
    BEGINNER,
    TOURNAMENT,
    BATTLE_EVENT,
    DAILY,
    RELIC,
    HOLIDAY_SPECIAL,
}
