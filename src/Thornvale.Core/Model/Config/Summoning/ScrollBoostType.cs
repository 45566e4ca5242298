namespace Thornvale.Core.Model.Config;

/// <summary>Selects the class of a boost.</summary>
public enum ScrollBoostType
{
    UNDEFINED,
    HEROES_DROP_RATE_BOOST,
    RARITY_BOOST,
    RARITY_BOOST_ASTRAL,
    FREE_BLESSING,
    FREE_BLESSING_ASTRAL,
}
