namespace Thornvale.Core.Model.Config;

public enum CreatureRarity
{
    UNDEFINED,
    COMMON,
    UNCOMMON,
    RARE,
    EPIC,
    LEGENDARY,
}
