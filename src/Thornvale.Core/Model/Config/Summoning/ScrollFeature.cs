namespace Thornvale.Core.Model.Config;

/// <summary>The boosts that a scroll takes part in.</summary>
public enum ScrollFeature
{
    UNDEFINED,
    BLESSING,
    RARITY_BOOST,
    RARITY_BOOST_ASTRAL,
    FREE_BLESSING,
    FREE_BLESSING_ASTRAL,
}
