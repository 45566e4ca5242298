namespace Thornvale.Core.Model.Config;

public enum CreatureClass
{
    UNDEFINED,
    MAGE,
    ASSASSIN,
    WARRIOR,
    RANGER,
    HEALER,
    SUPPORT,
    WARLOCK,
    GUARDIAN,
    BRUISER,
    WARDEN,
}
