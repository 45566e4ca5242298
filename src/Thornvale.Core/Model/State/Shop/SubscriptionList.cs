namespace Thornvale.Core.Model.State;

public class Subscription
{
    public SubscriptionStatus Status { get; set; }
    public long ExpireTimestamp { get; set; }
    public long ResumeTimestamp { get; set; }
    public string Source { get; set; } = "";
}

public enum SubscriptionStatus
{
    UNDEFINED,
    UNAVAILABLE,
    ACTIVE,
    ON_HOLD,
    CANCELLED,
    EXPIRED,
    PAUSED,
}

public class SubscriptionList : Collection<string, Subscription>
{
    /// <summary>The source of what was bought in the store of this game.</summary>
    public const string OwnStore = "thornvale";

    public SubscriptionStatus GetStatus(string id) => GetItem(id)?.Status ?? SubscriptionStatus.UNDEFINED;

    /// <summary>A cancelled subscription goes on until it expires.</summary>
    public bool IsActive(string id, long serverTime) => GetItem(id) switch
    {
        { Status: SubscriptionStatus.ACTIVE } => true,
        { Status: SubscriptionStatus.CANCELLED } subscription => subscription.ExpireTimestamp >= serverTime,
        _ => false,
    };

    public bool IsUpgradeable(string id) =>
        GetStatus(id) is SubscriptionStatus.ACTIVE or SubscriptionStatus.ON_HOLD or SubscriptionStatus.CANCELLED or SubscriptionStatus.PAUSED;

    /// <summary>Whether the player has one that gives more, which this one would end. The best one stands last.</summary>
    public bool HasBetter(InAppPurchaseSubscriptionConfig offers, string id) =>
        offers.Skip(offers.FindIndex(offer => offer.Id == id) + 1).Any(better => IsUpgradeable(better.Id) || IsUpgradeable(better.TrialId));

    public string? GetActiveSubscriptionId(long serverTime) => Array.Find(Keys, id => IsActive(id, serverTime));
    public string? GetUpgradeableSubscriptionId() => Array.Find(Keys, IsUpgradeable);

    /// <summary>One subscription that is offered under two ids: the id that counts, and how it stands.</summary>
    public string? GetStatus(string id, string alternateId, bool canBuyTrial, out SubscriptionStatus status, out long expireTime, out long resumeTime)
    {
        (status, expireTime, resumeTime) = (SubscriptionStatus.UNDEFINED, 0, 0);
        if (GetItem(id) is not { } own) return null;
        if (GetItem(alternateId) is not { } alternate)
        {
            (status, expireTime, resumeTime) = (own.Status, own.ExpireTimestamp, own.ResumeTimestamp);
            return id;
        }

        foreach (var wanted in (SubscriptionStatus[])[SubscriptionStatus.ACTIVE, SubscriptionStatus.CANCELLED, SubscriptionStatus.PAUSED,
            SubscriptionStatus.ON_HOLD])
        {
            var found = own.Status == wanted ? own : alternate.Status == wanted ? alternate : null;
            if (found == null) continue;
            status = wanted;
            if (wanted is SubscriptionStatus.CANCELLED or SubscriptionStatus.ON_HOLD) expireTime = found.ExpireTimestamp;
            if (wanted == SubscriptionStatus.PAUSED) resumeTime = found.ResumeTimestamp;
            return found == own ? id : alternateId;
        }

        if (own.Status == SubscriptionStatus.UNAVAILABLE || alternate.Status == SubscriptionStatus.UNAVAILABLE)
        {
            status = SubscriptionStatus.UNAVAILABLE;
            return id;
        }
        if (own.Status == SubscriptionStatus.EXPIRED || alternate.Status == SubscriptionStatus.EXPIRED) status = SubscriptionStatus.EXPIRED;
        return canBuyTrial ? alternateId : id;
    }
}
