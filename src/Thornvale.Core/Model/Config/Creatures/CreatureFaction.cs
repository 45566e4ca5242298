namespace Thornvale.Core.Model.Config;

public enum CreatureFaction
{
    UNDEFINED,
    DESERT_NOMADS,
    FOREST_KEEPERS,
    SLAVIC,
    WANDERING_TRIBES,
    EMPIRE,
    DARK_FOLLOWERS,
    FAR_EAST,
    ASTRAL,
    ISLANDERS,
}
