/*
 * Gives names to the tag strings that a package can carry in ShopPackageBase.Tags. The tags are
 * plain text there, so the compiler cannot catch a wrong one, and a value changed here must be
 * changed in the configuration data too. Constants are also copied into the assemblies that use
 * them, which need a rebuild after a change.
 */
namespace Thornvale.Core.Model.Config;

/// <summary>The tags that change how the shop draws an offer. Those of colours carry the colour's name.</summary>
public static class ShopItemTags
{
    public const string BEST_VALUE = "best_value";
    public const string HOT = "hot";
    public const string WIDE = "wide";
    public const string SPECIAL = "special";
    public const string FULL_ICON = "full_icon";
    public const string ICON_ONLY = "icon_only";
    /// <summary>
    /// The value is shorter than the name: the data says hide_not_available, without "items".
    /// </summary>
    public const string HIDE_NOT_AVAILABLE_ITEMS = "hide_not_available";
    public const string VALUE_BADGE = "value_badge";
    public const string STARTER_PACK_PROMO_OFFER = "starter_pack_promo_offer";
    public const string FOUNDER_PACK_PROMO_OFFER = "founder_pack_promo_offer";
    public const string GEAR_SET_PROMO_OFFER = "gear_set_promo_offer";
    public const string ONE_ITEM_PROMO_OFFER = "one_item_promo_offer";
    public const string MULTI_ITEMS_PROMO_OFFER = "multi_items_promo_offer";
    public const string MULTI_ITEMS_PROMO_OFFER_2 = "multi_items_promo_offer_2";
    public const string MULTI_VARIANTS_PROMO_OFFER = "multi_variants_promo_offer";
    public const string ONE_HERO_SIX_GEAR_OFFER = "one_hero_six_gear_offer";
    public const string ANIMATED_PREFAB_OFFER = "animated_prefab";
    public const string GUILD_PROMO_OFFER = "guild_promo_offer";
    public const string SHOW_ON_DONATION = "show_on_donation";
    public const string CHOOSE_SET_PROMO_OFFER = "choose_set_promo_offer";
    /// <summary>
    /// This text is also the ending of longer tags, such as guild_promo_offer, so tags have to be
    /// compared whole, not by a part.
    /// </summary>
    public const string PROMO_OFFER = "promo_offer";
    /// <summary>
    /// The colour tags are in capitals, unlike the others, and an ordinary string comparison tells
    /// "RED" from "red".
    /// </summary>
    public const string RED = "RED";
    public const string GREEN = "GREEN";
    public const string BLUE = "BLUE";
    public const string YELLOW = "YELLOW";
    public const string PURPLE = "PURPLE";
    public const string NEUTRAL = "NEUTRAL";
    public const string BATTLE_PASS_OFFER = "battle_pass_offer";
    public const string SIMPLE_IMAGE = "simple_image";
    public const string FREE_ITEMS_PROMO_OFFER = "free_items_promo_offer";
    public const string TAVERN_PASS_OFFER = "tavern_pass_offer";
}
