/*
 * Declares the messages for opening scrolls, summoning from special gachas and choosing heroes.
 * The opening replies form an inheritance chain: buying and opening gives Prizes and Blessed,
 * opening owned scrolls adds Rarity, and a special summon reuses that whole set. A hero choice is
 * confirmed in a separate request, which returns its own rewards.
 */
namespace Thornvale.Core.Net.Routes;

public class BuyAndOpenScrollMessage : GamestateWithResponseMessage<BuyAndOpenScrollMessage.Request, BuyAndOpenScrollMessage.Response>
{
    public override string Name => "scroll/BuyAndOpen";

    public class Request : BaseRequestMsg
    {
        public string ScrollId { get; set; } = "";
    }

    /// <summary>
    /// Base of the opening replies, so a property added here also appears in the replies of
    /// scroll/Open and special_gacha/summon.
    /// </summary>
    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
        public bool Blessed { get; set; }
    }
}

public class GetScrollPotentialHeroesMessage : ResponseOnlyMessage<GetScrollPotentialHeroesMessage.Request, GetScrollPotentialHeroesMessage.Response>
{
    public override string Name => "scroll/GetPotentialRewards";

    public class Request : BaseRequestMsg
    {
        public List<string> Scrolls { get; set; } = [];
    }

    public class Response
    {
        /// <summary>
        /// Keyed by string, which keeps the lists apart when the request names several scrolls.
        /// </summary>
        public Dictionary<string, List<string>> Rewards { get; set; } = [];
    }
}

public class OpenScrollsMessage : GamestateWithResponseMessage<OpenScrollsMessage.Request, OpenScrollsMessage.Response>
{
    public override string Name => "scroll/Open";

    public class Request : BaseRequestMsg
    {
        public string ScrollId { get; set; } = "";
        public int Amount { get; set; }
    }

    public class Response : BuyAndOpenScrollMessage.Response
    {
        public CreatureRarity Rarity { get; set; }
    }
}

public class SelectHeroFromBlessingMessage : GamestateWithResponseMessage<SelectHeroFromBlessingMessage.Request, SelectHeroFromBlessingMessage.Response>
{
    public override string Name => "scroll/ConfirmSelection";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// None of the response classes here declares a property of this name, so a caller cannot
        /// read it straight from an opening reply.
        /// </summary>
        public int ProcessId { get; set; }
        public int SelectedHero { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}

public class SpecialGachaSeenMessage : GamestateOnlyMessage<SpecialGachaSeenMessage.Request>
{
    public override string Name => "special_gacha/gacha_seen";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// The attribute fixes the key as gacha_id, while ScrollId above takes its key from the C#
        /// name.
        /// </summary>
        [JsonProperty("gacha_id")] public string GachaId { get; set; } = "";
    }
}

public class SummonSpecialGachaMessage : GamestateWithResponseMessage<SummonSpecialGachaMessage.Request, SummonSpecialGachaMessage.Response>
{
    public override string Name => "special_gacha/summon";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("gacha_id")] public string GachaId { get; set; } = "";
    }

    public class Response : OpenScrollsMessage.Response;
}

public class WishlistSetHeroMessage : GamestateOnlyMessage<WishlistSetHeroMessage.Request>
{
    public override string Name => "wishlist/SetHero";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// A string, whereas SelectedHero in the blessing request is an int, so the two identify
        /// heroes differently.
        /// </summary>
        public string WishlistHero { get; set; } = "";
    }
}
