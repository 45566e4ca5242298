using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Promotions;

/// <summary>What the server remembers of a player's offer.</summary>
public static class OfferProgress
{
    public const string LastStep = "LastClaimedPathIndex", Points = "points", Set = "SetId", NextReward = "NextRewardAvailableTimestamp",
        Receiver = "ReceiverId", Anonymous = "IsAnonymous";

    /// <summary>While the player has not chosen one.</summary>
    public const string NoSet = "random";

    /// <summary>The one step of a path that can be taken now; as many as it has after the last.</summary>
    public static int GetNextStep(this CrmPromotion promotion) => Number(promotion, LastStep) + 1 ?? 0;

    /// <summary>What has accumulated; else the amount of the first item tells it.</summary>
    public static int GetPoints(this CrmPromotion promotion)
    {
        if (promotion.Content is not CrmContentAccumulatorOffer offer) return 0;
        return Math.Clamp(Number(promotion, Points) ?? offer.Package.Items.FirstOrDefault()?.Amount ?? 0, 0, Math.Max(0, offer.Accumulator.Limit));
    }

    /// <summary>The server time from which the next film is rewarded.</summary>
    public static long GetNextReward(this CrmPromotion promotion) => promotion.Progress?[NextReward] is JValue { Type: JTokenType.Integer } time ? (long)time : 0;

    /// <summary>Who gets what is bought now; 0 while nobody is named.</summary>
    public static int GetReceiver(this CrmPromotion promotion) => Number(promotion, Receiver) ?? 0;

    /// <summary>He does not learn from whom.</summary>
    public static bool IsAnonymous(this CrmPromotion promotion) => promotion.Progress?[Anonymous] is JValue { Value: true };

    public static string GetChosenSet(this CrmPromotion promotion) => (string?)promotion.Progress?[Set] ?? NoSet;

    public static void SetProgress(this CrmPromotion promotion, string key, JToken value) => (promotion.Progress ??= [])[key] = value;

    static int? Number(CrmPromotion promotion, string key) =>
        promotion.Progress?[key] is JValue { Type: JTokenType.Integer or JTokenType.Float } value ? (int)Math.Floor((double)value) : null;
}
