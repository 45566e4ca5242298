namespace Thornvale.Client.Analytics;

/// <summary>Awakening heroes, and the rifts that give what it takes.</summary>
public sealed class AwakeningEvents(AnalyticsContext context) : EventBase(context, EventCategories.AWAKE)
{
    public enum AwakeningAction { view, awake, not_enough_stardust, too_low_level }
    public enum RiftAction { VIEW, BUY }

    public AnalyticsEvent AwakeningEvent(AwakeningAction action, Creature hero) =>
        CreateEvent("awake").AddParam("Action", action).AddParam("Hero", hero.CreatureConfigId).AddParam("Hero_id", hero.Id)
            .AddParam("Level", hero.Level).AddParam("Stars", hero.Ascension).AddParam("Star_awake", hero.Awakening + 1)
            .AddParam("Blood_Stars", hero.BloodStars);

    public AnalyticsEvent RiftUnlock(RiftAction riftAction, string riftId, long timeToOpen, Price cost) =>
        CreateEvent("open_rift").AddParam("Action", riftAction).AddParam("Rift_color", riftId).AddParam("Time", timeToOpen)
            .AddParam("Cost", cost.Cost);
}
