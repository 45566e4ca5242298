namespace Thornvale.Client.Analytics;

/// <summary>The way to the community.</summary>
public sealed class DiscordEvents(AnalyticsContext context) : EventBase(context, EventCategories.SETTINGS)
{
    public AnalyticsEvent JoinSuggestion() => CreateEvent("discord");
}
