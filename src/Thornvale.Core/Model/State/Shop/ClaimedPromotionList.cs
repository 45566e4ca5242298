namespace Thornvale.Core.Model.State;

public class ClaimedPromotion
{
    public long ClaimedTimestamp { get; set; }
}

/// <summary>By category and promotion, joined by a full stop.</summary>
public class ClaimedPromotionList : Collection<string, ClaimedPromotion>
{
    public const string CATEGORY_SOCIAL = "social";
    public const string CATEGORY_ONBOARDING = "onboarding";
    public const string PROMO_DISCORD = "discord";
    public const string PROMO_PVP_TICKETS = "pvp_tickets";

    [JsonIgnore]
    public bool DiscordClaimed => ContainsKey($"{CATEGORY_SOCIAL}.{PROMO_DISCORD}");
}
