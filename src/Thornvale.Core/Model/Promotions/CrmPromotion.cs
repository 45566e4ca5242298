using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Promotions;

/// <summary>Something that the server promotes to this player: an offer, a message, a boost. The type selects the class of the content.</summary>
[JsonConverter(typeof(CrmPromotionConverter))]
public class CrmPromotion
{
    public int PromotionId { get; set; }
    public string PromotionSeriesId { get; set; } = "";
    public string Type { get; set; } = "";

    /// <summary>The server time at which the promotion was reported as shown; 0 before.</summary>
    public long TimestampShown { get; set; }

    /// <summary>The player's progress, which each kind of offer reads in its own way.</summary>
    public JObject? Progress { get; set; }
    public CrmContent Content { get; set; } = new();
}

/// <summary>The base of all contents, and the content of a promotion that this client doesn't know.</summary>
public class CrmContent;
