namespace Thornvale.Client.Analytics;

/// <summary>Rewards for time played.</summary>
public sealed class TimerEvents(AnalyticsContext context) : EventBase(context, EventCategories.TIMER)
{
    public enum PlaytimeRewardAction { COMPLETE, CLAIM, VIEW }

    public AnalyticsEvent PlaytimeRewardEvent(PlaytimeRewardAction action, int time) =>
        CreateEvent("timer").AddParam("Action", action).AddParam("Time", time);
}
