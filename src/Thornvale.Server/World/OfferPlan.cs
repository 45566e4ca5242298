using Thornvale.Core.Model.Promotions;

namespace Thornvale.Server.World;

/// <summary>An offer that comes and goes, by a file in offers/.</summary>
public sealed class OfferPlan
{
    public OfferTime When { get; set; } = new();

    /// <summary>What the player must have found before; nothing by default.</summary>
    public ContentType Needs { get; set; }

    /// <summary>What the store asks for its packages, by their ids. It is a test, and takes play money.</summary>
    public Dictionary<string, decimal> Prices { get; set; } = [];

    /// <summary>It sells something, belongs to a purchase or to a film. A server without a store leaves it out.</summary>
    public bool NeedsStore { get => field || Prices.Count > 0; set; }

    /// <summary>Its window opens by itself when the player comes home, unless he has too little play money left.</summary>
    public bool PopsUp { get; set; }

    /// <summary>As the player gets it, without its id and its end.</summary>
    public CrmPromotion Promotion { get; set; } = new();

    /// <summary>Some grow while the player plays.</summary>
    public int PointsForVictory { get; set; }

    /// <summary>The shop shows it in a row, and tells that it is new.</summary>
    public bool HasRow => new CrmPromotionList { Promotion }.GetPackages().Count > 0 && Promotion.Content is not SendGiftOfferContent;

    /// <summary>It only pops up, and waits for a day on which nothing else does.</summary>
    public bool IsNotice => Promotion.Content
        is CrmInboxContent or RateUsMessage or MarketOfferMessage or RedirectInfoMessage or BattlePassOfferContent or ReferralsInviteMessage;

    /// <summary>Presents for others count for nobody.</summary>
    public bool IsPaid => Prices.Count > 0 && HasRow;
}
