namespace Thornvale.Core.Model.Promotions;

/// <summary>A package for real money.</summary>
public class CrmContentSpecialOfferMessage : CrmWindowContent
{
    public string PackageId { get; set; } = "";
    public InAppPurchasePackage Package { get; set; } = new();
    public int PurchaseLimit { get; set; }
    public int Purchased { get; set; }

    /// <summary>The names of the items that are shown apart from the others.</summary>
    public List<string> FeaturedItems { get; set; } = [];
    public CrmSpecialOfferIcon? OfferIcon { get; set; }
    public List<string> Layout { get; set; } = [];
    public string BackgroundColorHex { get; set; } = "";
}

/// <summary>Also gives something to the other members of the buyer's guild.</summary>
public class CrmContentGuildOfferMessage : CrmContentSpecialOfferMessage
{
    public long FinishTimestamp { get; set; }
    public List<RewardItem>? ItemsForOthers { get; set; }
    public Dictionary<string, string> AssetsForOthers { get; set; } = [];
    public List<string> FeaturedItemsForOthers { get; set; } = [];

    /// <summary>How the others' items look.</summary>
    [JsonIgnore]
    public CrmContentSpecialOfferMessage ForOthers => new() { Assets = AssetsForOthers, FeaturedItems = FeaturedItemsForOthers };
}

/// <summary>Lets the buyer choose among gear sets.</summary>
public class CrmContentChooseSetOfferMessage : CrmContentSpecialOfferMessage
{
    public long FinishTimestamp { get; set; }
    public bool IsHiddenContent { get; set; }
    public PotentialGearSetRewardItem PotentialGearSet { get; set; } = new();

    /// <summary>What the buyer gets of a set: the best piece for each slot, or a chest that keeps its secret.</summary>
    /// <param name="set">While he has not chosen one there is something of each.</param>
    public IReadOnlyList<RewardItem> GetPieces(string set, GearConfig gear)
    {
        var choice = PotentialGearSet;
        if (IsHiddenContent) return choice.CreateSetsRewards().FindAll(chest => chest.Name == set);
        if (choice.Sets.Count == 0 || choice.Rarities.Count == 0) return [];
        return
        [
            .. from slot in Enum.GetValues<GearSlotType>()
            where slot != GearSlotType.UNDEFINED
            let piece = gear.GetGearSetModification(set == OfferProgress.NoSet ? choice.Sets[(int)slot % choice.Sets.Count] : set, slot)
            where piece != null
            select new GearRewardItem { Name = piece.GearConfigId, Amount = 1, Rarity = choice.Rarities.Max(), Stars = choice.StarsMax },
        ];
    }
}

/// <summary>Gives more with each purchase.</summary>
public class CrmContentAccumulatorOffer : CrmContentSpecialOfferMessage
{
    public long FinishTimestamp { get; set; }
    public Accumulator Accumulator { get; set; } = new();
    public Dictionary<string, string> Colors { get; set; } = [];
}

public class Accumulator
{
    public int BuyThreshold { get; set; }
    public int Limit { get; set; }

    /// <summary>The item that accumulates.</summary>
    public string ItemType { get; set; } = "";
}

public class SendGiftOfferContent : CrmContentSpecialOfferMessage
{
    public string ChestBanner { get; set; } = "";
    public bool IsSpecial { get; set; }

    /// <summary>Where its picture is. Special ones may bring their own.</summary>
    [JsonIgnore]
    public string BannerUrl => IsSpecial && Assets.TryGetValue("send_gift_banner", out var own)
        ? own : $"bundle://{(ChestBanner.Length > 0 ? ChestBanner : "gift_chest_t1")}_banner";
}

public class CrmContentCalendarOffer : CrmContentSpecialOfferMessage
{
    public CrmCalendarConfig CalendarConfig { get; set; } = new();
    public string RedirectLink { get; set; } = "";

    /// <summary>As the player will have it.</summary>
    public Calendar ToCalendar() => new()
    {
        Config = CalendarConfig, NiceName = Texts.GetValueOrDefault("calendar_tab_name", "CRM"),
        Layout = Layout, Assets = Assets, Texts = Texts, BackgroundColorHex = BackgroundColorHex,
        Unlocked = true,
    };
}
