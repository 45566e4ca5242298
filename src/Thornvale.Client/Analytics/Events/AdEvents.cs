namespace Thornvale.Client.Analytics;

/// <summary>Rewarded videos.</summary>
public sealed class AdEvents(AnalyticsContext context) : EventBase(context, EventCategories.ADS)
{
    public enum AdType { RewardedVideo }
    public enum TheatreType { Cooldown, No_ads, Available_ads }
    public enum DotVisibility { Yes, No, Not_Available }

    public AnalyticsEvent ShowTheatreEvent(TheatreType theatreType, DotVisibility dotVisibility) =>
        CreateEvent("theater").AddParam("Type", theatreType.ToString().ToLowerInvariant())
            .AddParam("Dot", dotVisibility.ToString().ToLowerInvariant());

    public AnalyticsEvent AdShownEvent(AdType adType, string placement, string status, bool clicked, long time,
        IReadOnlyDictionary<string, int> prizes, DotVisibility dotVisibility) =>
        CreateEvent("advert").AddParam("Type", adType).AddParam("Placement", placement)
            .AddParam("Status", status).AddParam("Clicked_on_ad", clicked).AddParam("Time", time).AddParam("Prizes", prizes)
            .AddParam("Dot", dotVisibility.ToString().ToLowerInvariant());
}
