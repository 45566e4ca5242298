using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>What kind of thing a game item is.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<GameItemCategory>))]
public enum GameItemCategory
{
    UNDEFINED,
    SOFT_CURRENCY,
    PREMIUM_CURRENCY,
    CRAFTING_MATERIAL,
    BOOSTER,
    SCROLL,
    SHARD,
    TOKEN,
    DRAGON,
    ENERGY,
    APPLE,
    EXPERIENCE,
    HERO,
    UNIVERSAL,
    PROFILE_XP,
    CHEST,
    GEAR,
    XP_BOOST,
    GEAR_SET,
    CHECKIN,
    AVATAR,
    CHEST_GEAR,
    ASCENSION,
    ARENA_BACKGROUND,
    SKILLBOOK,
    AWAKE,
    CHEST_UNIVERSAL,
    RELIC,
    RESOURCE_WITH_STARS,
    RESOURCE,
    REROLL_RUNE,
    RELIC_UPGRADE_MATERIAL,
    SACRIFICE,
}
