/*
 * Holds the messages that the inbox shows. CrmPromotionConverter picks the class from the
 * promotion's type, the serializer fills it, and CrmPromotionList.GetInboxPromotions gathers the
 * promotions class by class. That method asks for the concrete classes and not for
 * CrmInboxContent, so a new subclass needs an entry both there and in the converter to show up.
 */
namespace Thornvale.Core.Model.Promotions;

/// <summary>A promotion that arrives as a message in the inbox.</summary>
public abstract class CrmInboxContent : CrmContent
{
    public string Title { get; set; } = "";
    public long CreatedTimestamp { get; set; }

    /// <summary>Where the picture of the banner is.</summary>
    public string Banner { get; set; } = "";
}

public class CrmContentInboxMessageWithRewards : CrmInboxContent
{
    public string Message { get; set; } = "";
    public string Graphic { get; set; } = "";
    public string RewardTitle { get; set; } = "";
    public Dictionary<string, string> Texts { get; set; } = [];
    public int Timebox { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
    public bool RewardsCollected { get; set; }
}

public class CrmContentMailingListMessage : CrmInboxContent
{
    public string Message { get; set; } = "";
    public string Graphic { get; set; } = "";
    public bool IsParameterized { get; set; }
    public Dictionary<string, string> Texts { get; set; } = [];
}

public class NewHeroMessage : CrmInboxContent
{
    public string Description { get; set; } = "";
    public bool Boost { get; set; }

    /// <summary>Groups of hero ids.</summary>
    public string[][] Heroes { get; set; } = [];
}

public class HeroesSpotlightMessage : CrmInboxContent
{
    public List<HeroSpotlight> Heroes { get; set; } = [];
    /// <summary>
    /// Json.NET matches the member by this spelling, as no JsonProperty gives another, so a rename
    /// would leave it empty.
    /// </summary>
    public string RibonTitle { get; set; } = "";
}

/// <summary>
/// One entry of a HeroesSpotlightMessage, not a content that a promotion can hold.
/// </summary>
public class HeroSpotlight
{
    public TileColor Color { get; set; }
    public int Ascension { get; set; }
    public string HeroId { get; set; } = "";
    public Dictionary<string, string> Texts { get; set; } = [];
    public Dictionary<string, string> Assets { get; set; } = [];
}

public class SimpleNotificationMessage : CrmInboxContent
{
    public string Description { get; set; } = "";
    public string BackgroundImage { get; set; } = "";
    public string BottomImage { get; set; } = "";
}
